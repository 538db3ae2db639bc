import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { ToneName } from '#art/kit/tones';
import { clock, ease, stage } from '#engine';
import { NpcMapFunc } from '#protocol/enums/NpcMapFunc';
import { lettersOn } from '#ui/kit';
import { NpcMapIconUI } from '#ui/skin/npc/NpcMapIconUI';

interface Way {
  word: string;
  icon: string;
  tone: ToneName;
  screen: ScreenId;
}

const waysOut = (): Readonly<Record<NpcMapFunc, Way>> => ({
  [NpcMapFunc.FAVOR]: { word: tr('好感事件'), icon: 'icon_event_01.png', tone: 'rose', screen: ScreenId.NpcFavor },
  [NpcMapFunc.Gift]: { word: tr('羁绊礼物'), icon: 'icon_fuc_03.png', tone: 'violet', screen: ScreenId.NpcReward },
  [NpcMapFunc.Lost]: { word: tr('遗失物品'), icon: 'icon_fuc_02.png', tone: 'mint', screen: ScreenId.NpcLost },
  [NpcMapFunc.rank]: { word: tr('送花榜'), icon: 'icon_event_04.png', tone: 'coral', screen: ScreenId.NpcRank },
});

/** A way from the town to albums and lists. */
export class NpcMapIcon extends NpcMapIconUI.Base {
  setItemType(type: NpcMapFunc): void {
    const { word, icon, tone, screen } = waysOut()[type];
    const { btnGroup } = this;
    const { color = '', outline } = lettersOn(tone, btnGroup.imgWord.size);
    btnGroup.tone = tone;
    btnGroup.imgIcon.skin = `NpcAssets/${icon}`;
    Object.assign(btnGroup.imgWord, { text: word, color, outline });
    btnGroup.onTap(() => UIManager.getInstance().open(screen));
  }

  /** Something found flies here from the middle of the screen. */
  async flyIn(): Promise<void> {
    const { imgLost } = this;
    const { x, y } = imgLost;
    const centre = this.toLocal({ x: stage.width / 2, y: stage.height / 2 }, stage.root);
    imgLost.place({ x: centre.x, y: centre.y, visible: true });
    await clock.tween(imgLost, { x, y }, { ms: 500, delay: 400, ease: ease.circOut });
    if (!this.destroyed) imgLost.visible = false;
  }
}
