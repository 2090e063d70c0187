/*
 * Lists the background before the parrot, the order in which play unpacks them.
 */
import { picture } from '#framework/media';

export default {
  images: [
    picture('beachBg', 800, 600, 'db2b0afc0bc0d33f967bc0a6d8bf10dd.png'),
    picture('parrot', 300, 300, '12f5c704f1f530c8659d32de895034a7'),
  ],
};
