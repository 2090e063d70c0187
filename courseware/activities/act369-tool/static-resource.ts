import { picture } from '#framework/media';

const COLOURS = ['color1', 'color2', 'color3'];

/** By the names under which the tool shows them. */
export default {
  images: Object.fromEntries([
    ...COLOURS.flatMap((name, i) => {
      const colour = ['gray', 'white', 'yellow'][i];
      return [
        [`${name}_normal`, picture(`${colour}Point`, 28, 28)],
        [`${name}_select`, picture(`${colour}Btn`, 28, 28)],
      ];
    }),
    ['line', picture('grayBar', 2, 40)],
    ['bg1_select', picture('blueFrame', 56, 40)],
    ['bg2_select', picture('blueFrame', 36, 40)],
    ['delete_pop-up.png', picture('trash', 40, 40)],
  ]) as Record<string, string>,
};
