import type { PoolSign } from './PoolSign';

const pools = new Map<PoolSign, object[]>();

/** Keeps display objects that come and go often, so that they need not be built again each time. */
export const ObjectPool = {
  /** An object given back earlier, or a new one. */
  take<Pooled extends object>(sign: PoolSign, make: () => Pooled): Pooled {
    return (pools.get(sign)?.pop() as Pooled | undefined) ?? make();
  },

  /** The object must be off the stage and must not be used any more by whoever gives it back. */
  give(sign: PoolSign, object: object): void {
    const pool = pools.get(sign) ?? [];
    if (pool.includes(object)) return;
    pool.push(object);
    pools.set(sign, pool);
  },

  /** Empties a pool. Objects that hold textures of their own are freed by `dispose`. */
  clear<Pooled extends object>(sign: PoolSign, dispose?: (object: Pooled) => void): void {
    const objects = pools.get(sign) ?? [];
    pools.delete(sign);
    for (const object of objects) dispose?.(object as Pooled);
  },
};
