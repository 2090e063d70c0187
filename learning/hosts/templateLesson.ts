/*
 * Fetches a template lesson and runs it in the build that the settings name. `lesson` has to come
 * before `start`: it fills the `resources` that both share, and until then the build would get an
 * empty object.
 */
import { settings } from '#settings';
import type { Host } from '../use/hostSession.ts';
import { loadScripts } from './courseBuilds.ts';
import { hostCalls, resultOf } from './hostCalls.ts';

/** A lesson that was made from a template: what the session needs to fetch it, and to start its build. */
export function templateLesson(applicationId: number): Pick<Host, 'lesson' | 'start'> {
  const scripts = settings.coursewareBuilds.template;
  let resources = {};

  async function lesson() {
    const { Json, Resources } = resultOf(await hostCalls().getApplicationResources(applicationId));
    resources = Resources;
    return { key: Resources.js_name, json: JSON.parse(Json || '{}') };
  }

  async function start(json: object) {
    await loadScripts(scripts);
    const finish = () => window.sendMessageToCW?.('finish');
    // With the bridge already there, its ready event may have passed, so `finish` runs at once.
    if (window.vuplex) finish();
    else addEventListener('vuplexready', finish, { once: true });
    if (!window.JsTemplateCourseware) throw new Error('The build has no entry');
    void new window.JsTemplateCourseware(json, resources);
    for (const canvas of document.querySelectorAll('canvas')) canvas.style.display = 'none';
  }

  // Without scripts there is no `start`, and the session gets `lesson` alone.
  return scripts.length ? { lesson, start } : { lesson };
}
