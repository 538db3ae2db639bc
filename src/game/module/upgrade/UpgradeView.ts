import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock, ease, stage } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { speak } from '#game/uicustom/speak';
import { LossReason } from '#net/LossReason';
import { NetClient } from '#net/NetClient';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { UpgradeUI } from '#ui/skin/upgrade/UpgradeUI';
import { roomOfToday, roomToCome, SmallRoom } from './SmallRoom';
import { UpgradeController } from './UpgradeController';

const LETTER_MS = 200;
const FADE_MS = 1000;
/** The transformation takes 12 steps a second on every display. */
const STEP_MS = 1000 / 12;
const LAST_STEP = 57;
/** They are large, and come while the player reads what is about to happen. */
const LATER_RESOURCES = ['effect/upgrade_1.json', 'effect/upgrade_2.json', 'effect/upgrade_3.json', 'rebuilding.json'];
/** So often the builders drive to and fro before the server is asked. */
const BUILDING_ROUNDS = 2;
/**
 * A connection that hasn't brought the new stage after this time brings nothing any more. Nine answers have to come one
 * after another, which takes half of it on a slow line.
 */
const PATIENCE_MS = 60_000;
const FIRST_STAGE_WITH_PARTNERS = 6;

/** From which step on the boy is seen how: as he was or as he will be, himself or all light. */
const looks = [
  [0, 'normal', 0],
  [23, 'white', 0],
  [35, 'white', 1],
  [37, 'white', 0],
  [39, 'white', 1],
  [41, 'white', 0],
  [43, 'white', 1],
  [51, 'normal', 1],
] as const;

const POP_MS = 360;
/** So many loads furnish the new room. */
const LOADS = 3;

/** The first thing that he says at his new age. */
const firstWords = (stage: number): string =>
  [
    tr('“宝宝自己来！”'),
    tr('“月亮为什么跟我们回家？”'),
    tr('“我今天举手了，两次！”'),
    tr('“写完了。检查？检查另算。”'),
    tr('“随便。……汤挺好喝的。”'),
    tr('“妈，你先睡，灯我关。”'),
    tr('“这周回家，想吃你做的面。”'),
  ][stage - 2] ?? '';

/** A speaker's name and words, and his portrait. */
type Line = readonly [name: TextId, words: TextId, portrait: string];

const MOTHER = 'npc/mom_normal.jpg';
const FATHER = 'npc/ba_normal.jpg';
const storyOne: readonly Line[] = [
  [TextId.mother, TextId.roomIsTooSmallNow, MOTHER],
  [TextId.father, TextId.tearDownAndRebuild, FATHER],
];
const storyTwo: readonly Line[] = [
  [TextId.father, TextId.roomIsCleanAgain, FATHER],
  [TextId.mother, TextId.decorateAnew, MOTHER],
];

/**
 * The step into the next stage of life:
 *
 * 1. the boy grows, his new age is named, and the player's tap goes on;
 * 2. the parents decide to build the room anew;
 * 3. while it is built the server is asked, and the session gets the data of the new stage;
 * 4. the new room comes to light, and the parents are pleased.
 *
 * When the server refuses, the old room comes back. When the connection is lost, the login that follows tells what has
 * become of the step.
 */
export class UpgradeView extends BaseView<typeof UpgradeUI> {
  private oldStage = 0;
  private ani3Times = 0;
  private isBuilding = false;
  private newRoom: SmallRoom | undefined;

  constructor(layer: UILayer) {
    super(layer, UpgradeUI);
    this.setResources(['upgrade.json']);
  }

  private get middle() {
    return this.ui.MIDDLE_CENTER;
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(this.ui.ani2.onEnd(() => this.build()));
    this.whileOpen(this.ui.ani3.onEnd(() => this.countRound()));
    this.listen(EventName.UpgradeAllComplete, () => this.upgradeAllComplete());
    this.listen(EventName.Relogin, () => this.askAgain());
  }

  override open(): void {
    this.oldStage = ownPlayer().getStage();
    this.ani3Times = 0;
    this.isBuilding = false;
    this.ui.BOTTOM_CENTER.spContent.visible = false;
    UserController.getInstance().stopSomeReq();
    AudioManager.getInstance().stopMusic();
    const { labContent, role } = this.middle;
    role.skin = this.figureAt(0);
    this.showRooms();
    let due = 2;
    const fade = () => {
      if (--due > 0 || labContent.destroyed) return;
      clock.tween(labContent, { alpha: 0 }, { ms: FADE_MS, owner: this, onEnd: () => this.transform() });
    };
    this.loadWhileOpen(LATER_RESOURCES, fade);
    labContent.showEffect(GameUtil.getDictionaryByKey(TextId.hisLooksAreChanging), fade, LETTER_MS);
  }

  // ---- the boy grows ----

  private transform(): void {
    AudioManager.getInstance().playSound(SoundName.UPGRADE_EFFECT);
    let step = 0;
    const show = () => {
      if (step > LAST_STEP) {
        clock.cancel(this);
        this.waitForTap();
        return;
      }
      this.middle.role.skin = this.figureAt(step);
      this.ui.ani5.stop(step);
      step++;
    };
    show();
    clock.every(STEP_MS, show, this);
  }

