import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, ease } from '#engine';
import { practiceOf } from '#game/figure/practice';
import { FriendController } from '#game/module/friend/FriendController';
import { SpecialtyTrainState } from '#protocol/enums/SpecialtyTrainState';
import { ownPlayer } from '#session/ownPlayer';
import { SpecialtyTrainUI, specialtyTrainResources } from '#ui/skin/specialty/SpecialtyTrainUI';
import { SpeedButton } from './runtime/SpeedButton';
import { SpecialtyController } from './SpecialtyController';
import type { TrainingInfo } from './SpecialtyModel';
import { MOST_HELPERS, readHelpers } from './talentRules';

/** Width of the bar when a course is over. */
const MAX_WIDTH = 409;
const LOOP_TIME = 1000;
const SYNC_MS = 60_000;
/** He practises twice as fast while somebody cheers. */
const CHEERED = 2;
const CHEER_MS = 1500;
const FADE_MS = 500;
/** The button goes down under the finger. */
const SUNK = 5;

/** The child practises; holding the button down makes it go faster. */
export class SpecialtyTrainView extends BaseView<typeof SpecialtyTrainUI> {
  override readonly fillsScreen = true;
  /** Place of the course that is shown. */
  private curId = 0;
  private speed?: SpeedButton;

  constructor(layer: UILayer) {
    super(layer, SpecialtyTrainUI);
    this.setResources(specialtyTrainResources);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }

  private get talents() {
    return SpecialtyController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, btnSpeed, spCircle, squad } = this.parts;
    squad.list.render = (cell, friend) => {
      if (friend?.user) cell.setIcon(friend.user.getFace());
      else cell.clearIcon();
      // Nobody can join any more.
      cell.alpha = friend ? 1 : 0.45;
    };
    this.closeBy(btnClose);
    this.speed = new SpeedButton(btnSpeed, spCircle, (isHeld) => this.cheer(isHeld));
    this.listen(EventName.RECOVER_SPE_ADD_NUM, () => this.speed?.showPoints());
  }

  /** `isFirst` is false when another screen over the home hands over to this one. */
  override open(isFirst = true): void {
    const controller = SpecialtyController.getInstance();
    this.showCourse();
    this.speed?.showPoints();
    controller.sysSpeLearnT();
    clock.every(SYNC_MS, this.sync, this);
    if (isFirst) EventCenter.event(EventName.HomeUIHide);
  }

  override close(isLeaving = true): void {
    this.speed?.release();
    if (isLeaving) EventCenter.event(EventName.HomeUIShow);
  }

  private readonly sync = (): void => {
    if (!this.speed?.isCounting) SpecialtyController.getInstance().sysSpeLearnT();
  };

  private cheer(isHeld: boolean): void {
    const { btnSpeed, ani, board, child } = this.parts;
    btnSpeed.y += isHeld ? SUNK : -SUNK;
    child.pace = isHeld ? CHEERED : 1;
    for (const effect of [ani, board.aniSpeed]) {
      clock.cancel(effect);
      effect.alpha = 1;
      if (isHeld) effect.play();
      else void clock.tween(effect, { alpha: 0 }, { ms: FADE_MS, onEnd: () => effect.stop() });
    }
    clock.cancel(this, this.shout);
    const isHeard = isHeld && this.parts.squad.list.items.some(Boolean);
    this.parts.cheer.visible = isHeard;
    if (!isHeard) return;
    this.shout();
    clock.every(CHEER_MS, this.shout, this);
  }

  /** The friends beside the stage can be heard again and again. */
  private readonly shout = (): void => {
    const { cheer } = this.parts;
    cheer.scale.set(0.6);
    void clock.tween(cheer, { scaleX: 1, scaleY: 1 }, { ms: 300, ease: ease.backOut(2) });
  };

  private showCourse(): void {
    const course = this.talents.getCurTrainingInfo();
    if (!course) {
      this.checkEnd();
      return;
    }
    this.curId = course.pos;
    const talent = this.talents.getSpeCfgById(course.sid);
    const { board, squad, child } = this.parts;
    board.imgIcon.skin = ResourcePath.getImgUrl(talent?.icon ?? '', 'geniusIcon') ?? '';
    board.labName.showEffect(`${talent?.name ?? ''}${GameUtil.getDictionaryByKey(TextId.trainingSuffix)}`);
    board.fontLv.text = `Lv.${this.talents.getSpeDataById(course.sid)?.lv ?? 0}`;
    const friends = FriendController.getInstance().getModel();
    const ids = readHelpers(course.fid);
    squad.list.items = Array.from({ length: MOST_HELPERS }, (_, i) => friends.getFriendInfoByFriendId(ids[i] ?? 0));
    const stage = ownPlayer().getStage();
    const motion = practiceOf(course.sid, stage);
    void child.show({ role: `role${stage}.ani`, motion, outfit: ownPlayer().getClothesId() });
    this.showProgress(course);
  }

  private showProgress({ needTime, trainingTime }: TrainingInfo): void {
    const { txtNum, imgValue } = this.parts.board;
    const left = TimeFormatter.getInstance().getFormatBySecond(Math.max(0, needTime - trainingTime), 5);
    txtNum.text = StringUtil.getInstance().getStringFormatByKey(TextId.timeLeft, left);
    imgValue.width = Math.floor((trainingTime / needTime) * MAX_WIDTH);
    clock.after(LOOP_TIME, this.refresh, this);
  }

  private readonly refresh = (): void => {
    const course = this.talents.getCurTrainingInfo();
    if (course?.pos === this.curId) this.showProgress(course);
    else this.showCourse();
  };

  private checkEnd(): void {
    if (this.talents.getSpeTrainType() !== SpecialtyTrainState.TrainEnd) return;
    // There is nothing left that points could shorten.
    this.speed?.release();
    const screens = UIManager.getInstance();
    screens.open(ScreenId.SpecialtyTrainResult, () => {
      screens.close(ScreenId.SpecialtyTrain);
      screens.close(ScreenId.SpecialtyAdd);
    });
  }
}
