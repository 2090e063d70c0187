import type { PetStatus } from '#learning/lib/api';

/** The pet as its page knows it. */
export interface Pet {
  /** Whose look it wears: 0 to 2. */
  stage: number;
  viscosity: number;
  /** In percent; 0 is hungry. */
  satiety: number;
  scene: number;
  cloth: number;
  /** What the child owns, by number. */
  scenes: number[];
  clothes: number[];
  /** How many of each food the child has. */
  food: number[];
  name: string;
}

const numbersIn = (list: string) =>
  String(list ?? '')
    .split(',')
    .map(Number);

export const petOf = (status: PetStatus, foods: number): Pet => ({
  stage: Number(status.stage),
  viscosity: Number(status.viscosity),
  satiety: Math.min(10 * Number(status.satiety), 100),
  scene: Number(status.scene),
  cloth: Number(status.cloth),
  scenes: numbersIn(status.bag_scenes),
  clothes: numbersIn(status.bag_clothes),
  food: Array.from({ length: foods }, (_, i) => Number(status[`bag_food_${i}`] ?? 0)),
  name: status.name,
});

/** The levels at which the pet grows up. */
export const growsAt = [1, 7, 15];
/** The last stage that a level opens. */
export const stageOf = (level: number): number => growsAt.findLastIndex((from) => level >= from);
