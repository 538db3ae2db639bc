import type { HostAd } from './HostApi';

/**
 * Has the host make an advertisement that harms nobody. Hosts answer in different ways: they throw at once, give back
 * nothing where others give a promise, or lack a function. From here on all of them answer in the same way.
 */
export function politeAd<Ad extends Pick<HostAd, 'load' | 'show'>>(make: () => Ad | undefined): Ad | undefined {
  const ad = attempt(make);
  return (
    ad &&
    new Proxy(ad, {
      get(_, name) {
        const part: unknown = Reflect.get(ad, name);
        if (typeof part !== 'function') return part;
        if (name === 'load' || name === 'show') return async () => part.call(ad);
        return (...details: unknown[]) => attempt(() => part.apply(ad, details));
      },
      set: (_, name, value) => Reflect.set(ad, name, value),
    })
  );
}

function attempt<Result>(work: () => Result): Result | undefined {
  try {
    return work();
  } catch (error) {
    console.warn('The host has trouble with an advertisement.', error);
    return undefined;
  }
}
