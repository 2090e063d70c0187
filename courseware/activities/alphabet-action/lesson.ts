interface Image {
  image: string;
}

export interface Sound {
  sound: string;
}

export interface Letter {
  letter: string;
  /** Each plain and highlighted. */
  uppercase1: Image;
  uppercase2: Image;
  lowercase1: Image;
  lowercase2: Image;
  /** Its name, and what leads to its sound. */
  sound1: Sound;
  sound2: Sound;
  pronunce: Sound;
}

export interface Word extends Image, Sound {
  /** The parts of the word; one of them is the letter. */
  words: string[];
  clickIndex: number;
  isLowerCase: boolean;
}

export interface Writing extends Image, Sound {
  /** With "_" where the letter goes. */
  word: string;
  isLowerCase: boolean;
}

export interface Lesson {
  alphabet: Letter;
  logo: Word;
  words: Word[];
  writing: Writing[];
}
