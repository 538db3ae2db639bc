import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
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
    this.dic1.text = GameUtil.getDictionaryByKey(TextId.experience);
  }

  init(gain: Gain): void {
    const talent = this.talents.getSpeCfgById(gain.sid);
    this.imgIcon.skin = ResourcePath.getImgUrl(talent?.icon ?? '', 'geniusIcon') ?? '';
    this.imgName.text = talent?.name ?? '';
    this.spUpgrade.visible = false;
    this.steps.level = this.levelAt(gain, gain.oldExp);
    const count = { exp: gain.oldExp };
    const show = () => this.showExperience(gain, Math.floor(count.exp));
    show();
    clock.cancel(this);
    void clock.tween(count, { exp: gain.newExp }, { ms: COUNT_MS, onUpdate: show, owner: this });
  }

  private showExperience(gain: Gain, exp: number): void {
    const level = this.levelAt(gain, exp);
    this.labAddNum.text = `+${exp - gain.oldExp}`;
    this.bar.update(this.talents.getGetSpeLvInfoById(gain.sid, exp));
    this.fontLv.text = `Lv.${level}`;
    if (level === this.steps.level) return;
    this.steps.hopTo(level);
    // Talents that rise together sing once.
    AudioManager.getInstance().clearSound(SoundName.TALENT_UP);
    AudioManager.getInstance().playSound(SoundName.TALENT_UP);
    this.spUpgrade.visible = true;
    if (!this.ani1.isPlaying) this.ani1.play();
  }

  private levelAt({ sid }: Gain, exp: number): number {
    return this.talents.getGetSpeLvInfoById(sid, exp)?.lv ?? 0;
  }

  private get talents() {
    return SpecialtyController.getInstance().getModel();
  }
}
