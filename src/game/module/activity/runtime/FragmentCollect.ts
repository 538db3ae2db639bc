import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { paintButton } from '#game/module/mall/runtime/paintButton';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import { ownPlayer } from '#session/ownPlayer';
import { FragmentCollectUI } from '#ui/skin/activity/FragmentCollectUI';
import { ActivityController, photoNumber } from '../ActivityController';
import type { PuzzleFragment } from '../ActivityModel';
import { FILMS_A_DAY } from '../activityRules';

const CAPTION = { plain: 80, besideMark: 92 };

/** A piece to put into the photo, to give away or to ask for. */
export class FragmentCollect extends FragmentCollectUI.Base {
  private pid = 0;
  private data?: PuzzleFragment;

  constructor() {
    super();
    this.imgFragment.onTap(() => this.onClickFragment());
    this.imgMask.onTap(() => this.onClickFragment());
    this.btnUse.onTap(() => this.onBtnUse());
    this.btnSendGet.onTap(() => this.onBtnSendGet());
    listenWhileThere(this, () => this.showWay(), EventName.UPDATE_ADV_JUMP, EventName.UpdateToday);
  }

  private get sdk() {
    return PlatformManager.getInstance().getSdk();
  }

  private get num(): number {
    return this.data?.num ?? 0;
  }

  getPos(): number {
    return this.data?.puzzPos ?? 0;
  }

  init(pid: number, piece: PuzzleFragment, picture: string): void {
    this.pid = pid;
    this.data = piece;
    this.showUse(false);
    this.imgFragment.skin = picture;
    this.imgFragment.gray = piece.num === 0;
    this.imgFragment.alpha = piece.num === 0 ? 0.5 : 1;
    this.placed.visible = piece.isPin;
    this.fontNum.value = piece.num;
    this.fontPos.text = String(piece.puzzPos);
    this.showWay();
  }

  /** Friends give and take; where there are none, an advertisement helps. */
  private showWay(): void {
    const { imgAd, labWay } = this.btnSendGet;
    const { haveInvite } = this.sdk;
    imgAd.visible = !haveInvite;
    imgAd.skin = GameUtil.getAdUrlByPlatform();
    labWay.x = haveInvite ? CAPTION.plain : CAPTION.besideMark;
    labWay.text = GameUtil.getDictionaryByKey(
      !haveInvite ? TextId.getItFree : this.num > 0 ? TextId.giveToFriend : TextId.askFriend,
    );
    const film = this.isFilmLeft ? 'violet' : 'grey';
    paintButton(this.btnSendGet, !haveInvite ? film : this.num > 0 ? 'rose' : 'sky', labWay);
  }

  private get isFilmLeft(): boolean {
    return ownPlayer().getPieceAdv() < FILMS_A_DAY;
  }

  private showUse(isShown: boolean): void {
    this.imgMask.visible = this.btnUse.visible = isShown;
    this.btnUse.tone = this.data?.isPin ? 'grey' : 'honey';
  }

  private onClickFragment(): void {
    if (this.num > 0) this.showUse(!this.btnUse.visible);
    else GameUtil.flyTipsByKey(TextId.noPieceToUse);
  }

  private onBtnUse(): void {
    if (this.num === 0) {
      GameUtil.flyTipsByKey(TextId.noPieceToUse);
    } else if (this.data?.isPin) {
      GameUtil.flyTipsByKey(TextId.placeIsFilled);
    } else {
      ActivityController.getInstance().reqCompose(this.pid, this.getPos());
      this.showUse(false);
    }
  }

  private onBtnSendGet(): void {
    const activity = ActivityController.getInstance();
    const position = this.getPos();
    if (!this.sdk.haveInvite && !this.isFilmLeft) {
      GameUtil.flyTipsByKey(TextId.noVideosLeftToday);
    } else if (!this.sdk.haveInvite) {
      const fetch = () => activity.getFragment(this.pid, position);
      this.sdk.splittingProcess(AdReason.Fragment, fetch, false, ShareType.None);
    } else if (this.num > 0) {
      activity.readyGive(this.pid, position);
    } else {
      const title = StringUtil.getInstance().getStringFormatByKey(
        TextId.askForPieceByLink,
        photoNumber(this.pid),
        position,
      );
      const card = { title, url: 'share/share5.jpg' };
      this.sdk.share(ShareType.SpriviteActivityGetShare, card, `&pid=${this.pid}&fragment=${position}`);
      GameUtil.flyTipsByKey(TextId.friendCanSendPieceByLink);
    }
  }
}
