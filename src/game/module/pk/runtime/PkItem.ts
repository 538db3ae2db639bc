import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { showChildName } from '#game/uicustom/showChildName';
import { PlatformManager } from '#platform/PlatformManager';
import { DAYS_PER_YEAR } from '#protocol/constants';
import { PkType } from '#protocol/enums/PkType';
import { PkItemUI } from '#ui/skin/pk/PkItemUI';
import { PkController } from '../PkController';
import type { PkPlayerInfo } from '../PkPlayerInfo';
import { payForPk, showPkPrice } from './pkPrice';

const PARENTS = ['npc/ba_normal.jpg', 'npc/mom_normal.jpg'];
const NEAR = 2;
/** Where the button to challenge stands alone, and above the one that makes friends. */
const MIDDLE = 39;
const RAISED = 8;

/** A child of others, who is waiting to be compared. */
export class PkItem extends PkItemUI.Base {
  private opponent: PkPlayerInfo | null = null;

  constructor() {
    super();
    this.imgHead.onTap(() => UIManager.getInstance().open(ScreenId.ImageDetail, null, this.imgHead.skin, NEAR));
    this.btnBattle.onTap(() =>
      payForPk(TextId.challengeThisChild, () => PkController.getInstance().reqBeginPK(this.opponent)),
    );
    this.btnAddFriend.onTap(() => this.makeFriends());
    listenWhileThere(this, () => this.showButton(), EventName.RefreshPkTimes);
  }

  private get pk() {
    return PkController.getInstance().getModel();
  }

  init(opponent: PkPlayerInfo, isPointedAt = false): void {
    const { exp = 0, face, flower = 0, account } = opponent;
    this.opponent = opponent;
    showChildName(this.child, opponent);
    const age = [Math.floor(exp / DAYS_PER_YEAR), exp % DAYS_PER_YEAR] as const;
    this.labAge.text = StringUtil.getInstance().getStringFormatByKey(TextId.yearsAndDays, ...age);
    this.fontFlower.value = flower;
    this.imgHead.skin = face || GameUtil.getRandomElementFromArr(PARENTS);
    const canBeFriends = Boolean(account) && PlatformManager.getInstance().getSdk().canAddFriend;
    this.btnAddFriend.visible = canBeFriends;
    this.btnBattle.y = canBeFriends ? RAISED : MIDDLE;
    this.showButton();
    if (isPointedAt && !GuideDirector.getInstance().isRunning) GameUtil.addFingerGuide(this.btnBattle, this.btnBattle);
  }

  private showButton(): void {
    showPkPrice(this.btnBattle, GameUtil.getDictionaryByKey(TextId.challenge), 'mint');
    this.btnBattle.redTips.visible = this.pk.getPkType() === PkType.FreePk;
  }

  private makeFriends(): void {
    const open = () => UIManager.getInstance().open(ScreenId.AddFriend, null, this.opponent?.account);
    PlatformManager.getInstance().getSdk().addFriendAuthorize(open);
  }
}
