/*
 * Three spoken clips for trying out the films: an opening one, then one each for B and C.
 */
import { clip } from '#framework/media';

export default {
  videos: [
    clip('Letter sounds!'),
    clip('B says buh. Buy a big blue ball! Ball begins with B.'),
    clip('C says cuh. Come and cuddle a cat! Cat begins with C.'),
  ],
};
