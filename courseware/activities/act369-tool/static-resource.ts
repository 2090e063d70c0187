import { picture } from '#framework/media';

/** The tool bar's pictures, under the names that they have on the server. */
export default {
  images: [
    ...['gray', 'white', 'yellow'].flatMap((colour, i) => [
      picture(`${colour}Btn`, 24, 24, `color${i + 1}_normal`),
      picture(`${colour}BtnLight`, 34, 34, `color${i + 1}_select`),
    ]),
    picture('grayBar', 2, 40, 'line'),
    picture('blueFrame', 56, 40, 'bg1_select'),
    picture('blueFrame', 36, 40, 'bg2_select'),
    picture('trash', 40, 40, 'delete_pop-up.png'),
  ],
};
