import { picture } from '#framework/media';

const part = (side: string, width: number, height: number) => ({
  [`${side}Part0`]: { image: picture(`${side} circlepart`, width, height) },
  [`${side}Part1`]: { image: picture(`${side} lit circlepart`, width, height) },
});

/** The three parts of two circles that overlap, plain and lit. */
export const circleLooks = {
  ...part('left', 384, 396),
  ...part('middle', 262, 344),
  ...part('right', 384, 396),
};
