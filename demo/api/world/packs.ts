import type { PackUnit } from '#shell/lib/api/coursePackage';
import { cover } from './media.ts';

const units: [name: string, picture: string][] = [
  ['Hello!', 'wave'],
  ['My Family', 'family'],
  ['At the Park', 'tree'],
  ['Yummy Food', 'apple'],
  ['Rainy Day', 'umbrella'],
  ['My Toys', 'robot'],
  ['Review', 'star'],
];
const links = ['Watch', 'Play', 'Now you Say'];

/** The units of a course pack. `lessonsAt`: the address below which its lesson files lie. */
export const packUnits = (packageId: number, lessonsAt: string): PackUnit[] =>
  units.map(([unitName, picture], u) => ({
    unitId: u + 1,
    unitName,
    imgUrl: cover(`${picture}Bg`, 480, 320),
    unitType: 'Unit',
    partOfSpeech: u % 2 ? 'Verbs' : 'Nouns',
    unitLinks: links.map((name, i) => {
      const unitLinkId = u * links.length + i + 1;
      const applicationId = packageId * 1000 + unitLinkId;
      return {
        unitLinkId,
        imgUrl: cover(['television', 'ball', 'microphone'][i], 320, 220),
        applications: [
          {
            applicationId,
            applicationUrl: `${lessonsAt}${applicationId}.json`,
            name,
            frontVideo: '',
            behindVideo: '',
          },
        ],
      };
    }),
  }));
