/*
 * Holds the stories of the picture books as plain text and turns one of them into a lesson that
 * shows and reads it page by page. storyOf takes a story apart into its place and its pages, then
 * builds for each page a drawing, the subtitle, the sound and the time of each word. Subtitle and
 * times are both cut from the text at single spaces, and this keeps the words and their times in
 * step. The lesson is built anew on each call and nothing is kept in between.
 */
import type { LessonFile } from '#shell/lib/api/contract/hosts';
import { picture, poster, say } from '#framework/media';

/** The stories of the picture books, by the book's id: the place, then the pages. A page is "things: what it says". */
const stories: Record<number, string> = {
  95: `meadow
automobile: I am a red car. I go, go, go!
dog automobile: I see a dog. Get in, dog!
cat automobile dog: I see a cat. Get in, cat!
deciduous-tree automobile: Oh no! A tree is on the road.
house automobile dog: We go around it. We are home!`,
  106: `room
cat: This is my little cat.
yarn potted-plant: Where is my cat?
bed yarn: Is she in the bed? No!
potted-plant cat: Look! She is by the plant.
cat yarn: Now my cat and I play.`,
  77: `garden
bear: Bear is sad. Where is his hat?
butterfly bear: Butterfly looks in the garden.
rabbit bear carrot: Rabbit looks by the carrots.
top-hat bird: A little bird is in the hat!
bear top-hat bird: Bear gets his hat. Now he has a new friend, too.`,
  83: `night
teddy-bear bed: It is late. Bear is in his bed.
owl teddy-bear: Who is there? It is only Owl.
star owl: Owl sings to the stars.
teddy-bear star: Bear sings with Owl.
bed teddy-bear owl: Now Bear can sleep. Good night, Bear!`,
  84: `meadow
girl-light balloon balloon: I have ten balloons.
balloon bird: One flies to a bird.
balloon cat dog: Two fly to my cat and my dog.
balloon balloon balloon: Six fly up, up, up!
girl-light balloon wrapped-gift: I have one balloon. It is for you!`,
  96: `rain
cloud-with-rain house: It is raining. We can not play in the sun.
umbrella-with-rain-drops girl-light: Then I take my big umbrella.
frog umbrella-with-rain-drops: A frog jumps in the water. Splash!
snail frog: A snail comes out to say hello.
rainbow frog snail: The rain stops. Look at the rainbow!`,
  110: `night
rocket girl-light: Mia has a rocket and a big basket.
full-moon rocket: They fly past the stars to the moon.
basket sandwich full-moon: She opens the basket for her picnic.
alien sandwich: A little alien looks at the food. He is very hungry.
sandwich alien girl-light: Mia gives him half of her sandwich.
rocket star alien: Come again soon, says the alien. Mia waves and flies home.`,
  111: `garden
frog: Frog is hungry.
red-apple frog: He eats a red apple.
watermelon frog: He eats a big melon.
frog red-apple watermelon: Oh! Now he can not jump.
lotus frog: Frog sleeps on a leaf. Now he can jump again!`,
  112: `meadow
old-woman-light seedling: Grandma has a little garden.
tulip seedling: In spring we find a red tulip.
sunflower lady-beetle: In summer the sunflower is tall.
red-apple basket: In fall we pick sweet apples.
snowman house: In winter the garden sleeps. We make a snowman for Grandma!`,
  113: `snow
penguin cloud-with-snow: The snow is so thick that Penguin can not see his family.
snowman penguin: He asks a snowman for the way, but the snowman does not speak.
polar-bear penguin: Then he meets a big white bear. Penguin is a little afraid.
polar-bear footprints penguin: Follow me, says the bear kindly. I saw footprints in the snow.
penguin penguin penguin: At last Penguin hears his mother. The whole family is together!`,
  114: `meadow
pig: Pip is a big pig.
bucket pig: Pip sees a bucket. Is it his?
pig bucket: Pip tips it. Drip, drip, drip!
ear-of-corn pig: Corn is in it! Pip did it!`,
  115: `meadow
fox package: Fox has a box.
rabbit package: What is in the box?
package fox mushroom: Is it a mushroom? No!
socks package: Fox has six socks!
fox socks rabbit: Rabbit gets two. Thank you, Fox!`,
  116: `sea
turtle: Little Turtle swims down into the sea.
tropical-fish turtle: A yellow fish swims with her.
octopus turtle: An octopus waves all his arms.
spiral-shell turtle: Turtle finds a shell. Who lives here?
crab spiral-shell turtle: A crab comes out and says hello. Now Turtle has three friends.`,
  117: `meadow
bus: I see a big red bus.
bus girl-light: Stop, bus! I get on.
vertical-traffic-light bus: The light is red. We stop.
bus dog: A dog gets on, too!
school bus dog: This is my school. Thank you, bus!`,
  118: `garden
honeybee honeybee honeybee: Five bees are busy.
sunflower honeybee: One bee sees a big flower.
tulip honeybee honeybee: Two bees see a red flower.
honeybee honeybee: Two bees sing. Buzz, buzz!
honey-pot honeybee honeybee: Five bees make honey. Yum!`,
  119: `night
owl evergreen-tree: It is a cold night. Owl sits in her tree.
owl cloud-with-snow: She hears a small sound in the snow.
rabbit cloud-with-snow: It is a little rabbit. He can not find his home.
owl rabbit star: Owl flies slowly, and the rabbit runs after her.
rabbit rabbit evergreen-tree: His mother is waiting under a tree. Thank you, Owl!`,
  120: `rain
duck: Duck runs in the mud.
duck hatching-chick: Come, Chick! Mud is fun!
tractor duck: Oh no! The tractor is stuck.
duck tractor hatching-chick: Duck and Chick push and push.
tractor duck hatching-chick: The tractor is out! What luck!`,
  121: `garden
crown castle: Today is the birthday of the king.
birthday-cake crown: The cook makes a very big cake.
castle dog: But then the cake is gone! Only the dog is there.
dog birthday-cake: The dog runs to the garden. The cake is under a tree!
birthday-cake crown dog: It was too hot inside, says the cook. Everyone eats cake in the garden.`,
  122: `garden
rabbit: Hop, Rabbit, hop!
rabbit butterfly: Run, Rabbit, run!
carrot rabbit: Stop, Rabbit! Look!
rabbit carrot: Dig, Rabbit, dig!
carrot rabbit rabbit: Eat, Rabbit! Eat with your friend!`,
  123: `meadow
basket boy-light: We have a basket for our picnic.
watermelon basket: Dad brings a big watermelon.
sandwich basket: Mom brings sandwiches.
ant sandwich: Oh no! The ants want to eat, too.
watermelon ant boy-light: We give them a little melon. Now all of us are happy.`,
  124: `sea
sailboat anchor: Little Boat has never left the harbor. Today she pulls up her anchor.
water-wave sailboat: The waves grow higher and higher. I can do this, she says.
spouting-whale sailboat: Then she hears a cry for help. A young whale has lost his way.
sailboat spouting-whale: Little Boat sails in front, and the whale swims behind her.
spouting-whale spouting-whale sailboat: Soon he finds his mother again. What a brave little boat!`,
  125: `meadow
elephant trumpet: Elephant plays the trumpet. It is very loud!
monkey drum: Monkey plays the drum. He is very fast!
lion musical-notes: Lion sings. But they do not sound good.
bird elephant lion: Listen to each other, says a bird.
elephant trumpet drum: One, two, three! Now it is a real band.`,
  126: `room
bread: Dad has bread and ham.
strawberry bread: Sam has a can of jam.
bread strawberry cat: Oh no! The cat taps the can.
meat-on-bone strawberry: Jam is on the ham!
cat meat-on-bone: Sam is sad. But the cat is glad!`,
  127: `meadow
dragon: A little dragon had a big problem. He sneezed all day long.
fire dragon: Each time he sneezed, fire came out. Everyone ran away.
castle cloud-with-snow: One winter the castle was very cold. Nobody could light a fire.
dragon castle fire: The dragon came and sneezed. Soon every room was warm.
dragon crown castle: Please stay with us, said the king. And the dragon had a home.`,
  128: `night
locomotive girl-light: We take the night train to Grandma.
full-moon locomotive: I see the moon in the window.
owl evergreen-tree: I see an owl in a tree.
bed girl-light star: Then I sleep in my little bed.
old-woman-light house locomotive: Good morning! Grandma is waiting for us.`,
  129: `meadow
kite boy-light: Mike has a fine white kite.
kite cloud: The kite flies high in the sky.
wind-face kite: The wind is wild. Bye, bye, kite!
bicycle boy-light: Mike rides his bike over the hill.
kite boy-light girl-light: A girl has his kite. They smile and fly it together.`,
  130: `meadow
lion backpack: It is the first day of school. Lion does not want to go.
school lion: The school is so big!
rabbit lion: Rabbit says hello. She is new, too.
lion rabbit books: They read a book together.
lion school rabbit: School is fun! Lion wants to come again.`,
  131: `sea
duck hatching-chick hatching-chick: Five little ducks go out to swim.
hatching-chick hatching-chick hatching-chick: They swim far, far away.
duck: Mother Duck says, quack, quack!
hatching-chick lotus: Where are the little ducks?
duck hatching-chick hatching-chick: Five little ducks swim home!`,
};

