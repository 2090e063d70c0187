/** A map in the order in which its keys came. */
export class EventMap<K, V> extends Map<K, V> {
  get map(): Map<K, V> {
    return this;
  }
}
