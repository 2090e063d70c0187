/*
 * Makes the records of the classmates from a short table, with pictures drawn from one animal name
 * and the school copied in by its index.
 */
import type { Student } from '#shell/lib/api/video';
import { face, image } from './media.ts';
import { schools } from './schools.ts';

/** A child whom the others meet: in works, comments and rankings. */
export interface Classmate extends Student {
  studentId: string;
}

/**
 * The last value counts from 0 in schools; an index beyond the end would throw while the module
 * loads.
 */
type Row = [id: string, fullName: string, avatar: string, school: number];

const rows: Row[] = [
  ['20001', '林小禾', 'panda', 0],
  ['20002', '陈一诺', 'rabbit', 0],
  ['20003', '王梓轩', 'tiger', 0],
  ['20004', '赵雨桐', 'cat', 1],
  ['20005', '孙浩然', 'dog', 1],
  ['20006', '周可欣', 'fox', 2],
  ['20007', '吴思远', 'bear', 2],
  ['20008', '郑佳怡', 'koala', 3],
  ['20009', '许子墨', 'lion', 4],
  ['20010', '何语晨', 'penguin', 5],
];

/**
 * The order matters: the talent show takes the first student out as the child of the demo.
 */
export const students: Classmate[] = rows.map(([studentId, fullName, avatar, school]) => ({
  studentId,
  fullName,
  avatar: face(avatar),
  cover: image(`${avatar}Bg`, 750, 500),
  institutionId: schools[school].institutionId,
  institutionName: schools[school].institutionName,
  isMiravoLearner: true,
}));