/** Colours of the words, at rest and while they are read, where black and red can't be seen well. */
const inks: Record<string, [rest: string, lit: string]> = {
  night: ['#fff', '#ffd95a'],
  rain: ['#000', '#fff'],
};

/** How long the voice takes for a word, in milliseconds; it rests after a sentence. */
const timeOf = (word: string) =>
  110 + 45 * word.replace(/\W/g, '').length + (/[.!?]$/.test(word) ? 250 : word.endsWith(',') ? 120 : 0);

/** A line of the page holds so many letters. */
const LINE = 36;

function linesOf(text: string): string {
  // Starts with one empty line, so there is a last line to look at from the first word on.
  const lines = [''];
  // Splits at single spaces, as wordTime does; a double space would add an empty word to both.
  for (const word of text.split(' ')) {
    // The list is never empty, so the fallback is there only for the type of at().
    const line = lines.at(-1) ?? '';
    // An empty line takes any word, which keeps the first word from leaving a blank line above it
    // and gives an overlong word a line of its own. The sum leaves out the space between: with it,
    // a line reaches 36 letters at most. "The snow is so thick that Penguin" has 33, and 33 + 3
    // for "can" is 36, so "can" starts the next line; with its space it would have made 37.
    if (line && (/[.!?]$/.test(line) || line.length + word.length >= LINE)) lines.push(word);
    else lines[lines.length - 1] = line ? `${line} ${word}` : word;
  }
  // The breaks replace spaces, so no word changes and the punctuation stays with it.
  return lines.join('\n');
}

