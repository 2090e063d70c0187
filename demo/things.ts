import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

/** What the names and keywords of the pictures get wrong or don't have: a picture, then what it is to be called. */
const corrections: Record<string, string> = {
  'adhesive-bandage': 'bandage',
  'alien-monster': 'monster',
  amphora: 'jug vase',
  'astonished-face': 'surprised',
  automobile: 'car cab van jeep drive',
  axe: 'ax',
  'ballet-shoes': 'dance dancing',
  bathtub: 'bath tub bathroom',
  'beaming-face-with-smiling-eyes': 'happy smile glad',
  bed: 'bedroom quilt',
  bird: 'robin sparrow',
  blossom: 'flower garden spring',
  'blue-square': 'square',
  'bowl-with-spoon': 'bowl soup',
  boy: 'brother kid son he',
  'bridge-at-night': 'bridge',
  'brown-mushroom': 'mushroom',
  bus: 'vehicle',
  'bust-in-silhouette': 'head name somebody',
  'busts-in-silhouette': 'people friends friend family children kids they',
  'camera-with-flash': 'photo',
  'canned-food': 'can tin',
  carrot: 'vegetable',
  castle: 'palace tower',
  cat: 'kitty kitten pet animal',
  'cat-face': 'cub',
  chair: 'seat desk',
  'chart-increasing': 'graph',
  'cheese-wedge': 'cheese',
  cherries: 'cherry',
  chicken: 'hen',
  chipmunk: 'squirrel',
  cityscape: 'city town street village',
  'clapping-hands': 'clap',
  'classical-building': 'museum library',
  'closed-mailbox-with-lowered-flag': 'mailbox',
  'clown-face': 'clown',
  coat: 'jacket',
  coin: 'money gold treasure',
  'cooked-rice': 'rice',
  cooking: 'pan kitchen stove',
  'couch-and-lamp': 'sofa couch lamp room',
  cow: 'calf',
  'crescent-moon': 'moon night',
  cricket: 'grasshopper',
  'dashing-away': 'wind',
  'deciduous-tree': 'tree park',
  'department-store': 'shop store market mall',
  'desert-island': 'island beach',
  'dog-face': 'puppy',
  dress: 'skirt',
  'drooling-face': 'hungry',
  droplet: 'drop',
  ear: 'listen hear',
  'ear-of-corn': 'corn',
  'empty-nest': 'nest',
  'evergreen-tree': 'forest woods',
  ewe: 'lamb sheep',
  eyes: 'look see watching',
  'face-with-thermometer': 'sick ill',
  factory: 'warehouse',
  'fearful-face': 'scared afraid',
  fire: 'hot',
  firefighter: 'fireman',
  'flexed-biceps': 'arm strong',
  'folding-hand-fan': 'fan',
  foot: 'feet toe',
  'fork-and-knife': 'fork',
  'fork-and-knife-with-plate': 'plate restaurant eat dinner lunch',
  'framed-picture': 'picture painting',
  'gem-stone': 'gem diamond jewel',
  girl: 'sister daughter she',
  'glass-of-milk': 'milk glass',
  'globe-showing-americas': 'globe earth world planet',
  grapes: 'grape',
  'grinning-squinting-face': 'laugh fun funny',
  guard: 'soldier knight',
  hamburger: 'burger',
  'hand-with-fingers-splayed': 'hand',
  'health-worker': 'doctor nurse',
  herb: 'grass leaf plant bush',
  'honey-pot': 'honey',
  honeybee: 'bee',
  horse: 'pony foal',
  'hot-beverage': 'cup mug coffee tea',
  house: 'home hut',
  'input-latin-letters': 'letter abc alphabet',
  'jack-o-lantern': 'pumpkin lantern',
  'kick-scooter': 'scooter',
  'kitchen-knife': 'knife',
  'lady-beetle': 'ladybug ladybird beetle',
  'light-bulb': 'idea',
  'loudly-crying-face': 'cry crying sad',
  'magnifying-glass-tilted-left': 'find search clue',
  man: 'dad daddy father uncle mr',
  'maple-leaf': 'autumn fall',
  memo: 'write writing story',
  metro: 'subway',
  mountain: 'hill mountains cave',
  mouth: 'lip lips',
  'musical-notes': 'music song tune chant sing',
  nose: 'smell',
  'old-man': 'grandpa grandfather',
  'old-woman': 'grandma grandmother granny',
  'open-book': 'book read reading',
  oyster: 'pearl',
  package: 'box',
  'page-facing-up': 'paper page article passage',
  paintbrush: 'brush paint draw',
  'party-popper': 'party',
  'pea-pod': 'pea bean',
  'person-cartwheeling': 'jump',
  'person-climbing': 'climb',
  'person-elf': 'elf',
  'person-fairy': 'fairy',
  'person-in-bed': 'sleep nap',
  'person-mage': 'wizard witch magician',
  'person-running': 'run running',
  'person-superhero': 'hero',
  'person-swimming': 'swim swimming',
  'person-walking': 'walk walking',
  'person-wearing-turban': 'sultan',
  pig: 'ham hog',
  'pirate-flag': 'pirate',
  'police-officer': 'policeman police',
  postbox: 'mail',
  'pouting-face': 'angry mad',
  princess: 'queen',
  rabbit: 'bunny',
  'red-apple': 'apple fruit',
  'red-circle': 'circle dot',
  'red-heart': 'heart love',
  'ringed-planet': 'space',
  'roasted-sweet-potato': 'yam',
  rocket: 'spaceship jet',
  rose: 'stem',
  'running-shoe': 'shoe sneaker',
  sailboat: 'boat sail raft',
  'santa-claus': 'santa',
  sauropod: 'dinosaur',
  school: 'classroom',
  seedling: 'seed sprout',
  'sheaf-of-rice': 'wheat hay',
  shorts: 'pants',
  'sleeping-face': 'tired sleepy',
  'small-airplane': 'plane',
  snowflake: 'snow winter',
  'soccer-ball': 'ball football play',
  socks: 'sock',
  'speaker-medium-volume': 'speaker sound sounds voice',
  'speech-balloon': 'talk say speak',
  'spider-web': 'web',
  star: 'stars',
  'straight-ruler': 'ruler',
  sun: 'day summer weather',
  sunrise: 'morning',
  'sweat-droplets': 'wet',
  't-shirt': 'shirt',
  tangerine: 'orange',
  'teddy-bear': 'toy doll',
  tent: 'camp',
  'thinking-face': 'think thought',
  tongue: 'taste',
  toolbox: 'tool tools',
  'treasure-chest': 'chest',
  'top-hat': 'hat magic',
  tractor: 'farm',
  'triangular-flag': 'flag',
  'umbrella-with-rain-drops': 'rain storm',
  'video-game': 'game',
  'water-wave': 'sea ocean lake river water wave',
  'waving-hand': 'hello hi bye goodbye',
  wheel: 'tire',
  woman: 'mom mommy mum mother aunt mrs',
  'womans-boot': 'boot',
  wood: 'log stick',
  'world-map': 'map',
  'wrapped-gift': 'gift present birthday prize',
};

