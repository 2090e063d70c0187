import { CoursewareEntry } from '#courseware';
import { removeCourseware } from '#framework/data/hostPage';

/** The forms in which the servers hand out a lesson. */
interface LessonFile {
  json?: object;
  lessons?: { json_code: object }[];
}

/** Reads a lesson file of this server, or a file that is nothing but a lesson. */
export async function fetchLesson(address: string): Promise<object> {
  const url = new URL(address, location.href);
  if (url.origin !== location.origin) throw new Error('A lesson file has to lie on this server.');
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The server answers ${response.status}.`);
  const file: LessonFile = await response.json().catch(() => {
    throw new Error('It is no JSON file.');
  });
  const lesson = file.lessons ? file.lessons[0]?.json_code : (file.json ?? file);
  if (!lesson) throw new Error('The file holds no lesson.');
  return lesson;
}

/** Plays one activity as the app does. Resolves with its result text, or with nothing when it is left before. */
export async function play(key: string, lesson: object): Promise<string | undefined> {
  const over = new Promise<string | undefined>((resolve) => {
    window.nowSocket = { send: resolve };
    window.exitCourse = { exit: () => resolve(undefined) };
  });
  const student = { applicationId: '10800', studentId: 'demo', token: 'demo', baseUrl: location.origin };
  window.applicationInfo = student;
  window.xyToken = student.token;
  try {
    const { ready } = new CoursewareEntry(key, lesson);
    return await Promise.race([over, ready.then(() => over)]); // what fails while starting ends it too
  } finally {
    removeCourseware();
  }
}
