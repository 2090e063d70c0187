/*
 * Runs a lesson in which the child opens a fact on a page, finds the wrong word, corrects it and
 * then decorates the page. Each round goes from the page to an edit sheet and from there to the
 * settings, until no fact is open. On the sheet the mistake must be found first; the answer is
 * then chosen from a list if the fact has one, and typed otherwise. Repeated misses never block
 * the child: each task ends by showing the solution and letting the child go on.
 */
import type { Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  chosen,
  film,
  fit,
  leave,
  type Light,
  type Media,
  offer,
  otherLook,
  pagePanel,
  pauseOnly,
  type Prompt,
  question,
  shuffled,
  type Step,
  write,
} from '#flow';
import { BlogPage, font, type FunFact, type Page, rightWord, writeAddress } from './blog-page';
import { type Settings, showSettings } from './settings';
import table from './static-resource';

interface Lesson extends Page {
  /** After the first fun fact, and after each later one. */
  setting1: Settings;
  /**
   * Used for every round from the second on, however many facts there are.
   */
  setting2: Settings;
}

interface Answer {
  sprite: Sprite;
  text: Text;
  isRight: boolean;
}

const ORANGE = '#ec6800';
const SENTENCE = { font, fontSize: 25, fontWeight: 'bold', fill: '#000000' };
const WORD = { font: 'Century Gothic', fontSize: 28, fontWeight: 'bold', fill: '#ffffff' };
/**
 * The keys plain and chosen are the states by which an answer's look is asked for; out is for
 * answers already refused.
 */
const COLOURS = { plain: '#ffffff', chosen: '#ffff00', out: '#707070' };
const FIELD = { x: 60, y: 245, width: 300, height: 46 };

