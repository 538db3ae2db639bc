import { GameUtil } from '#app/common/GameUtil';
import { ResourcePath } from '#app/resource/ResourcePath';
import { clock } from '#engine';
import { ItemCourseInfoUI } from '#ui/skin/specialty/ItemCourseInfoUI';
import { SpecialtyController } from '../SpecialtyController';
import type { Gain } from '../talentRules';

const COUNT_MS = 2000;

/** What the training has brought to one talent, counted up. */
export class ItemCourseInfo extends ItemCourseInfoUI.Base {
  constructor() {
    super();
    this.dic1.text = GameUtil.getDictionaryByKey(42);
  }

  init(gain: Gain): void {
    const talent = this.talents.getSpeCfgById(gain.sid);
    this.imgIcon.skin = ResourcePath.getImgUrl(talent?.icon ?? '', 'geniusIcon') ?? '';
    this.imgName.text = talent?.name ?? '';
    this.spUpgrade.visible = false;
    const count = { exp: gain.oldExp };
    const show = () => this.showExperience(gain, Math.floor(count.exp));
    show();
    clock.cancel(this);
    void clock.tween(count, { exp: gain.newExp }, { ms: COUNT_MS, onUpdate: show, owner: this });
  }

  private showExperience({ sid, oldExp }: Gain, exp: number): void {
    const level = this.talents.getGetSpeLvInfoById(sid, exp);
    const isHigher = (level?.lv ?? 0) > (this.talents.getGetSpeLvInfoById(sid, oldExp)?.lv ?? 0);
    this.labAddNum.text = `+${exp - oldExp}`;
    this.bar.update(level);
    this.steps.level = level?.lv ?? 0;
    this.fontLv.text = `Lv.${this.steps.level}`;
    if (!isHigher || this.spUpgrade.visible) return;
    this.spUpgrade.visible = true;
    this.ani1.play();
  }

  private get talents() {
    return SpecialtyController.getInstance().getModel();
  }
}
