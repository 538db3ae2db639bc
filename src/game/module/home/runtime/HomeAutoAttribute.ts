/*
 * Shows the attributes on a card that a tap folds and unfolds. Both lists are filled at the start
 * and stay in place; `toggle` fades one out and the other in while card and arrow move, then
 * announces the new state by an event.
 */
import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { type Box, clock } from '#engine';
import { AutoAttrbuteUI } from '#ui/skin/home/AutoAttrbuteUI';

const OPEN = { height: 215, toggleY: 195, angle: 0 };
/**
 * Folding takes 110 off the height, from 215 to 105, moves the arrow up by 108.5 and turns it by
 * half a circle.
 */
const CLOSED = { height: 105, toggleY: 86.5, angle: 180 };
const MOVE_MS = 300;
/** What goes makes room sooner than what comes. */
const FADE_OUT_MS = 150;

/** The attributes on a card; a tap folds it up, and then only the levels are shown. */
export class HomeAutoAttribute extends AutoAttrbuteUI.Base {
  private isOpen = true;

  constructor() {
    super();
    this.listAttr.render = (cell, row) => cell.init(row);
    this.listAttr.items = AttrDisplayTable;
    this.listLevel.render = (cell, row) => cell.init(row);
    this.listLevel.items = AttrDisplayTable;
    // The card starts open, so the levels begin transparent, in keeping with `isOpen`.
    this.listLevel.alpha = 0;
    this.onTap(() => this.toggle());
  }

  private toggle(): void {
    AudioManager.getInstance().playSound(SoundName.SCALE_BUTTON);
    // Flipped before anything is chosen, so that sizes, lists and event below follow the state the
    // card is moving to.
    this.isOpen = !this.isOpen;
    const { height, toggleY, angle } = this.isOpen ? OPEN : CLOSED;
    const [coming, going] = this.isOpen ? [this.listAttr, this.listLevel] : [this.listLevel, this.listAttr];
    clock.tween<Box>(this.imgBg, { height }, { ms: MOVE_MS });
    clock.tween<Box>(this.btnChange, { y: toggleY, angle }, { ms: MOVE_MS });
    clock.tween<Box>(going, { alpha: 0 }, { ms: FADE_OUT_MS });
    clock.tween<Box>(coming, { alpha: 1 }, { ms: MOVE_MS });
    // The control shrinks along with its background, so its own height fits what is seen.
    clock.tween<Box>(this, { height }, { ms: MOVE_MS });
    EventCenter.event(this.isOpen ? EventName.AutoToOpen : EventName.AutoToClose);
  }
}
