import { GuideChildUI } from '#ui/skin/room/GuideChildUI';

const BEFORE_THE_CURTAINS = 100;

/** The newborn of a player who hasn't bought a bed yet. */
export class GuideChild extends GuideChildUI.Base {
  constructor() {
    super();
    this.place({ x: 381, y: 694, order: BEFORE_THE_CURTAINS });
    this.ani2.play();
  }
}
