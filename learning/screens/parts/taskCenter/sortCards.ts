/** A time in ms or a rank. False counts as 0. */
type Key = number | false | null | undefined;

/** Numbers come first, then null, then nothing, then times that can't be read. */
const classOf = (key: Key): number => {
  if (key === undefined) return 2;
  if (key === null) return 1;
  return Number.isNaN(Number(key)) ? 3 : 0;
};
const compare = (a: Key, b: Key): number =>
  classOf(a) - classOf(b) || (classOf(a) ? 0 : Number(a) - Number(b));

export interface Order<Card> {
  by(card: Card): Key;
  falling?: boolean;
}

/** Sorts by one key after the other. Equal cards keep their places. */
export const sortCards = <Card>(cards: Card[], ...orders: Order<Card>[]): Card[] =>
  cards.toSorted((a, b) => {
    for (const { by, falling } of orders) {
      const order = falling ? compare(by(b), by(a)) : compare(by(a), by(b));
      if (order) return order;
    }
    return 0;
  });
