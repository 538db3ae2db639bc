import type { Container, FederatedPointerEvent } from 'pixi.js';
import { type Box, type Cancel, clock, stage } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { StoryItemUI } from '#ui/skin/story/StoryItemUI';
import { endOfLetter } from './OneByOneLabel';
import { fetchSpeakers, placeSpeaker, type StoryLine } from './storyPlaces';

/** Milliseconds for each letter, and once the player is in a hurry. */
const CALM_MS = 100;
const HURRIED_MS = 5;

/** Plays lines of a story that its screen has chosen. The screen, given as `view`, takes the taps. */
export class StoryItem extends StoryItemUI.Base {
  private storyCfg: readonly StoryLine[] = [];
  private parentView: Container = stage.root;
  private complete: (() => void) | null = null;
  private curPlayIndex = 0;
  private contentIndex = 0;
  private contentPlaySpeed = CALM_MS;
  private letterDue = 0;
  private stopListening: Cancel = () => {};

  constructor() {
    super();
    this.spContinue.visible = false;
    this.once('destroyed', () => this.stopListening());
  }

  init(rows: readonly StoryLine[] | null, view: Box | null = null, complete: (() => void) | null = null): void {
    PlatformManager.getInstance().getSdk().hideBanner();
    if (!rows) {
      this.complete?.();
      return;
    }
    this.storyCfg = rows;
    this.parentView = view ?? stage.root;
    this.complete = complete;
    this.curPlayIndex = 0;
    fetchSpeakers(rows);
    this.tell();
  }

  private tell(): void {
    this.stopListening();
    clock.cancel(this, this.write);
    const line = this.storyCfg[this.curPlayIndex];
    if (!line) {
      this.complete?.();
      return;
    }
    placeSpeaker(this, line);
    this.ani1.stop();
    this.spContinue.visible = false;
    this.txtContent.text = '';
    this.contentIndex = 0;
    this.contentPlaySpeed = CALM_MS;
    this.stopListening = stage.onPress((pointer) => {
      if (!this.isInView(pointer)) return;
      this.contentPlaySpeed = HURRIED_MS;
      this.letterDue = clock.now + HURRIED_MS;
      clock.after(HURRIED_MS, this.write, this);
    });
    this.letterDue = clock.now + CALM_MS;
    if (line.text) clock.after(CALM_MS, this.write, this);
    else this.waitForTap();
  }

  /** In a hurry several letters fall into one frame. */
  private readonly write = (): void => {
    const { text } = this.storyCfg[this.curPlayIndex]!;
    for (; this.letterDue <= clock.now; this.letterDue += this.contentPlaySpeed) {
      if (this.contentIndex >= text.length) {
        this.waitForTap();
        return;
      }
      this.contentIndex = endOfLetter(text, this.contentIndex);
      this.txtContent.begin(text, this.contentIndex);
    }
    clock.after(this.letterDue - clock.now, this.write, this);
  };

  private waitForTap(): void {
    this.spContinue.visible = true;
    this.ani1.play();
    this.stopListening();
    // The finger that hurried the line on may come up only now. It has not asked for the next one.
    let isPressed = false;
    const stopPress = stage.onPress((pointer) => {
      isPressed = this.isInView(pointer);
    });
    const stopTap = stage.onTap(() => {
      if (!isPressed) return;
      this.curPlayIndex++;
      this.tell();
    });
    this.stopListening = () => {
      stopPress();
      stopTap();
    };
  }

  /** A dialog over the story keeps its taps to itself. */
  private isInView({ target }: FederatedPointerEvent): boolean {
    if (this.parentView === stage.root) return true;
    for (let node = target as Container | null; node; node = node.parent) if (node === this.parentView) return true;
    return false;
  }
}
