/*
 * Lets a speaker say a text through speak and runs the caller's callback when the screen closes.
 * open picks text and portrait by type; the mask gets its closing tap from letGo, which speak
 * calls.
 */
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { speak } from '#game/uicustom/speak';
import { NormalStoryUI } from '#ui/skin/setting/NormalStoryUI';
import { NormalStoryType } from './NormalStoryType';

const stories: Partial<Record<NormalStoryType, { text: TextId; portrait: string }>> = {
  [NormalStoryType.Teacher]: { text: TextId.teachersThankYou, portrait: 'npc/npc_jiajiao.jpg' },
};

/** Somebody says a few words. The first tap after their end lets the next one close the screen. */
export class NormalStoryView extends BaseView<typeof NormalStoryUI> {
  private callback?: (() => void) | null;

  constructor(layer: UILayer) {
    super(layer, NormalStoryUI);
  }

  override open(type: NormalStoryType, callback?: (() => void) | null): void {
    const { boxStory } = this.ui.BOTTOM_CENTER;
    const story = stories[type];
    this.callback = callback;
    // A type without an entry in stories leaves the portrait as it was.
    if (story) boxStory.imgHead.skin = story.portrait;
    const words = story ? GameUtil.getDictionaryByKey(story.text) : '';
    this.whileOpen(speak(boxStory, words, () => this.letGo()));
  }

  override close(): void {
    const { callback } = this;
    // Cleared before the call, so the callback runs once, and one that opens this screen again
    // does not lose the callback it passes.
    this.callback = undefined;
    callback?.();
  }

  private letGo(): void {
    this.closeBy(this.ui.bgMask);
  }
}
