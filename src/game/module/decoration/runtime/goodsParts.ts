import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import type { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { Timeline } from '#engine';
import { attributeTones } from '#game/module/home/runtime/attributeTones';
import { type ConditionLine, listConditions } from '#game/uicustom/conditionList';
import { inTwoLines } from '#game/uicustom/inTwoLines';
import { PlatformManager } from '#platform/PlatformManager';
import type { AttrType } from '#protocol/enums/AttrType';
import { ownPlayer } from '#session/ownPlayer';
import type { GoodsDialog } from '#ui/skin/decoration/goodsDialog';
import { DecorationController } from '../DecorationController';

/** Free room below the well, the button and the line under it. */
const BUTTON_GAP = 28;
const SHORTFALL_ROOM = 26;
const FOOT = 46;

/** Picture of something of the child's stage. */
export function smallIcon(icon: string): string {
  return `smallIcon/smallIcon_${ownPlayer().getStage()}/${icon}`;
}

/** The upper half of the dialog: what it is about. */
export function showThing(ui: GoodsDialog, name: string, description: string, icon: string, type: AttrType): void {
  const { txtName, imgIcon, txtDesc } = partsOf(ui);
  txtName.text = name;
  txtDesc.text = inTwoLines(description);
  imgIcon.skin = smallIcon(icon);
  const tone = attributeTones[type];
  imgIcon.pastel = tone === 'milk' ? 'sand' : tone;
}

/** Lists what the thing gives and asks for. */
export function showConditions(ui: GoodsDialog, lines: readonly ConditionLine[]): void {
  listConditions(partsOf(ui).boxCondition, lines);
  layFoot(ui);
}

/** Says under the button what is missing; without a text the line goes. */
export function showShortfall(ui: GoodsDialog, text = ''): void {
  const { txtNotEnough } = partsOf(ui);
  txtNotEnough.visible = text !== '';
  txtNotEnough.text = text;
  layFoot(ui);
}

/** Shows the price anew as long as the thing is on offer. What fades out after a purchase asks for no second one. */
export function whileOffered(dialog: ScreenId, showPrice: () => void): () => void {
  return () => {
    if (UIManager.getInstance().isShow(dialog)) showPrice();
  };
}

/** Puts the button below the list and ends the paper below that. */
function layFoot(ui: GoodsDialog): void {
  const { boxCondition, btnBuy, btnAd, txtNotEnough, spFinger } = partsOf(ui);
  const panel = ui.MIDDLE_CENTER.boxPanel.panel;
  const listEnd = boxCondition.y + boxCondition.height;
  const middle = listEnd + BUTTON_GAP + btnBuy.height / 2;
  btnBuy.y = btnAd.y = middle;
  spFinger.y = middle + 12;
  const buttonEnd = btnBuy.visible || btnAd.visible ? middle + btnBuy.height / 2 : listEnd;
  txtNotEnough.y = buttonEnd + 25;
  panel.resize(panel.width, buttonEnd + FOOT + (txtNotEnough.visible ? SHORTFALL_ROOM : 0));
}

const GROWTH = [
  [0, 1],
  [12, 1],
  [22, 1.05],
  [32, 0.95],
  [42, 1],
] as const;

/** Draws the eye to the button until somebody touches the screen. */
export function pointAtButton(ui: GoodsDialog): void {
  const { btnBuy, spFinger } = partsOf(ui);
  const tracks = { [btnBuy.label]: { scaleX: GROWTH, scaleY: GROWTH } };
  const pulse = new Timeline(ui, { fps: 20, loop: true, auto: true, tracks });
  spFinger.visible = btnBuy.visible && PlatformManager.getInstance().getSdk().fingerAllow;
  const undo = ui.onPress(() => {
    undo();
    pulse.stop(0);
    spFinger.visible = false;
  });
}

/** The lines of a table's text, with the points and their attribute in its colour. */
export function explain(texts: string, points: number, type: AttrType): string[] {
  const colour = DecorationController.getInstance().getAttrColor(type);
  const inColour = (value: string | number) => StringUtil.getInstance().colorHtml(colour, `<b>${value}</b>`);
  return texts
    .split('|')
    .map((text, index) =>
      index === 0
        ? StringUtil.getInstance().getStringFormat(text, inColour(points), inColour(GameUtil.getAttrCHN(type)))
        : text,
    )
    .filter(Boolean);
}

export function partsOf(ui: GoodsDialog) {
  return ui.MIDDLE_CENTER.boxPanel.panel;
}
