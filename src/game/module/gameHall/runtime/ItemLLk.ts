/*
 * Shows one card and turns touches into events. initItem gives it a picture and leaves it at size
 * zero, and showEffect lets it grow. A touch flips b_selected and reports it with the index;
 * whether two cards match is decided by whoever listens, who can answer with refuse or hideItem.
 * These go through resetItem first, so that they start from a plain card at rest.
 */
import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { clock, ease } from '#engine';
import { ItemLLkUI } from '#ui/skin/hall/ItemLLkUI';

const FRAME = { plain: 'lianliankan/llb_frame_02.png', chosen: 'lianliankan/llb_frame_01.png' };
const CHOSEN_SCALE = 1.1;
const LEAP_SCALE = 1.15;
const SHAKE = { way: 4, ms: 30, times: 6 };

/** A card of the link match. */
export class ItemLLk extends ItemLLkUI.Base {
  private n_index = 0;
  private n_type = 0;
  private b_selected = false;

  constructor() {
    super();
    // At the touch, not when the finger has gone: every moment counts.
    this.boxNpc.onPress(() => this.choose());
  }

  /** Too small to be seen until it grows. */
  initItem(picture: string, index: number, type: number): void {
    this.n_index = index;
    this.n_type = type;
    this.imgNpc.skin = picture;
    this.resetItem();
    this.aniHide.visible = false;
    this.boxNpc.visible = type > 0;
    // Has to follow resetItem, which sets the scale to 1.
    this.boxNpc.scale.set(0);
  }

  private get imgNpc() {
    return this.boxNpc.imgNpc;
  }

  /** Comes onto the board. */
  showEffect(): void {
    void clock.tween(this.boxNpc, { scaleX: 1, scaleY: 1 }, { ms: 500, ease: ease.circInOut });
  }

  private choose(): void {
    // Type 0 stands for an empty place as well as for a card that has been matched.
    if (!this.n_type) return;
    AudioManager.getInstance().playSound(SoundName.LLK_CLICK);
    if (this.b_selected) this.resetItem();
    else this.showSelected();
    // Sent after the flip, so the flag tells the new state: true when the card has just been
    // chosen.
    EventCenter.event(EventName.LLK_ITEM_SELECTED, [this.n_index, this.b_selected]);
  }

  showSelected(): void {
    this.b_selected = true;
    this.hint.stop(0);
    this.boxNpc.imgKuang.skin = FRAME.chosen;
    void clock.tween(this.boxNpc, { scaleX: CHOSEN_SCALE, scaleY: CHOSEN_SCALE }, { ms: 90 });
    this.aniMirror.visible = true;
    this.aniMirror.play();
  }

  resetItem(): void {
    this.b_selected = false;
    this.boxNpc.imgKuang.skin = FRAME.plain;
    this.aniMirror.stop();
    this.aniMirror.visible = false;
    // Before scale and x are set, since a tween still running would go on changing them.
    clock.cancel(this.boxNpc);
    this.boxNpc.scale.set(1);
    this.boxNpc.x = this.width / 2;
  }

  /** It doesn't fit the other one. */
  refuse(): void {
    this.resetItem();
    const { x } = this.boxNpc;
    // Swings between 2 pixels left and 2 pixels right of the middle, six times 30 ms. An even
    // number of swings ends on the left, so onEnd puts the card back on x.
    this.boxNpc.x = x - SHAKE.way / 2;
    const shake = { ms: SHAKE.ms, times: SHAKE.times, yoyo: true, onEnd: () => (this.boxNpc.x = x) };
    void clock.tween(this.boxNpc, { x: x + SHAKE.way / 2 }, shake);
  }

  /** Found its like: leaps up and is gone. */
  hideItem(): void {
    this.resetItem();
    // Cleared before the leap, not after it, so that a touch during its 80 ms finds nothing to
    // choose.
    this.n_type = 0;
    const vanish = () => {
      this.boxNpc.visible = false;
      this.aniHide.visible = true;
      this.aniHide.play();
    };
    void clock.tween(this.boxNpc, { scaleX: LEAP_SCALE, scaleY: LEAP_SCALE }, { ms: 80, onEnd: vanish });
  }
}
