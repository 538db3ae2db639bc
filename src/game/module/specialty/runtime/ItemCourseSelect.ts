import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ResourcePath } from '#app/resource/ResourcePath';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { ItemCourseSelectUI } from '#ui/skin/specialty/ItemCourseSelectUI';
import { SpecialtyController } from '../SpecialtyController';
import { isTalentGuideRunning } from './isTalentGuideRunning';

type Talent = Tables['specialty_type'];

/** A talent to choose: what it does now and at the next level, or from when on it can be learned. */
export class ItemCourseSelect extends ItemCourseSelectUI.Base {
  private talent?: Talent;

  constructor() {
    super();
    this.onTap(() => this.choose());
  }

  init(talent: Talent): void {
    this.talent = talent;
    const isUnlocked = this.talents.getSpeIsUnlockById(talent.id);
    this.box.visible = isUnlocked;
    this.soLock.visible = !isUnlocked;
    this.imgLimit.visible = isUnlocked && this.isAtLimit(talent);
    this.imgLimit.dic1.text = GameUtil.getDictionaryByKey(
      this.isMastered(talent) ? TextId.talentIsAtMaximum : TextId.talentIsAtStageLimit,
    );
    if (isUnlocked) this.showTalent(talent);
    else this.showLock(talent);
  }

  private get talents() {
    return SpecialtyController.getInstance().getModel();
  }

  private experienceIn({ id }: Talent): number {
    return this.talents.getSpeDataById(id)?.exp ?? 0;
  }

  private isAtLimit(talent: Talent): boolean {
    return this.experienceIn(talent) >= this.talents.getSpeCurStageMaxExp(talent.id);
  }

  /** No later stage has a higher level. */
  private isMastered(talent: Talent): boolean {
    return this.talents.getGetSpeLvInfoById(talent.id, this.experienceIn(talent))?.isMaxLv ?? false;
  }

  private showTalent(talent: Talent): void {
    const { imgIcon, imgName, fontLv, steps, bar, tips1, tips2, tips3, labReward, labTime } = this.box;
    const level = this.talents.getCurLevelCfg(talent.id);
    const next = this.talents.getspeTrainCfg(talent.id, (level?.lv ?? 0) + 1);
    imgIcon.skin = ResourcePath.getImgUrl(talent.icon, 'geniusIcon') ?? '';
    imgName.text = talent.name;
    steps.level = level?.lv ?? 0;
    fontLv.text = `Lv.${steps.level}`;
    bar.init(talent.id);
    const texts = StringUtil.getInstance();
    const effect = (key: TextId, strength: number) =>
      texts.getStringFormatByKey(key, texts.getStringFormat(talent.effect_desc, texts.getRedHtml(strength)));
    tips1.html = effect(TextId.effectNow, level?.train_data ?? 0);
    tips2.html = next
      ? effect(TextId.effectAtNextLevel, next.train_data)
      : GameUtil.getDictionaryByKey(TextId.noHigherEffect);
    tips3.html = texts.getStringFormatByKey(TextId.affectsCareer, texts.getRedHtml(talent.job_desc));
    labReward.text = texts.getStringFormatByKey(TextId.experienceReward, level?.train_exp ?? 0);
    labTime.text = TimeFormatter.getInstance().getFormatBySecond(level?.train_time ?? 0, 5);
  }

  private showLock({ name, stage_id }: Talent): void {
    const stage = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.ROOM_TYPE, stage_id);
    this.soLock.labName.text = name;
    this.soLock.labState.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.talentUnlocksAtStage,
      stage?.stage_name ?? '',
    );
  }

  private choose(): void {
    const { talent } = this;
    if (!talent || !this.talents.getSpeIsUnlockById(talent.id)) return;
    if (this.isMastered(talent)) {
      GameUtil.flyTipsByKey(TextId.talentIsAtMaximum);
      return;
    }
    if (this.isAtLimit(talent)) return;
    UIManager.getInstance().open(ScreenId.SpecialtySelectFriend, null, talent);
    if (isTalentGuideRunning()) EventCenter.event(EventName.CONTINUE_GUIDE);
  }
}
