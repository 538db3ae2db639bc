import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { type Box, clock, ease, Image } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { ActivityDetailUI } from '#ui/skin/activity/ActivityDetailUI';
import { ActivityController } from './ActivityController';
import type { ActivityInfo } from './ActivityModel';
import { piecePictures } from './runtime/FragmentNine';
import { festivePicture, festiveResources } from './runtime/festive';

/** A photo of the holiday: what is there of it, and the pieces that can be put in. */
export class ActivityDetailView extends BaseView<typeof ActivityDetailUI> {
  private puzzleCfg?: Tables['puzzle_activity'];
  private info?: ActivityInfo;

  constructor(layer: UILayer) {
    super(layer, ActivityDetailUI);
  }

  override getResources(): ResourceList {
    return ['fragment.json', ...festiveResources(), festivePicture('wall.jpg')];
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, btnGift, listCollect, imgReward, help, labReward } = this.parts;
    this.ui.bgMask.skin = festivePicture('dusk.png');
    help.dic1.text = GameUtil.getDictionaryByKey(TextId.tapPieceToUseIt);
    help.imgCondition.text = PlatformManager.getInstance().getSdk().haveShare
      ? tr('学习和外出会带回碎片，也能问好友')
      : tr('学习和外出会带回碎片');
    labReward.text = GameUtil.getDictionaryByKey(TextId.puzzleIsComplete);
    listCollect.render = (cell, piece) =>
      cell.init(this.puzzleCfg?.id ?? 0, piece, this.puzzleCfg ? piecePictures(this.puzzleCfg)[piece.puzzPos - 1] : '');
    imgReward.listReward.render = (cell, reward) => cell.init(reward);
    this.closeBy(btnClose);
    this.whileOpen(btnGift.onTap(() => this.tapGift()));
    this.whileOpen(this.ui.onPress(() => this.hideGift()));
    this.listen(EventName.ActivityRefresh, () => this.takeAnew());
    this.listen(EventName.FreshFragmentState, (info) => this.refresh(info));
    this.listen(EventName.ActivityComposeSuccess, (photo, position) => this.compose(photo, position));
    this.listen([EventName.ActivityComplete, EventName.ActivityReward], () => this.showGiftState());
  }

  override open(photo?: Tables['puzzle_activity'], info?: ActivityInfo): void {
    this.puzzleCfg = photo;
    this.info = info;
    if (!photo || !info) return;
    this.parts.listCollect.items = info.puzzleArr;
    this.showPhoto();
    this.showGiftState();
  }

  /** After a new login the photo has another record. */
  private takeAnew(): void {
    const { puzzleCfg } = this;
    if (puzzleCfg) this.open(puzzleCfg, ActivityController.getInstance().getModel().getActivityInfoById(puzzleCfg.id));
  }

  private refresh(info?: ActivityInfo): void {
    if (info && info.pid === this.info?.pid) this.info = info;
    this.parts.listCollect.items = this.info?.puzzleArr ?? [];
  }

  private showPhoto(): void {
    if (this.puzzleCfg && this.info) this.parts.frame.photo.init(this.puzzleCfg, this.info);
  }

  // ---- the gift ----

  private showGiftState(): void {
    if (!this.puzzleCfg || !this.info) return;
    const { btnGift, imgReward, labReward, help } = this.parts;
    const { complete, reward } = this.info;
    const isWaiting = Boolean(complete) && !reward;
    imgReward.visible = false;
    const row = ConfigManager.getInstance().getDataByIdFromObject('gift_package_type', this.puzzleCfg.gift_package_id);
    imgReward.listReward.items = row?.gift_package.split('_') ?? [];
    labReward.visible = isWaiting;
    help.visible = !complete;
    btnGift.gray = Boolean(reward);
    if (isWaiting) this.ui.aniGift.play();
    else this.ui.aniGift.stop(0);
  }

  private tapGift(): void {
    if (!this.info) return;
    if (this.info.reward) GameUtil.flyTipsByKey(TextId.rewardAlreadyTaken);
    else if (this.info.complete) UIManager.getInstance().open(ScreenId.ActivityGift, null, this.puzzleCfg, this.info);
    else if (!this.parts.imgReward.visible) this.ui.aniShow.play();
  }

  private hideGift(): void {
    if (this.parts.imgReward.visible && !this.ui.aniShow.isPlaying) this.ui.aniHide.play();
  }

  // ---- a piece finds its place ----

  private compose(pid: number, position: number): void {
    if (pid !== this.puzzleCfg?.id) return;
    const { listCollect, frame } = this.parts;
    const from = listCollect.cellAt(position - 1)?.imgFragment;
    const to = frame.photo.listFragment.cellAt(position - 1)?.imgFragment;
    const arrive = () => {
      this.showPhoto();
      frame.origin.set(frame.width / 2, frame.height / 2);
      void clock.tween<Box>(frame, { scaleX: 1.02, scaleY: 1.02 }, NOD);
      AudioManager.getInstance().playSound(SoundName.FINISHI);
    };
    if (from && to) void fly(from, to, this.ui).then(arrive);
    else arrive();
  }
}

/** The photo feels that a piece has come. */
const NOD = { ms: 80, times: 2, yoyo: true };
const RISE = { height: 20, ms: 100 };
const FLIGHT = { ms: 500, size: 1.2, turn: 1440 };
const LANDING = { ms: 200, delay: 100 };

/** A copy of the piece rises, turns through the air and lies down in its place. */
async function fly(from: Image, to: Image, screen: Box): Promise<void> {
  const place = (image: Image) => {
    const { x, y } = screen.toLocal(image.localToStage(image.width / 2, image.height / 2));
    const corner = screen.toLocal(image.localToStage(image.width, image.height));
    return { x, y, width: 2 * (corner.x - x), height: 2 * (corner.y - y) };
  };
  const [start, goal] = [place(from), place(to)];
  const copy = new Image({
    skin: from.skin,
    x: start.x,
    y: start.y,
    w: start.width,
    h: start.height,
    anchor: [0.5, 0.5],
  });
  screen.addChild(copy);
  await clock.tween(copy, { y: start.y - RISE.height }, { ms: RISE.ms });
  const scale = goal.width / start.width;
  const large = { scaleX: scale * FLIGHT.size, scaleY: scale * FLIGHT.size };
  await clock.tween(copy, { x: goal.x, y: goal.y, angle: FLIGHT.turn, ...large }, { ms: FLIGHT.ms, ease: ease.circIn });
  await clock.tween(copy, { scaleX: scale, scaleY: scale }, LANDING);
  if (!copy.destroyed) copy.destroy();
}
