import { Singleton } from './Singleton';

type Controller = new () => Singleton;
const makers = new Map<unknown, (() => void)[]>();

/** What has been registered so far. A singleton, so that each test begins without any. */
class Registered extends Singleton {
  readonly makers = new Set<() => void>();
}

/** Names the screens of a controller. They are made and registered with it, or as soon as their code is there. */
export function screensOf(controller: Controller, register: () => void): void {
  makers.set(controller, [...(makers.get(controller) ?? []), register]);
}

export function registerScreensOf(controller: unknown): void {
  makers.get(controller)?.forEach(run);
}

/** Registers the screens whose code has come after their controllers. */
export function registerNewScreens(): void {
  const done = Registered.getInstance().makers;
  for (const register of [...makers.values()].flat()) if (!done.has(register)) run(register);
}

function run(register: () => void): void {
  Registered.getInstance().makers.add(register);
  register();
}
