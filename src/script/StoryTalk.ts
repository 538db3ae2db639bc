import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { isWithin } from '#app/guide/reach';
import { type Box, type Cancel, clock, stage } from '#engine';
import { fetchSpeakers, placeSpeaker, type StoryLine } from '#game/uicustom/storyPlaces';
import { StoryTalkUI } from '#ui/skin/story/StoryTalkUI';

/** The tap that opened the story is not yet one on the dialogue. */
const DEAF_MS = 1000;

/** Tells a whole story, line by line. A tap shows a line that is still being written, or the next one. */
export class StoryTalk extends StoryTalkUI.Base {
  private talks: readonly StoryLine[] = [];
  private step = 0;
  private ground?: Box;
  private isTalkIng = false;
  private stopListening: Cancel = () => {};
  private readonly hearers = new Set<() => void>();

  constructor() {
    super();
    this.spContinue.visible = false;
    this.txtContent.listen('end', () => {
      this.spContinue.visible = true;
      this.ani1.play();
    });
    this.once('destroyed', () => this.stopListening());
  }

  /** Taps count on the speech and on `ground`: a dialog over the story, and the camera, keep theirs to themselves. */
  start(storyId: number, ground: Box): void {
    this.ground = ground;
    this.talks = ConfigManager.getInstance().getDataByType(ConfigTable.STORY_TYPE, 'story_id', storyId, false) ?? [];
    this.step = 0;
    fetchSpeakers(this.talks);
    this.stopListening();
    this.isTalkIng = true;
    clock.after(DEAF_MS, this.arm, this);
    this.tell();
  }

  getIsTalking(): boolean {
    return this.isTalkIng;
  }

  /** Hears that the last line has been read. A story without lines ends at once. */
  onEnd(fn: () => void): Cancel {
    this.hearers.add(fn);
    return () => this.hearers.delete(fn);
  }

  private readonly arm = (): void => {
    this.stopListening = stage.onTap(({ target }) => {
      if (target === this.ground || isWithin(target as Box, this)) this.goOn();
    });
  };

  private goOn(): void {
    if (!this.txtContent.getIsComplete()) {
      this.txtContent.compEffect();
      return;
    }
    this.step++;
    this.tell();
  }

  private tell(): void {
    const line = this.talks[this.step];
    if (!line) {
      // Whoever started the story may not listen yet.
      clock.nextFrame(this.end, this);
      return;
    }
    placeSpeaker(this, line);
    this.ani1.stop();
    this.spContinue.visible = false;
    this.txtContent.showEffect(line.text);
  }

  private readonly end = (): void => {
    if (!this.isTalkIng) return;
    this.isTalkIng = false;
    clock.cancel(this, this.arm);
    this.stopListening();
    for (const fn of [...this.hearers]) fn();
  };
}
