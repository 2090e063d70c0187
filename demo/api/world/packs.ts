/*
 * Builds the units of a course pack and finds the lesson behind each of their applications.
 * Nothing is stored between the two: packUnits writes the unit and the link into the application
 * id, and packLesson reads them back out of it. Both count by the length of the same table of
 * links, so they have to change together.
 */
import type { LessonFile } from '#shell/lib/api/contract/hosts';
import type { PackUnit } from '#shell/lib/api/coursePackage';
import { lessonAmong } from './lessons.ts';
import { cover, film } from './media.ts';

const units: [name: string, picture: string][] = [
  ['Hello!', 'wave'],
  ['My Family', 'family'],
  ['At the Park', 'tree'],
  ['Yummy Food', 'apple'],
  ['Rainy Day', 'umbrella'],
  ['My Toys', 'robot'],
  ['Review', 'star'],
];
/** The parts of each unit, and what is played in them. */
const links: [name: string, picture: string, ...activities: string[]][] = [
  ['Watch', 'television', 'space-abc-song', 'animated-everyday-words', 'western-abc-song', 'circus-abc-song'],
  ['Play', 'ball', 'alphabet-quiz', 'sound-chase', 'recognize-letters', 'silly-animals', 'word-maze'],
  ['Now you Say', 'microphone', 'daily-conversation', 'lets-talk', 'what-should-you-say', 'chant'],
];

/** The lesson file of an application. */
export function packLesson(applicationId: number): Promise<LessonFile | undefined> {
  // Undoes the numbering of packUnits. For 5008 the place is 7: 7 % 3 gives the second link,
  // "Play", and 7 / 3 rounded down gives 2, the index of the third unit, which is handed on to
  // choose among the activities.
  const place = (applicationId % 1000) - 1;
  const [, , ...activities] = links[place % links.length] ?? links[0];
  return lessonAmong(activities, Math.floor(place / links.length));
}

/** The units of a course pack. `lessonsAt`: the address below which its lesson files lie. */
export const packUnits = (packageId: number, lessonsAt: string): PackUnit[] =>
  units.map(([unitName, picture], u) => ({
    unitId: u + 1,
    unitName,
    imgUrl: cover(`${picture}Bg`, 480, 320),
    unitType: 'Unit',
    partOfSpeech: u % 2 ? 'Verbs' : 'Nouns',
    unitLinks: links.map(([name, thing], i) => {
      // Runs from 1 through the whole pack, not anew in each unit: the second link of the third
      // unit is 2 * 3 + 1 + 1 = 8.
      const unitLinkId = u * links.length + i + 1;
      // Leaves room for 999 links in a pack; with more, the ids would run into those of the next
      // pack.
      const applicationId = packageId * 1000 + unitLinkId;
      return {
        unitLinkId,
        imgUrl: cover(thing, 320, 220),
        applications: [
          {
            applicationId,
            applicationUrl: `${lessonsAt}${applicationId}.json`,
            name,
            frontVideo: i === 0 ? film(`Hello! This is unit ${u + 1}: ${unitName}`) : '',
            behindVideo: i === links.length - 1 ? film('Well done! See you in the next unit.') : '',
          },
        ],
      };
    }),
  }));
