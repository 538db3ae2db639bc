import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Tables } from '#content/table';
import { clock, ease } from '#engine';
import { PetController } from '#game/module/pet/PetController';
import { livesWithCat } from '#game/module/pet/petRules';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { FriendCooldownType } from '#protocol/enums/FriendCooldownType';
import { MotionCategory } from '#protocol/enums/MotionCategory';
import { FriendHomeUI, friendHomeResources } from '#ui/skin/friend/FriendHomeUI';
import { FriendController } from './FriendController';

const TICK_MS = 1000;

/** At a friend's: who lives here, what he says to guests, and how long his child still studies with them. */
export class FriendHomeView extends BaseView<typeof FriendHomeUI> {
  constructor(layer: UILayer) {
    super(layer, FriendHomeUI);
    this.setResources(friendHomeResources);
  }

  private get controller() {
    return FriendController.getInstance();
  }

  private get study() {
    return this.ui.BOTTOM_CENTER.boxStudy;
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.BOTTOM_RIGHT.btnHome.onTap(() => this.controller.goHome()));
    const { study, clean, play } = this.ui.BOTTOM_CENTER.visit;
    this.whileOpen(study.onTap(() => this.controller.getVisit()?.offerStudy()));
    this.whileOpen(clean.onTap(() => this.sweep()));
    this.whileOpen(play.onTap(() => this.playWithCat()));
    this.whileOpen(this.ui.BOTTOM_LEFT.btnCamera.onTap(() => this.shoot()));
    this.listen(EventName.FRIEND_MOTION_CHANGE, (motion, isWithGuest = false) => this.follow(motion, isWithGuest));
  }

  override open(): void {
    const friend = this.controller.getFriendUserinfo();
    const { host, says } = this.ui.TOP_CENTER;
    this.showStudy(false);
    this.controller.createFriendRoom();
    if (!friend) return;
    const title = UpgradeController.getInstance().getModel().getCurEvaluationInfoByAttr(friend);
    if (title) host.viewHead.setIcon(`head/${title.icon}`);
    host.labName.text = StringUtil.getInstance().getNewName(friend.getName());
    const { study, clean, play } = this.ui.BOTTOM_CENTER.visit;
    study.disabled = !this.controller.getVisit()?.hasStudies;
    clean.disabled = friend.getGarbageNum() === 0;
    play.disabled = !livesWithCat(friend.getStage());
    host.dic1.text = GameUtil.getDictionaryByKey(TextId.childSuffix);
    says.labSign.text = friend.getSignature() || GameUtil.getDictionaryByKey(TextId.welcomeToMyHome);
    // He says it when one has come in.
    says.origin.set(0, says.height / 2);
    says.scale.set(0);
    void clock.tween(says, { scaleX: 1, scaleY: 1 }, { ms: 240, delay: 400, ease: ease.backOut() });
  }

  private sweep(): void {
    this.ui.BOTTOM_CENTER.visit.clean.disabled = !this.controller.getVisit()?.sweep();
  }

  private playWithCat(): void {
    const pet = PetController.getInstance();
    if (pet.getPetShowInter()) pet.showPetTool();
    else GameUtil.flyTipsByKey(TextId.friendsCatWantsNothing);
  }

  private shoot(): void {
    const { screenWidth, screenHeight } = ScreenAdapter.ins;
    EventCenter.event(EventName.SHOT_SCENE, [screenWidth, screenHeight, 0, 0]);
  }

  // ---- studying together ----

  /** What he learns by himself goes on without the guest. */
  private follow({ type, name }: Tables['motion_type'], isWithGuest: boolean): void {
    const isStudy = isWithGuest && type === MotionCategory.Study;
    this.showStudy(isStudy);
    if (!isStudy) return;
    this.study.labState.showEffect(StringUtil.getInstance().getStringFormatByKey(TextId.motionInProgress, name));
    this.tick();
  }

  private showStudy(isShown: boolean): void {
    clock.cancel(this, this.tick);
    this.study.visible = isShown;
    this.ui.BOTTOM_CENTER.visit.visible = !isShown;
    if (!isShown) this.study.labState.stopEffect();
  }

  private readonly tick = (): void => {
    const friends = this.controller.getModel();
    const left = friends.getAcCanDoByType(FriendCooldownType.Study);
    if (left <= 0) {
      this.controller.playMotion();
      return;
    }
    this.study.fontTime.value = left;
    const share = left / friends.getAcCdTime(FriendCooldownType.Study);
    void clock.tween(this.study.imgMask, { value: share }, { ms: TICK_MS });
    clock.after(TICK_MS, this.tick, this);
  };
}