  private figureAt(step: number): string {
    const [, look, stages] = looks.findLast(([from]) => from <= step)!;
    return `upgrade/${look}_${this.oldStage + stages}.png`;
  }

  /** What he is now stands above him, and what he was in a photo beside him. */
  private nameStage(): void {
    const { boxStage, cheer } = this.middle;
    const { labGrown, labStage, labWords, photo } = boxStage;
    const nameOf = (stage: number) => HomeController.getInstance().getModel().getRoomInfoByStage(stage)?.stage_name;
    labGrown.text = tr('宝宝长大啦！');
    labStage.text = nameOf(this.oldStage + 1) ?? '';
    labWords.text = firstWords(this.oldStage + 1);
    photo.imgBefore.skin = `upgrade/normal_${this.oldStage}.png`;
    photo.labBefore.text = nameOf(this.oldStage) ?? '';
    boxStage.visible = true;
    cheer.play();
    AudioManager.getInstance().playSound(SoundName.GET_CARD);
    for (const [i, part] of [labGrown, labStage, labWords, photo].entries()) popIn(part, i * 140);
  }

  private waitForTap(): void {
    this.nameStage();
    this.middle.imgContinue.visible = true;
    const stop = stage.onTap(() => {
      stop();
      this.middle.imgContinue.visible = false;
      this.ui.ani6.play();
      this.tell(storyOne, () => this.ui.ani2.play());
    });
    this.whileOpen(stop);
  }

  /** Has the parents speak, one line after another. */
  private tell([line, ...others]: readonly Line[], then: () => void): void {
    if (!line) {
      then();
      return;
    }
    const [name, words, portrait] = line;
    const { spContent } = this.ui.BOTTOM_CENTER;
    spContent.visible = true;
    spContent.alpha = 1;
    spContent.spContinue.visible = false;
    spContent.labName.text = GameUtil.getDictionaryByKey(name);
    spContent.imgHead.skin = portrait;
    const html = GameUtil.getDictionaryByKey(words).replaceAll('\n', '<br/>');
    this.whileOpen(speak(spContent, html, () => this.tell(others, then)));
  }

  // ---- the room is built anew ----

  private showRooms(): void {
    new SmallRoom(this.middle.boxOldRoom.picture, roomOfToday());
    this.newRoom = new SmallRoom(this.middle.boxRoom.picture, roomToCome(this.oldStage + 1));
    this.newRoom.empty();
  }

  private build(): void {
    this.ui.ani3.play();
    this.bringLoad(0);
  }

  /** More stands in the new room; afterwards there is still some hammering to do. */
  private bringLoad(number: number): void {
    this.middle.boxRoom.dust.play();
    AudioManager.getInstance().playSound(SoundName.BUILDING);
    this.newRoom?.bring(number, LOADS);
  }

  private countRound(): void {
    this.bringLoad(this.ani3Times + 1);
    if (++this.ani3Times !== BUILDING_ROUNDS) return;
    this.isBuilding = true;
    UpgradeController.getInstance().reqStageUp();
    const connect = () => {
      if (this.isBuilding) NetClient.getInstance().reConnect(LossReason.Disconnected);
    };
    clock.every(PATIENCE_MS, connect, this);
  }

  /** A new login has brought the home back. Either the step was taken before the connection broke, or it still waits. */
  private askAgain(): void {
    if (!this.isBuilding) return;
    const isStillDue = !this.hasGrown && UpgradeController.getInstance().getModel().getCanUpgrade();
    if (isStillDue) UpgradeController.getInstance().reqStageUp();
    else this.upgradeAllComplete();
  }

  private get hasGrown(): boolean {
    return ownPlayer().getStage() > this.oldStage;
  }

  private upgradeAllComplete(): void {
    if (!this.isBuilding) return;
    this.isBuilding = false;
    this.ui.ani3.stop();
    this.ui.ani4.play();
    if (this.hasGrown) AudioManager.getInstance().playSound(SoundName.BUILDED);
    this.middle.labReBuild.visible = false;
    this.middle.imgCar.visible = false;
    if (this.hasGrown) {
      this.tell(storyTwo, () => this.leave());
    } else {
      GameUtil.flyTips(tr('这次没能进入下一阶段，请稍后再试。'));
      this.whileOpen(this.ui.ani4.onEnd(() => this.leave()));
    }
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.Upgrade);
    if (!this.hasGrown || ownPlayer().getStage() !== FIRST_STAGE_WITH_PARTNERS) return;
    GuideController.getInstance().runFuncGuideByStep(GuideStep.FuncGuideStrategyNpc);
  }
}

function popIn(part: Box, delay: number): void {
  const { scaleX, scaleY } = part;
  part.alpha = 0;
  part.scale.set(scaleX * 0.4, scaleY * 0.4);
  void clock.tween<Box>(part, { scaleX, scaleY, alpha: 1 }, { ms: POP_MS, delay, ease: ease.backOut(2) });
}
