/*
 * Answers the calls about a child's pet by reading and changing the record that `learningOf` keeps
 * for that child. Whatever costs coins goes through `pay`, which returns false when the balance is
 * short, so those handlers answer with `success: false` and the unchanged balance instead of
 * throwing.
 */
import type { pet as calls } from '#learning/lib/api/contract/pet';
import { clothPrices, foodPrices, scenePrices } from '../../pet/catalogue.ts';
import { type Handlers, Refused } from '../serve.ts';
import type { Child } from '../world/child.ts';
import type { World } from '../world/index.ts';
import { learningOf } from './state.ts';

const renaming = 100;
/** What a scene, an outfit or a meal costs. The first scene and the panda's own coat are not for sale. */
const priceOf = (goodsType: 0 | 1 | 2, index: number) =>
  [scenePrices, clothPrices, foodPrices][goodsType][goodsType === 2 ? index : index - 1];

/**
 * Takes the coins or changes nothing. `spent` grows by what the balance loses, so their sum, the
 * total score in points.ts, stays the same: 368 and 680 become 268 and 780 after a price of 100.
 */
function pay(child: Child, coins: number): boolean {
  if (child.coins < coins) return false;
  learningOf(child).spent += coins;
  child.earn(11, -coins);
  return true;
}

export const pet: Handlers<typeof calls, World> = {
  fetchPetStatus(_, world, request) {
    const { scenes, clothes, food, ...status } = learningOf(world.child(request)).pet;
    // Each food count becomes a field of its own: [3, 1, 0, 0] gives bag_food_0: 3 up to
    // bag_food_3: 0.
    const counts = Object.fromEntries(food.map((count, i) => [`bag_food_${i}`, count]));
    return { ...status, bag_scenes: scenes.join(','), bag_clothes: clothes.join(','), ...counts };
  },
  feedPet({ index }, world, request) {
    const { pet } = learningOf(world.child(request));
    const food = Number(index);
    // A count of zero and an index outside the list both end here, before anything has changed.
    if (!pet.food[food]) throw new Refused('没有食物了');
    pet.food[food]--;
    // A meal fills by half its price, and never above 10.
    pet.satiety = Math.min(10, pet.satiety + foodPrices[food] / 2);
    pet.viscosity += 10 * (1 + food);
    pet.status = 2;
    return { foodNumber: pet.food[food], viscosity: pet.viscosity };
  },
  savePetStage({ index }, world, request) {
    learningOf(world.child(request)).pet.stage = Number(index);
    return true;
  },
  savePetCloth({ index }, world, request) {
    learningOf(world.child(request)).pet.cloth = Number(index);
    return true;
  },
  savePetScene({ index }, world, request) {
    learningOf(world.child(request)).pet.scene = Number(index);
    return true;
  },
  buyPetGoods({ goodsType, goodsIndex }, world, request) {
    const child = world.child(request);
    const { pet } = learningOf(child);
    // Food, type 2, gets an empty list for the moment, so it can be bought again and again; a
    // scene or outfit that is owned is refused before `pay` runs.
    const owned = [pet.scenes, pet.clothes, []][goodsType];
    if (owned.includes(goodsIndex)) throw new Refused('已经购买过了');
    const success = pay(child, priceOf(goodsType, goodsIndex));
    if (success && goodsType === 2) pet.food[goodsIndex]++;
    else if (success) owned.push(goodsIndex);
    return { success, number: pet.food[goodsIndex] ?? 0, coins: child.coins };
  },
  savePetName({ name }, world, request) {
    const child = world.child(request);
    const { pet } = learningOf(child);
    // A pet with status 0 or below is named for free, as `pay` is then skipped. The next line
    // lifts the status to at least 1, so later names cost 100; a status of 2 stays.
    const success = pet.status <= 0 || pay(child, renaming);
    if (success) Object.assign(pet, { name, status: Math.max(pet.status, 1) });
    return { success, coins: child.coins };
  },
};
