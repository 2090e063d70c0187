import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

/** What the names and keywords of the pictures get wrong or don't have: a picture, then what it is to be called. */
const corrections: Record<string, string> = {
  'adhesive-bandage': 'bandage',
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

const monster = (mouth: string, [skin, feet] = ['#7ed957', '#5cb83a']) =>
  `<path stroke="${skin}" stroke-width="3" stroke-linecap="round" d="M6 19l-4-4M26 19l4-4"/><path fill="#ffb02e" d="M6 8V1l6 4zM26 8V1l-6 4z"/>
<path fill="${feet}" d="M7 26h7v5H7zM18 26h7v5h-7z"/><path fill="${skin}" d="M16 3C8 3 4 9 4 16v8q0 4 4 4h16q4 0 4-4v-8C28 9 24 3 16 3z"/>
<g fill="#fff"><circle cx="11.5" cy="14" r="3.5"/><circle cx="20.5" cy="14" r="3.5"/></g><g fill="#26395a"><circle cx="12" cy="14.5" r="1.7"/><circle cx="20" cy="14.5" r="1.7"/></g>${mouth}`;

const mouths = {
  open: '<path fill="#8a2b3c" d="M10 20h12q0 6-6 6t-6-6z"/><path fill="#fff" d="M11.5 20h3.5l-1.7 2.5zM17 20h3.5l-1.8 2.5z"/>',
  sad: '<path stroke="#8a2b3c" stroke-width="1.6" stroke-linecap="round" fill="none" d="M11 25q5-5 10 0"/>',
  calm: '<path stroke="#8a2b3c" stroke-width="1.6" stroke-linecap="round" fill="none" d="M11 21.5q5 4 10 0"/>',
};
const skins: Record<string, [skin: string, feet: string]> = {
  green: ['#7ed957', '#5cb83a'],
  blue: ['#6ec3f5', '#3f9bd6'],
  purple: ['#b08cf2', '#8a62d6'],
  orange: ['#ffb066', '#ea8a35'],
  pink: ['#ff9cc2', '#e6719f'],
};

/** Things that the collection lacks, or that it shows in a way that frightens small children. */
const added: Record<string, string> = {
  monster: monster(mouths.open),
  'sad-monster': monster(mouths.sad),
  ...Object.fromEntries(
    Object.entries(mouths).flatMap(([mood, mouth]) =>
      Object.entries(skins).map(([colour, skin]) => [`${mood}-${colour}-monster`, monster(mouth, skin)]),
    ),
  ),
  igloo: `<path fill="#e8f4fd" stroke="#8fc1e6" d="M2 27a14 16 0 0 1 28 0z"/><path fill="none" stroke="#8fc1e6" d="M3.5 20h25M7 14.5h18M16 11v3.5M9 14.5v5.5M23 14.5v5.5M5 20v7M27 20v7"/>
<path fill="#cfe6f8" stroke="#8fc1e6" d="M10 27v-3a6 6 0 0 1 12 0v3z"/><path fill="#3d6f9e" d="M12.5 27v-3a3.5 3.5 0 0 1 7 0v3z"/>`,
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
