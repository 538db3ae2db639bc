import { GameUtil } from '#app/common/GameUtil';
import { RandomUtil } from '#app/common/RandomUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Tables } from '#content/table';
import { ROOM_SCALE, type Thing } from '#game/figure/LivingFigure';
import type { AttrType } from '#protocol/enums/AttrType';
import { FlyAttrLabel } from './FlyAttrLabel';
import { RoomFigure } from './RoomFigure';
import { readPoint } from './roomRules';
import { SpecialtyLightFloat } from './SpecialtyLightFloat';

type Motion = Tables['motion_type'];

const CLOSE_UP_SCALE = 1.4;
const GAIN_ICON_SIZE = 30;
const ENERGY_ICON = 'home/jlz_icon_00.png';

/** The child in a room. */
export class RoleEntity extends RoomFigure {
  private roleData: Motion | undefined;
  private readonly light: SpecialtyLightFloat | undefined;

  /** In their own home the light over his head leads to the child's talents. */
  constructor({ hasLight = true } = {}) {
    super(ROOM_SCALE);
    if (!hasLight) return;
    this.light = new SpecialtyLightFloat();
    this.figure.addChild(this.light);
  }

  /** Shows him in a motion and an outfit. Resolves false when something newer came, or when a picture is missing. */
  async createRole(motion: Motion, outfit = 0, pastimes: readonly Motion[] = []): Promise<boolean> {
    if (!(await this.perform(motion, outfit, pastimes, thingOf(motion)))) return false;
    this.roleData = motion;
    this.light?.follow(motion);
    this.figure.scale.set(isCloseUp(motion) ? CLOSE_UP_SCALE : 1);
    if (isCloseUp(motion)) this.standBeforeTheScreen(readPoint(motion.s_coordinate).y);
    else EventCenter.event(EventName.LoadEntityComplete, [this.figure.x, this.figure.y]);
    return true;
  }

  /** His middle is that of the screen. */
  private standBeforeTheScreen(top: number): void {
    const { uiScreenWidth, uiScreenHeight } = ScreenAdapter.ins;
    this.figure.position.set(uiScreenWidth / 2, uiScreenHeight / 2 - (top / 2) * CLOSE_UP_SCALE);
  }

  addAttr(type: AttrType, amount: number): void {
    this.showGain(GameUtil.getAttrSkinByType(type), amount);
  }

  addEnergy(amount: number): void {
    this.showGain(ENERGY_ICON, amount);
  }

  private showGain(icon: string, amount: number): void {
    if (!this.roleData) return;
    const { x, y } = readPoint(this.roleData.s_coordinate);
    // Shares of points and percents of a talent leave long tails of digits.
    const html = `${StringUtil.getInstance().imgHtml(icon, GAIN_ICON_SIZE)}&nbsp;+${Number(amount.toFixed(2))}`;
    void FlyAttrLabel.rise(this.figure, x + RandomUtil.getRandomNum(-70, 30), y, html);
  }
}

function thingOf({ stage_id, thing, held }: Motion): Thing | undefined {
  return held ? { picture: `stage${stage_id}/learning/${thing}`, held } : undefined;
}

/** Seen from near, before the whole screen, instead of in the room. */
const isCloseUp = (motion: Motion): boolean => motion.motion_type === 0;
