import { router } from '../router.ts';
import { getSessionItem } from './storage.ts';

/** Where an activity goes that is left while nobody plays in the app: to the choice between two products, if any. */
export function determineExitFromChoosePage(): void {
  const products = getSessionItem('chooseXYorML') ?? [];
  const hasChoice = products.includes(2) && products.includes(3) && !products.includes(-3);
  void router.push(hasChoice ? '/choosePage' : '/login');
}
