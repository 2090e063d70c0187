import type { AnswerPlaces } from '../look-in-the-book/answer-page';

export interface Image {
  image: string;
}
export interface Sound {
  sound: string;
}
export interface Video {
  video: string;
}
type Place = [x: number, y: number];

/** A question with three answers and three pictures that hold its clues. */
export interface Block<Sounds extends string> {
  page: {
    title: { value: string };
    optionTextArr: string[];
    /** One of them. */
    rightWord: string;
    optionImageArr: Image[];
    optionImageTextArr: string[];
  };
  /** In the picture's own pixels, from its middle. */
  position: { optionImageTextArr: Place[] };
  playSound: Record<Sounds | 'title' | 'ErrMassage1' | 'ErrMassage2', Sound> & { optionArr: Sound[] };
}

type FirstBlock = Block<'first' | 'lookThePage' | 'rightImageSound' | 'leftImageSound' | 'aha' | 'ahaAfter'>;

export interface Lesson {
  firstVideo: Video;
  middleVideo: Video;
  lastVideo: Video;
  fontFamily: { redFont: string; blackFont: string };
  stateOne: FirstBlock & {
    /** 1: the last picture has the clue, else the first two. */
    stateType?: number;
    page: { redWord: string } & Record<
      'rightThinkImage' | 'rightThinkImage_hi' | 'leftThinkImage' | 'leftThinkImage_hi',
      Image
    >;
    playSound: Partial<
      Record<
        | 'clueTold'
        | 'clueToldAfter1'
        | 'clueToldAfter2'
        | 'letsThink'
        | 'firefighters'
        | 'firefightersMoving'
        | 'firefightersThinkAbout',
        Sound
      >
    >;
  };
  stateTwo: Block<'onClickBrainSound' | 'onClickBrainSound2' | 'theBookMessage' | 'theBookMessage2'> & {
    page: { promptImage: Image; map: Image };
    position: {
      bigImagePosetion: Place[];
      promptImage: { x: number; y: number };
      map: { x: number; y: number };
    };
    /** What the pictures tell; the first two also in the first question. */
    playSound: { optionImageArr: Sound[] };
  };
  stateStree: Block<'closingFact'> & {
    position: { bigImagePosetion: Place[] };
    playSound: { optionImageArr: Sound[] };
  };
}

export const answerPlaces = ({ fontFamily }: Lesson): AnswerPlaces => ({
  answers: { x: 155, y: 360 },
  check: 415,
  fontSize: 24,
  red: fontFamily.redFont,
});
