import { get, gives, isTrue, none, post, record } from '#shell/lib/api/calls';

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

export const pet = {
  fetchPetStatus: get('pet', none, gives<PetStatus>()),
  feedPet: post('pet/feed', withIndex, gives<{ foodNumber: number; viscosity: number }>()),
  savePetStage: post('pet/stage', withIndex, isTrue),
  savePetCloth: post('pet/cloth', withIndex, isTrue),
  savePetScene: post('pet/scene', withIndex, isTrue),
  /** `goodsType`: 0 a scene, 1 an outfit, 2 food. */
  buyPetGoods: post(
    'pet/buy',
    record<{ goodsType: 0 | 1 | 2; goodsIndex: number }>,
    gives<{ success: boolean; number: number; coins: number }>(),
  ),
  savePetName: post('pet/name', (name: string) => ({ name }), gives<{ success: boolean; coins: number }>()),
};
