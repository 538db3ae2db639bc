import { Singleton } from '#app/base/Singleton';

/** Runs the guides, which show a player around. */
export class GuideDirector extends Singleton {
  isRunning = false;
}
