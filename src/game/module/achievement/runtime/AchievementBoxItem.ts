import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { baseOf } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { TaskState } from '#protocol/enums/TaskState';
import { AchievementBoxItemUI } from '#ui/skin/achievement/AchievementBoxItemUI';
import { AchievementController } from '../AchievementController';
import type { AchievementInfo } from '../AchievementModel';
import { studyGoal } from '../achievementRules';
import { showClaim } from './claimLook';

/** Colours of the attributes, in the order of `AttrType`. */
const TONES = ['rose', 'sky', 'honey', 'violet', 'leaf'] as const;

/** A level or a number of studies to reach. */
export class AchievementBoxItem extends baseOf(() => AchievementBoxItemUI) {
  private info?: AchievementInfo;

  constructor() {
    super();
    this.btnGet.onTap(() => this.onBtnGet());
  }

  show(info: AchievementInfo): void {
    this.info = info;
    const row = AchievementController.getInstance().getModel().getAchievementCfgById(info.achievment_id);
    if (!row) return;
    const target = row.lv || studyGoal(row).times;
    this.txtName.text = row.name;
    this.txtContent.text = StringUtil.getInstance().getStringFormat(row.desc, target);
    this.window.pastel = TONES[row.train - 1];
    this.imgType.skin = AttrDisplayTable[row.train - 1]?.icon ?? '';
    this.imgNum.text = `+${row.train_reward}`;
    const level = HomeController.getInstance().getModel().getCurAttrInfo(row.train)?.lv ?? 0;
    const reached = info.state === TaskState.Received ? target : Math.min(target, row.lv ? level : info.num);
    this.imgValue.value = reached / target;
    this.imgValue.text = `${reached}/${target}`;
    showClaim(this, info.state);
  }

  private onBtnGet(): void {
    if (!this.info) return;
    if (this.info.state === TaskState.Available)
      AchievementController.getInstance().reqGetAchievment(this.info.achievment_id);
    else GameUtil.flyTipsByKey(TextId.achievementNotReached);
  }
}
