import { useStore } from '../store/index.ts';
import { fetchUserPoints } from './api.ts';

/** Shows the child's coins and stars as they are now. */
export async function refreshPoints(): Promise<void> {
  const answer = await fetchUserPoints();
  if (answer.ok) useStore().UPDATE_USER_POINTS(answer.result);
}