/** Things that the collection lacks. */
const added: Record<string, string> = {
  'treasure-chest': `<path fill="#7a4526" d="M2 15h28v13a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2z"/><path fill="#5c3219" d="M2 15h28v3H2z"/>
<path fill="#a5643a" d="M2 13C2 7 5 3 9 3h14c4 0 7 4 7 10v2H2z"/><path fill="#ffc83d" d="M6 4h3v26H6zM23 4h3v26h-3zM2 13h28v2H2zM13 12h6v8h-6z"/>
<circle cx="16" cy="16" r="1.5" fill="#5c3219"/>`,
};

const { resolve } = createRequire(import.meta.url);
const read = (file: string) => JSON.parse(readFileSync(resolve(file), 'utf8'));

/** The rest are symbols and flags. */
const THINGS = ['Animals & Nature', 'Food & Drink', 'Objects', 'Travel & Places', 'Activities'];
const PEOPLE = ['People & Body', 'Smileys & Emotion'];

let drawings: Record<string, { body: string }>;
let names: Map<string, string> | undefined;
/** Those that are more than keywords. */
let ownNames: Set<string>;

/** A picture by its own name, such as 'girl-medium-light', on a field of 32 × 32. */
export function drawing(picture: string): string {
  names ??= index();
  return drawings[picture]?.body ?? thing([picture]) ?? '';
}

/** Drawing of a thing on a field of 32 × 32, found by its name or by what people call it. */
export function thing(words: string[]): string | undefined {
  names ??= index();
  const name = words
    .join(' ')
    .toLowerCase()
    .replace(/[^a-z\d]+/g, ' ')
    .trim();
  const found = names.get(name) ?? names.get(singular(name));
  return found && drawings[found].body;
}

/** The same for a word of a sentence: it has to be the thing's own name, not one that it makes people think of. */
export function namedThing(word: string): string | undefined {
  names ??= index();
  return [word, singular(word)].some((name) => ownNames.has(name)) ? thing([word]) : undefined;
}

function index() {
  const source = '@iconify-json/fluent-emoji-flat';
  drawings = read(`${source}/icons.json`).icons;
  for (const [name, body] of Object.entries(added)) drawings[name] = { body };
  const characters: Record<string, string> = read(`${source}/chars.json`);
  const { categories }: { categories: Record<string, string[]> } = read(`${source}/metadata.json`);
  const keywords: Record<string, string[]> = read('emojilib');

  const found = new Map(Object.keys(added).map((name) => [name.replaceAll('-', ' '), name]));
  const add = (name: string, picture: string) => {
    if (!found.has(name) && drawings[picture]) found.set(name, picture);
  };
  for (const [picture, names] of Object.entries(corrections))
    for (const name of names.split(' ')) add(name, picture);
  const things = THINGS.flatMap((category) => categories[category]);
  for (const picture of [...things, ...PEOPLE.flatMap((category) => categories[category])])
    add(picture.replaceAll('-', ' '), picture);
  for (const picture of things) if (picture.split('-').length === 2) add(picture.split('-')[1], picture);

  ownNames = new Set(found.keys());
  // The first keywords of a picture say what it is, the later ones what it makes people think of.
  const isThing = new Set(things);
  for (const [character, [, ...words]] of Object.entries(keywords)) {
    const code = [...character].map((sign) => sign.codePointAt(0)?.toString(16)).filter((c) => c !== 'fe0f');
    const picture = characters[code.join('-')];
    if (isThing.has(picture)) for (const word of words.slice(0, 2)) add(word.replaceAll('_', ' '), picture);
  }
  return found;
}

const singular = (name: string) =>
  name
    .replace(/ies$/, 'y')
    .replace(/(s|x|sh|ch)es$/, '$1')
    .replace(/([^s])s$/, '$1');
