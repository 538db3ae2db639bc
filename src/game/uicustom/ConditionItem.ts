import { GameUtil } from '#app/common/GameUtil';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { ConditionKind } from '#protocol/enums/ConditionKind';
import { ItemType } from '#protocol/enums/ItemType';
import { colours, tones } from '#ui/kit';
import { ConditionUI } from '#ui/skin/common/ConditionUI';

const SIZE = 28;
const LEADING = 10;
/** Longer lines are written smaller. */
const WIDTH = 420;
const UNMET = '#ff0000';

/** A line of what must be so before something opens. Take them from the pool `PoolSign.Condition`. */
export class ConditionItem extends ConditionUI.Base {
  /** `value` is a text, a number, or for `Build` the id of a `decorate_type` row. */
  init(kind: ConditionKind, value: number | string, warn = false): void {
    this.imgIcon.skin = kind === ConditionKind.Star ? 'decoration/xx_icon_15.png' : 'decoration/xx_icon_14.png';
    const html = textOf(kind, value);
    if (html === undefined) return;
    const color = warn ? tones.coral.text : colours.ink;
    const style = { size: SIZE, color, valign: 'bottom', leading: LEADING } as const;
    // The texts are broken for a narrower dialog.
    this.htmlContent.init(html.replaceAll('<br/>', ''), style);
    if (this.htmlContent.contentWidth > WIDTH) this.htmlContent.init(html, style);
    const { contentWidth, contentHeight } = this.htmlContent;
    this.htmlContent.scale.set(Math.min(1, WIDTH / contentWidth));
    this.height = contentHeight * this.htmlContent.scaleY + LEADING + this.htmlContent.y;
  }

  /** Goes back to the pool. */
  override destroy(): void {
    this.y = 0;
    this.removeFromParent();
    ObjectPool.give(PoolSign.Condition, this);
  }
}

function textOf(kind: ConditionKind, value: number | string): string | undefined {
  const texts = StringUtil.getInstance();
  switch (kind) {
    case ConditionKind.Flower: {
      const flower = `&nbsp;&nbsp;${texts.imgHtml('home/zjm_icon_07.png', 30)}&nbsp;`;
      const name = texts.colorHtml(UNMET, GameUtil.getItemCHN(ItemType.FLOWER));
      return texts.getStringFormatByKey(TextId.unlockedByOwning, name, flower, texts.colorHtml(UNMET, `x${value}`));
    }
    case ConditionKind.Build:
      return buildText(Number(value));
    case ConditionKind.Used:
      return texts.getStringFormatByKey(TextId.usesLeft, texts.getRedHtml(value));
    default:
      return String(value);
  }
}

/** Green once the player's build has the level, red before. */
function buildText(rowId: number): string | undefined {
  const row = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.DECORATE_TYPE, rowId);
  if (!row) return undefined;
  const build = DecorationController.getInstance().getModel().getBuildInfoByBuildId(row.build_id);
  const texts = StringUtil.getInstance();
  const name = `<b>${row.name}</b>`;
  const isMet = build !== null && build.lv >= row.lv;
  return texts.getStringFormatByKey(TextId.needsItem, isMet ? texts.getGreenHtml(name) : texts.colorHtml(UNMET, name));
}
