/*
 * Defines two photos and the things to be compared in them. The same five keys occur in both, and
 * isSame has to agree between them: person is 1 twice with one picture, building is 0 twice with a
 * house and a castle.
 */
import { picture } from '#framework/media';

const photo = (name: string, x: number, y: number) => ({
  image: picture(name, 350, 470),
  position: { x, y },
});
const feature = (name: string, size: number, x: number, y: number, isSame: 0 | 1) => ({
  image: picture(name, size, size),
  position: { x, y },
  isSame,
});

/** Two photos with five things each. Some are the same in both. */
export const demo = [
  {
    photo: photo('photoVenn', 368, 11),
    property: {
      person: feature('woman standing', 120, 30, 270, 1),
      grass: feature('tree', 120, 220, 260, 1),
      building: feature('house', 130, 30, 90, 0),
      shoe: feature('sneaker', 74, 160, 375, 0),
      ship: feature('sailboat', 110, 210, 90, 1),
    },
  },
  {
    photo: photo('mirroredPhotoVenn', 12, 13),
    property: {
      person: feature('woman standing', 120, 200, 270, 1),
      grass: feature('tree', 120, 20, 260, 1),
      building: feature('castle', 130, 200, 90, 0),
      shoe: feature('boot', 74, 130, 375, 0),
      ship: feature('sailboat', 110, 30, 90, 1),
    },
  },
];
