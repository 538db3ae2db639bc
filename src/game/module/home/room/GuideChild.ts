import { GuideChildUI } from '#ui/skin/room/GuideChildUI';

/** The newborn of a player who hasn't bought a bed yet. */
export class GuideChild extends GuideChildUI.Base {
  constructor() {
    super();
    this.position.set(381, 694);
    this.ani2.play();
  }
}
