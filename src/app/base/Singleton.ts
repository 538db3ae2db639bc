const instances = new Map<unknown, Singleton>();

/** Base of every manager and controller: each class has one instance, made when first asked for. */
export class Singleton {
  constructor() {
    // Known before the subclass has finished building: a controller's screens may ask for it from their constructors.
    if (!instances.has(new.target)) instances.set(new.target, this);
  }

  static getInstance<T extends Singleton>(this: new () => T): T {
    return (instances.get(this) as T | undefined) ?? new this();
  }

  /** Forgets every instance, so that a test starts as a fresh page does. */
  static resetAll(): void {
    instances.clear();
  }
}
