import type { Singleton } from './Singleton';

type Controller = new () => Singleton;
const makers = new Map<unknown, () => void>();

/** Names the screens of a controller. They are made and registered with it, before the first scene. */
export function screensOf(controller: Controller, register: () => void): void {
  makers.set(controller, register);
}

export function registerScreensOf(controller: unknown): void {
  makers.get(controller)?.();
}
