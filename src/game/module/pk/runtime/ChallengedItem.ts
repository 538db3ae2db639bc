import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { AlertMode } from '#app/dialog/AlertMode';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { deafen } from '#app/screen/deafen';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { ChallengeRecord } from '#protocol/routes/cardHandler';
import { ownPlayer } from '#session/ownPlayer';
import { ChallengedItemUI } from '#ui/skin/pk/ChallengedItemUI';
import { PkController } from '../PkController';
import { PkPlayerInfo } from '../PkPlayerInfo';
import { payForPk, showPkPrice } from './pkPrice';

const DEFAULT_FACE = 'npc/mom_normal.jpg';
const NEAR = 2;

/** Somebody who came to compare while one was away. */
export class ChallengedItem extends ChallengedItemUI.Base {
  private record: ChallengeRecord | null = null;

  constructor() {
    super();
    this.imgHead.onTap(() => UIManager.getInstance().open(ScreenId.ImageDetail, null, this.imgHead.skin, NEAR));
    this.btn.onTap(() => this.answer());
    this.btnDelete.onTap(() => this.putAway());
  }

  private get controller() {
    return PkController.getInstance();
  }

  init(record: ChallengeRecord): void {
    const isDefended = record.flag === 0;
    // When a reward is claimed the next row moves up, and the second tap of a double one would begin its match.
    if (!isDefended && record !== this.record) deafen(this);
    this.record = record;
    this.labName.text = StringUtil.getInstance().getNewName(record.bname);
    this.imgHead.skin = record.bface || DEFAULT_FACE;
    this.imgResult.skin = isDefended ? 'pk/yh_icon_02.png' : 'pk/yh_icon_03.png';
    this.labResult.text = isDefended ? tr('这次你家赢了') : tr('这次他家赢了');
    this.btnDelete.visible = !isDefended;
    if (!isDefended) {
      showPkPrice(this.btn, tr('反击'), 'coral');
      return;
    }
    this.btn.tone = 'mint';
    this.btn.pays = undefined;
    this.btn.text = tr('领取');
  }

  private answer(): void {
    const { record } = this;
    if (record?.flag === 0) this.claim(record);
    else if (record) this.strikeBack(record);
  }

  private claim(record: ChallengeRecord): void {
    const claimed = ownPlayer().getBattleReward();
    if (claimed >= this.controller.getModel().getChallengeRewardMaxTime())
      GameUtil.flyTipsByKey(TextId.battleRewardsAreOverToday);
    else this.controller.delBattle(record);
  }

  private strikeBack(record: ChallengeRecord): void {
    const { bid: id, bname: name, bface: face } = record;
    payForPk(TextId.fightBack, () => this.controller.reqBeginPK(new PkPlayerInfo({ id, name, face }), record));
  }

  private putAway(): void {
    const { record } = this;
    if (record?.flag === 1)
      GameUtil.showAlertByKey(AlertMode.CANCEL, TextId.deleteBattleRecord, () => this.controller.delBattle(record));
  }
}
