import { modal } from '#shell/lib/messages';
import { pages } from '#shell/page';

/** Tells a user who learns at no school of the brand why there is nothing to publish, and shows the schools. */
export async function adviseSchool(): Promise<void> {
  const content = '加入星芽学校后\n才可发布学员秀作品';
  if (await modal({ content, confirm: '了解学校', cancel: '稍后再说' }))
    await pages.push('/pages/organization/index');
}