/** A page of fun facts with mistakes: the child finds each wrong word, puts it right and makes the page pretty. */
export default class PracticeGrammarSkills extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], videos: [table.video] });

  /**
   * Each fact needs a sentence, the third item of content, and a right word from either source;
   * one that lacks them keeps the whole lesson from starting.
   */
  protected override canPlay() {
    const { funFactList } = this.data;
    return funFactList.length > 0 && funFactList.every((fact) => fact.content[2] && rightWord(fact));
  }

  protected async play(step: Step) {
    const { setting1, setting2 } = this.data;
    await film(step, table.video);
    const page = new BlogPage(step, this.data);
    // The page itself knows what is left to do. isFirst holds for one round only and selects the
    // longer instruction and the first settings.
    for (let isFirst = true; page.open.length; isFirst = false) {
      const fact = await this.chooseFact(step, page, isFirst);
      if (!fact) break;
      await step.run((edit) => this.hotFix(edit, fact));
      // Done after the edit sheet is over and before the settings, so the child decorates the
      // corrected page; it also closes the fact, which brings the loop to its end.
      page.hoverCorrectAnswer(fact);
      await step.run((panel) => showSettings(panel, page, isFirst ? setting1 : setting2, isFirst));
    }
    await offer(step, { say: table.clickMoveOn, lit: ['next'], remind: {} }, ['next']);
    await film(step, table.exitMov.video);
    page.showContent(false);
    this.createSprite(480, 420, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, told: 'onRequest', flash: 'always', remind: {} });
  }

  private async chooseFact(step: Step, page: BlogPage, isFirst: boolean): Promise<FunFact | undefined> {
    const { IDoYouFixThe, clickTheEditButton, clickTheOtherButton } = table;
    // In the first round all pencils shine while the edit button is explained. Later only the
    // first open one does, though any open fact can still be pressed.
    const asked: Prompt = isFirst
      ? {
          say: [IDoYouFixThe, clickTheEditButton],
          lit: [{ with: clickTheEditButton }, page.light()],
          remind: { times: 1, lit: true },
        }
      : { say: clickTheOtherButton, lit: [page.light(true)], remind: { lit: true } };
    const pressed = await ask(step, { told: 'meanwhile', ...asked }, (asking) => asking.pressed(page.open));
    return page.factOf(pressed);
  }

  /** The edit page: one wrong word is found and put right. */
  private async hotFix(step: Step, fact: FunFact) {
    step.sprite(0, 0, table.bg0).inputEnabled = true; // nothing below it takes presses
    step.sprite(20, 90, table.sheet);
    const bar = step.sprite(0, 0, table.addressBar);
    writeAddress(step, this.data.url, bar);
    const { words } = write(step, fact.content[2], { x: 160, y: 180 }, SENTENCE);
    const post = step.sprite(648, 216, table.postButton);
    post.name = 'post';
    // Dimmed until the mistake is found; up to then it is not among the things that can be
    // pressed.
    post.alpha = 0.4;
    // An index beyond the pieces of the sentence falls back to the first piece, so there is
    // something to find.
    const mistake = words[fact.wrongIndex] ?? words[0];
    await step.run((finding) => this.findMistake(finding, words, mistake));
    // Colours the word whichever way it was found, by the child or through the help.
    mistake.fill = ORANGE;
    pauseOnly(step);
    await step.say([table.correctSfx, table.yesThatIsMistake]);

    post.alpha = 1;
    const light = otherLook(post, table.postButtonHi);
    await (fact.answerList
      ? this.chooseHowToFixIt(step, fact.answerList, post, light)
      : this.inputToFixIt(step, rightWord(fact), post, light));
  }

  private async findMistake(step: Step, words: Text[], mistake: Text) {
    const [x, y, look] = table.lightHelp;
    // Waits at 870, beyond the 800 wide background, until offerHelp slides it in.
    const help = step.sprite(870, y, look, { anchor: 0.5 });
    help.name = 'help';
    const left = new Set(words);
    let misses = 0;
    const offerHelp = () => void step.move(help, { x }, 500);

    const { answer } = await question<Text | Sprite>(step, {
      ask: (before) => ({
        say: [table.thisFunFactHasOneMistake, table.clickTheMistakeToFixIt],
        told: before ? 'onRequest' : 'meanwhile',
        remind: {
          after: 10,
          idle: true,
          say: table.ifYouLikeSomeHelp,
          each: () => {
            misses = 2; // after an offer one miss is enough
            offerHelp();
          },
        },
      }),
      // From the third miss on nothing needs to be pressed: the help is taken as the answer at
      // once.
      answer: (asking) => (misses < 3 ? asking.pressed([...left, help]) : Promise.resolve(help)),
      // The help counts as right, so that taking it ends the question.
      isRight: (pressed) => pressed === mistake || pressed === help,
      wrong: [
        async (pressed, judged) => {
          // Only words arrive here, since the help is never judged wrong; a refused word turns
          // grey and cannot be pressed again.
          left.delete(pressed as Text);
          (pressed as Text).fill = '#808080';
          misses++;
          await judged.say([table.sound3, table.thatIsNotMistake]);
          // Miss 1 says to try again, miss 2 brings the help, and miss 3 does neither, because the
          // next answer is then the help itself.
          if (misses === 1) await judged.say(table.tryAgain);
          if (misses !== 2) return;
          offerHelp();
          await judged.say(table.ifYouLikeSomeHelp);
        },
      ],
    });
    if (answer !== help) return;
    help.visible = false;
    await step.say(table.letMeGiveYourSomeHelp);
    mistake.fill = ORANGE;
    await step.say(table.hereIsTheMistake);
  }

  private async chooseHowToFixIt(step: Step, answerList: string[], post: Sprite, light: Light) {
    // Uses at most three words, centred at 140, 400 and 660. The right one is recognised by being
    // equal to the first of the list, so shuffling does not lose it.
    const answers = shuffled(answerList.slice(0, 3)).map((word, place): Answer => {
      const sprite = step.sprite(140 + 260 * place, 420, table.choice, { anchor: 0.5 });
      const text = this.add.text(0, 0, word, WORD, sprite);
      text.anchor.set(0.5);
      fit(text, 180);
      return { sprite, text, isRight: word === answerList[0] };
    });
    const left = new Set(answers);
    const right = answers.find(({ isRight }) => isRight) ?? answers[0];
    const { chooseHowFix, thanclickThePostButton } = table;
    await question<Answer>(step, {
      ask: (misses) =>
        misses < 2
          ? this.fixPrompt([chooseHowFix, thanclickThePostButton], light)
          : { say: table.chooseThisOne, told: 'meanwhile' },
      answer: async (asking, misses) => {
        // For the first two tries the child may change the choice freely until it is posted;
        // refused words are no longer offered.
        if (misses < 2)
          return chosen(asking, {
            options: [...left],
            look: ({ text }, state) => (text.fill = COLOURS[state]),
            confirm: post,
          });
        // On the third try the right word is already marked, and a press on it or on the post
        // button gives the right answer either way.
        right.text.fill = COLOURS.chosen;
        await asking.pressed([right.sprite, post]);
        return right;
      },
      isRight: ({ isRight }) => isRight,
      wrong: [
        async (answer, judged) => {
          this.takeOut(left, answer);
          await judged.say([
            table.sound7,
            table.thatsNotCorrect,
            table.q1Mistake1AudioFeedback,
            table.tryAgainToFixTheMistake,
          ]);
        },
        async (answer, judged) => {
          this.takeOut(left, answer);
          await judged.say([table.sound7, table.thatIsStillNotCorret]);
        },
      ],
    });
    await step.say([table.sound7, table.greatJob]);
  }

  private takeOut(left: Set<Answer>, answer: Answer) {
    left.delete(answer);
    answer.text.fill = COLOURS.out;
  }

  private async inputToFixIt(step: Step, correctWord: string, post: Sprite, light: Light) {
    const field = createField(step);
    const { tryPutToFixIT, thanclickThePostButton, clickThePostButton } = table;
    await question<string>(step, {
      ask: (misses) =>
        misses < 2
          ? this.fixPrompt([tryPutToFixIT, thanclickThePostButton], light)
          : { say: clickThePostButton, told: 'meanwhile', lit: [light], remind: { lit: true } },
      answer: async (asking) => {
        // The field is open only while an answer is awaited, so nothing can be typed during the
        // feedback.
        field.disabled = false;
        field.focus();
        await asking.pressed([post]);
        field.disabled = true;
        return field.value;
      },
      // An exact comparison: for "eat", both "Eat" and "eat " are wrong.
      isRight: (typed) => typed === correctWord,
      wrong: [
        async (_, judged) => {
          // The wrong word stays readable in orange during the feedback, then the field is emptied
          // and turns green for the next try.
          field.style.color = ORANGE;
          await judged.say([
            table.thatsNotCorrect,
            table.q2Mistake1AudioFeedback,
            table.tryAgainToFixTheMistake,
          ]);
          field.style.color = 'green';
          field.value = '';
        },
        async (_, judged) => {
          await judged.say(table.thatIsStillNotCorretFix);
          // Begins with an empty field and includes the full length: "eat" appears as nothing,
          // "e", "ea", "eat", four steps or two seconds. The child then has only to post it.
          for (let count = 0; count <= correctWord.length; count++) {
            field.value = correctWord.slice(0, count);
            await judged.wait(500);
          }
        },
      ],
    });
    await step.say(table.thatsRight);
  }

  /** Says how the word is put right; the post button shines when it is spoken of. */
  private fixPrompt(say: { sound: string }[], light: Light): Prompt {
    // The second sound must be the one about the post button, because the light is tied to it by
    // position; callers have to keep that order.
    return { say, told: 'meanwhile', lit: [{ with: say[1] }, light], remind: { lit: true } };
  }
}

/** A place for one word, over the canvas. */
function createField(step: Step): HTMLInputElement {
  const field = document.createElement('input');
  field.id = 'wordInput';
  // Together these keep the browser from capitalising, completing or marking the word. A capital
  // put in by a keyboard would make "eat" wrong, as the comparison is exact.
  field.autocapitalize = 'off';
  field.autocomplete = 'off';
  field.spellcheck = false;
  // With border-box the padding counts within the full width, so the field does not stick out of
  // its panel.
  Object.assign(field.style, {
    boxSizing: 'border-box',
    width: '100%',
    height: '100%',
    padding: '0 10px',
    font: 'bold 28px "Century Gothic", sans-serif',
    color: 'green',
    caretColor: 'black',
  });
  // The panel gives the place and size, 300 by 46 at 60, 245, and the field fills it.
  pagePanel(step, FIELD).append(field);
  return field;
}
