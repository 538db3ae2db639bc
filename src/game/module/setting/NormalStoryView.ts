import { GameUtil } from '#app/common/GameUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { NormalStoryUI } from '#ui/skin/setting/NormalStoryUI';

/** Who speaks. */
export enum NormalStoryType {
  Teacher = 1,
}

const stories = { [NormalStoryType.Teacher]: { text: 631, portrait: 'npc/npc_jiajiao.jpg' } } as const;

/** Milliseconds a letter, and for players who are in a hurry. */
const PLAY_SPEED = 100;
const HURRIED_SPEED = 5;

/** Letters that are typed one by one; everything else comes with the next of them. */
const TYPED = /[\u4E00-\u9FA5\uF900-\uFA2D，。！、”“《》（）【】：；？.]/;

/** Types a short speech. The first tap after its end lets the next one close it. */
export class NormalStoryView extends BaseView<typeof NormalStoryUI> {
  private callback?: (() => void) | null;
  private content = '';
  private contentIndex = 0;
  private contentPlaySpeed = PLAY_SPEED;
  private stopHurry = () => {};

  constructor(layer: UILayer) {
    super(layer, NormalStoryUI);
  }

  override open(type: NormalStoryType, callback?: (() => void) | null): void {
    const { imgHead, imgNext } = this.ui.BOTTOM_CENTER.boxStory;
    this.callback = callback;
    const story = stories[type];
    this.content = story ? GameUtil.getDictionaryByKey(story.text) : '';
    if (story) imgHead.skin = story.portrait;
    this.contentIndex = 0;
    this.contentPlaySpeed = PLAY_SPEED;
    imgNext.visible = false;
    this.stopHurry = this.ui.onPress(() => {
      this.contentPlaySpeed = HURRIED_SPEED;
      this.stopHurry();
    });
    this.type();
  }

  override close(): void {
    const { callback } = this;
    this.callback = undefined;
    callback?.();
  }

  private readonly type = (): void => {
    do this.contentIndex++;
    while (this.contentIndex < this.content.length && !TYPED.test(this.content[this.contentIndex]!));
    if (this.contentIndex >= this.content.length) {
      this.finish();
      return;
    }
    this.ui.BOTTOM_CENTER.boxStory.htmlContent.html = this.content.slice(0, this.contentIndex);
    clock.after(this.contentPlaySpeed, this.type, this);
  };

  private finish(): void {
    const { htmlContent, imgNext } = this.ui.BOTTOM_CENTER.boxStory;
    htmlContent.html = this.content;
    imgNext.visible = true;
    this.stopHurry();
    const stopWaiting = this.ui.onPress(() => {
      stopWaiting();
      // The tap that begins here is over for the mask: only the next one closes.
      this.whileOpen(this.ui.bgMask.onTap(() => UIManager.getInstance().close(ScreenId.NormalStory)));
    });
  }
}
