import { showToast } from 'vant';

/** Shows a short notice over the activity. */
export const toast = (text: string) => void showToast(text);
