import type { PictureBook } from '#shell/lib/api/miravoBook';

type Row = Pick<PictureBook, 'id' | 'bookName' | 'coverUrl'>;

/** What is offered beside the film on screen: at most six, each once. */
export function otherFilms<Film extends Row>(films: Film[], shown: number): Film[] {
  const others = films.filter(({ id }) => id !== shown).slice(0, 6);
  return others.filter(({ id }, i) => others.findIndex((film) => film.id === id) === i);
}
