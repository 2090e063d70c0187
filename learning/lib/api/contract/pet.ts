import { get, gives, isTrue, none, post, record } from '#shell/lib/api/calls';
import { counted } from './counted.ts';
import { points } from './points.ts';

/** Numbers may come as text. */
type Numeric = number | string;

export interface PetStatus {
  /** -1 never shown, 0 without a name, 1 about to be fed for the first time. */
  status: Numeric;
  /** Whose look it wears: 0 to 2. */
  stage: Numeric;
  /** Affection; it makes the level. */
  viscosity: Numeric;
  /** 0 hungry to 10. */
  satiety: Numeric;
  scene: Numeric;
  cloth: Numeric;
  /** What the child owns, joined by ",". */
  bag_scenes: string;
  bag_clothes: string;
  name: string;
  /** How many of each food the child has, in the order of the catalogue. */
  [food: `bag_food_${number}`]: Numeric;
}

const withIndex = (index: Numeric) => ({ index });

const fetchPetStatus = get('pet', none, gives<PetStatus>('status'));
const purse = { pet: fetchPetStatus, points: points.fetchUserPoints };

const foodIn = (pet: PetStatus, index: Numeric): number => Number(pet[`bag_food_${Number(index)}`] ?? 0);
/** What of a kind the child owns. */
const ownedIn = (pet: PetStatus, goodsType: 0 | 1 | 2, index: number): Numeric =>
  goodsType === 2 ? foodIn(pet, index) : goodsType === 1 ? pet.bag_clothes : pet.bag_scenes;

export const pet = {
  fetchPetStatus,
  feedPet: counted(
    post('pet/feed', withIndex, gives<{ foodNumber: number; viscosity: number }>('foodNumber')),
    { pet: fetchPetStatus },
    (before, { pet }, { index }) =>
      foodIn(pet, index) < foodIn(before.pet, index)
        ? { foodNumber: foodIn(pet, index), viscosity: Number(pet.viscosity) }
        : undefined,
  ),
  savePetStage: post('pet/stage', withIndex, isTrue),
  savePetCloth: post('pet/cloth', withIndex, isTrue),
  savePetScene: post('pet/scene', withIndex, isTrue),
  /** `goodsType`: 0 a scene, 1 an outfit, 2 food. */
  buyPetGoods: counted(
    post(
      'pet/buy',
      record<{ goodsType: 0 | 1 | 2; goodsIndex: number }>,
      gives<{ success: boolean; number: number; coins: number }>('success'),
    ),
    purse,
    (before, { pet, points }, { goodsType, goodsIndex }) =>
      ownedIn(pet, goodsType, goodsIndex) !== ownedIn(before.pet, goodsType, goodsIndex)
        ? { success: true, number: foodIn(pet, goodsIndex), coins: points.score }
        : undefined,
  ),
  savePetName: counted(
    post('pet/name', (name: string) => ({ name }), gives<{ success: boolean; coins: number }>('success')),
    purse,
    (before, { pet, points }, { name }) =>
      pet.name === name && (before.pet.name !== name || points.score < before.points.score)
        ? { success: true, coins: points.score }
        : undefined,
  ),
};