/** The lesson in which a book is read aloud; nothing for a book without a story. */
export function storyOf(id: number, bookName: string): LessonFile | undefined {
  // Has to come before the lookup: for a book without a story there would be nothing to split. The
  // number is compared as a key, so 95 finds the story under "95".
  if (!Object.hasOwn(stories, id)) return undefined;
  // The first line is the place, and each further line is a page. A story must not have blank
  // lines or end with a line break, because an empty row has no text and the code below would fail
  // on it. It needs at least one page, whose things also make the background.
  const [place, ...rows] = stories[id].split('\n');
  // The pages keep the order of the rows. A thing that is named twice stays in the list twice:
  // "balloon balloon balloon" gives three entries.
  const pages = rows.map((row) => {
    const [things, text] = row.split(': ');
    return { things: things.split(' '), text };
  });
  // Each replacement touches just the first match. "JS-Bear’s Hat" would become "Bear's Hat", with
  // the straight apostrophe, and this form is used for the title pictures as well as for the
  // voice.
  const title = bookName.replace('JS-', '').replace('’', "'");
  // First the colour at rest, then the one while a word is read. Places without an entry in inks,
  // such as meadow or sea, get black and red. The first colour is used again in the style of each
  // page, so the two agree.
  const fills = inks[place] ?? ['#000', '#c4260a'];
  // All pages of a book lie in the same place and differ only in their things. Title and line are
  // empty because the text is not part of the drawing: it goes into the subtitle.
  const scene = (things: string[]) => poster({ title: '', line: '', things, place, width: 800, height: 600 });
  // Each spelling gets one entry, however often it occurs. Capitals count: "Is" and "is" in the
  // story of the cat are two keys, so a word can be looked up as it is written on the page, but
  // both are spoken as "is". Only letters are matched, so punctuation is left out, and a word such
  // as "don't" would fall into "don" and "t".
  const words = new Set(pages.flatMap(({ text }) => text.match(/[A-Za-z]+/g) ?? []));
  // The times in wordTime follow from the length of each word and the sign at its end: "I" takes
  // 110 + 45 = 155 milliseconds, "go," takes 110 + 90 + 120 = 320, and "car." takes 110 + 135 +
  // 250 = 495. They are an estimate made from the text and are not measured from the sound.
  return {
    js_name: 'listenandreadbb',
    json_code: {
      bgPic: scene(pages[0].things),
      titlePic1: picture(`${title} lit card`, 460, 130),
      titlePic2: picture(`${title} card`, 460, 130),
      titleX: 170,
      titleY: 60,
      titleSound: [say(title), say("Let's read the story")],
      dictionary: Object.fromEntries([...words].map((word) => [word, [say(word.toLowerCase())]])),
      fills,
      pages: pages.map(({ things, text }) => ({
        pic: scene(things),
        subtitle: linesOf(text),
        position: { x: 60, y: 40 },
        style: { fontSize: 34, fill: fills[0], font: 'Century Gothic', lineHeight: 46 },
        sound: say(text),
        wordTime: text.split(' ').map(timeOf),
      })),
    },
  };
}
