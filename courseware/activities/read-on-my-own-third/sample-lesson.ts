/*
 * Builds a small lesson about volcanoes, with a voice made from the same wording as the print. A
 * helper turns each glossary word into an entry with its sounds, and another cuts a page's reading
 * into sentences. The full lesson is the default export, and a shorter one is sliced from it, so
 * an edit to the first three blocks or the first glossary entry changes both.
 */
import { picture, say } from '#framework/media';

/**
 * The letter is the word as it stands on the page, by which a pressed word finds its entry, while
 * text is the form that is spoken, as with "erupts" and "erupt". Line breaks in the description
 * serve the card and become spaces for the voice.
 */
const wordEntry = (letter: string, text: string, descript: string) => ({
  letter,
  text,
  descript,
  sound: say(text),
  descriptSound: { sound: say(descript.replaceAll('\n', ' ')) },
});

/** Sentence by sentence, so that a card that is opened meanwhile cuts one of them only. */
const read = (text: string) => (text.match(/[^.!?]+[.!?]/g) ?? []).map((sentence) => say(sentence.trim()));

/**
 * Five blocks make a cover and two spreads. Words between asterisks are printed bold and need an
 * entry whose letter matches, in the same case, to open a card. A # at the start of a line becomes
 * a bullet. The block "Living Near a Volcano" has no titlePosition, so its title is not drawn and
 * serves the footers of pages 4 and 5 alone. Texts and pictures are paired with their positions by
 * index, so they have to be added or removed together.
 */
const lesson = {
  pages: {
    content: [
      {
        title: 'Volcanoes',
        titlePosition: { x: 450, y: 90 },
        italic: 'Mountains of fire',
        italicPosition: { x: 450, y: 150 },
        text: 'What happens deep under\na volcano before it erupts?\nRead and find out!',
        sound: say('What happens deep under a volcano before it erupts? Read and find out!'),
      },
      {
        title: 'Hot Rock',
        titlePosition: { x: 100, y: 80 },
        text: [
          'Deep under our feet it is so hot\nthat rock melts. This soft, hot rock\nis called *magma*. It is lighter than\nthe hard rock around it, so it rises.',
        ],
        position: [{ x: 60, y: 215 }],
        image: [picture('thermometer', 130, 130)],
        imagePosition: [{ x: 150, y: 360 }],
        sounds: read(
          'Hot Rock. Deep under our feet it is so hot that rock melts. This soft, hot rock is called magma. It is lighter than the hard rock around it, so it rises.',
        ),
      },
      {
        text: [
          'Sometimes magma finds a way out.\nThen a *volcano* *erupts*. Ash and gas\nshoot into the air.',
          'Magma that has come out is called\n*lava*. It flows down the mountain\nlike a river of fire.',
        ],
        position: [
          { x: 430, y: 95 },
          { x: 430, y: 385 },
        ],
        image: [picture('volcano', 180, 180)],
        imagePosition: [{ x: 500, y: 185 }],
        sounds: read(
          'Sometimes magma finds a way out. Then a volcano erupts. Ash and gas shoot into the air. Magma that has come out is called lava. It flows down the mountain like a river of fire.',
        ),
      },
      {
        title: 'Living Near a Volcano: Good and Bad',
        text: [
          'Many people live near volcanoes.\nWhy do they do that?',
          '# Old ash makes the ground rich.\n   Plants grow well in it.',
          '# Hot water from the ground\n   keeps houses warm.',
          '# In some places it even\n   gives electricity.',
        ],
        position: [
          { x: 60, y: 95 },
          { x: 60, y: 165 },
          { x: 60, y: 235 },
          { x: 60, y: 305 },
        ],
        image: [picture('seedling', 120, 120)],
        imagePosition: [{ x: 150, y: 385 }],
        sounds: read(
          'Many people live near volcanoes. Why do they do that? Old ash makes the ground rich. Plants grow well in it. Hot water from the ground keeps houses warm. In some places it even gives electricity.',
        ),
      },
      {
        text: [
          'But it can be dangerous, too.\nSo scientists watch volcanoes day\nand night. They are *volcanologists*.\nWhen the ground begins to shake,\nthey tell everybody to leave in time.',
        ],
        position: [{ x: 430, y: 95 }],
        image: [picture('scientist', 170, 170)],
        imagePosition: [{ x: 505, y: 285 }],
        sounds: read(
          'But it can be dangerous, too. So scientists watch volcanoes day and night. They are volcanologists. When the ground begins to shake, they tell everybody to leave in time.',
        ),
      },
    ],
    boldWord: [
      wordEntry('magma', 'magma', 'Hot, soft rock deep\nunder the ground.'),
      wordEntry('volcano', 'volcano', 'A mountain with a hole.\nHot rock can come out of it.'),
      wordEntry('erupts', 'erupt', 'To break open and throw\nout fire, ash and hot rock.'),
      wordEntry('lava', 'lava', 'Hot, soft rock that has\ncome out of a volcano.'),
      wordEntry('volcanologists', 'volcanologist', 'Somebody who studies\nvolcanoes.'),
    ],
  },
};

export default lesson;

/**
 * Three blocks leave the cover and one spread. With the first entry alone, "magma" opens a card,
 * while the other bold words of that spread stay bold but cannot be pressed.
 */
const { content, boldWord } = lesson.pages;
/** Who turns back as often as forward seldom comes to the end of a longer book. */
export const easy = { pages: { content: content.slice(0, 3), boldWord: boldWord.slice(0, 1) } };
