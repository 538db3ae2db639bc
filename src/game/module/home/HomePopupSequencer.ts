import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { ScreenId } from '#app/screen/ScreenId';
import type { OpenArguments } from '#app/screen/ScreenViews';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { CzController } from '#game/module/cz/CzController';
import { TouchShopTrigger } from '#game/module/cz/TouchShopTrigger';
import { ExaminationController } from '#game/module/examination/ExaminationController';
import { NoticeController } from '#game/module/notice/NoticeController';
import { PetController } from '#game/module/pet/PetController';
import { RedBagController } from '#game/module/redBag/RedBagController';
import { RedPacketController } from '#game/module/redpacket/RedPacketController';
import { SummaryController } from '#game/module/summary/SummaryController';
import { MonthMoneyController } from '#game/module/working/MonthMoneyController';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { HomeController } from './HomeController';

/** Something may have come due, or the way is free for it. */
const LOOKS = [
  EventName.UpdateExp,
  EventName.UpdateToday,
  EventName.UPDATE_REDPACK_DATA,
  EventName.CloseUIEND,
  EventName.GuideOver,
] as const;
const CHECK_DELAY_MS = 50;
/** Days of the child's life from which on the game hall is introduced. */
const HALL_DAYS = 160;

/** One greeting: opens its screen and says so, or has nothing to say. */
type Greeting = () => boolean;

/**
 * Greets the player when the home opens: one pop-up after another, each only if it has something to say and nothing
 * else covers the home. Later it brings up what has come due.
 */
export class HomePopupSequencer extends Singleton {
  private readonly greetings: readonly Greeting[] = [
    () => this.greetWithPacket(),
    () => greetIf(canOpenRedBag(), ScreenId.redBag),
    () => greetIf(UserController.getInstance().getModel().getOfflineMoney() > 0, ScreenId.Offline),
    () => greetIf(user().getIsAttrExp(), ScreenId.OfflineAttr),
    () => greetIf(NoticeController.getInstance().getModel().getNeedShowNotice(), ScreenId.Notice),
    () => greetIf(isCatAway(), ScreenId.PetFind),
    () => {
      const school = ExaminationController.getInstance().getModel().checkHaveOpenExamination();
      return greetIf(school !== null, ScreenId.ExaminationOpen, school?.school_id);
    },
    () => greetIf(isYearWaiting(), ScreenId.Summary),
    () => greetIf(MonthMoneyController.getInstance().isWaiting(), ScreenId.MonthMoney),
  ];
  private curStep = 0;
  private isRunning = false;
  /** The packet that has come up by itself in this home: whoever has put it away isn't shown it again. */
  private shownPacket = 0;

  constructor() {
    super();
    for (const event of LOOKS) EventCenter.getInstance().on(event, this, this.look);
    // The home itself begins a series in a moment.
    EventCenter.getInstance().on(EventName.OPENEND, this, (opened) => {
      if (opened !== ScreenId.Home) this.look();
    });
    // What is taken back before it has come closes without an end.
    EventCenter.getInstance().on(EventName.CloseUI, this, (closed) => {
      if (!UIManager.getInstance().getView(closed)?.view) this.look();
    });
  }

  openInit(): void {
    this.shownPacket = 0;
    this.checkGuide();
  }

  /** The beginners' guide goes on where it was left; whoever has finished it is greeted. */
  checkGuide(): void {
    const step = user().getGuide();
    if (step < GuideStep.GuideEnd) GuideController.getInstance().runNewGuideByStep(step + 1);
    else if (!GuideDirector.getInstance().isRunning) this.start();
  }

  /** The game was open all the time, but its player away: work has brought coins without him. */
  welcomeBack(): void {
    const hasCoins = UserController.getInstance().getModel().getOfflineMoney() > 0;
    if (hasCoins && !UIManager.getInstance().isShow(ScreenId.Offline)) this.start();
    else this.look();
  }

  start(): void {
    this.curStep = -1;
    this.isRunning = true;
    this.look();
  }

  /** Goes on to the next greeting that has something to say, unless something covers the home. */
  nextStart(): void {
    if (!this.isRunning || !isHomeFree()) return;
    while (++this.curStep < this.greetings.length) if (this.greetings[this.curStep]()) return;
    this.isRunning = false;
  }

  getIsRunning(): boolean {
    return this.isRunning;
  }

  private look(): void {
    // Each home has its own series.
    if (!UIManager.getInstance().isShow(ScreenId.Home)) this.isRunning = false;
    this.nextStart();
    // One waiting check is enough, however many events come at once.
    if (!this.isRunning) clock.after(CHECK_DELAY_MS, this.check, this);
  }

  /** Brings up the first thing that has come due. Where one screen has made room for the next, it waits for that one. */
  private readonly check = (): void => {
    if (!this.isRunning && isHomeFree()) this.dueThings.some((bringUp) => bringUp());
  };

  /** Whoever comes finds a packet. It may arrive when the home already stands. */
  private greetWithPacket(): boolean {
    const [packet] = RedPacketController.getInstance().getModel().getLoginPacketData();
    if (!packet || packet.id === this.shownPacket || !greetIf(true, ScreenId.RedPacketOpen, packet)) return false;
    this.shownPacket = packet.id;
    return true;
  }

  private readonly dueThings: readonly Greeting[] = [
    () => this.greetWithPacket(),
    () => {
      const cards = CzController.getInstance();
      const isDue = cards.getModel().getTodayCangetMonthCardReward();
      if (isDue) cards.getMonthCard();
      return isDue;
    },
    () => greetIf(canOpenRedBag(), ScreenId.redBag),
    () => {
      const isStudying = HomeController.getInstance().getModel().getIsInStudy();
      return !isStudying && introduceIf(guide().getOutGuideCondition(), GuideStep.FuncGuideOut);
    },
    () => introduceIf(guide().getClothesGuideCondition(), GuideStep.FunGuideClothes),
    () => introduceIf(guide().getTurntablGuideCondtion(), GuideStep.FuncGuideTurntable),
    () => introduceIf(guide().getSocialGuideCondtion(), GuideStep.FuncGuideSocialIcon),
    () => greetIf(isYearWaiting(), ScreenId.Summary),
    () => introduceIf(user().getExp() >= HALL_DAYS, GuideStep.FuncGuideGame),
    () => introduceIf(user().getExp() >= configValue(116, 'data1', 35), GuideStep.FuncGuideSign),
    () => greetIf(MonthMoneyController.getInstance().isWaiting(), ScreenId.MonthMoney),
    () => TouchShopTrigger.getInstance().checkDiscount(),
    () => {
      const knowsClothes = guide().getGuideIsCompleteById(GuideStep.FunGuideClothes);
      if (knowsClothes) ClothesController.getInstance().timeDownSpecial();
      return true;
    },
  ];
}

/** Opens a screen when there is reason to. Greetings of features that have no screen yet are passed over. */
function greetIf<Id extends ScreenId>(isDue: boolean, screen: Id, ...args: OpenArguments<Id>): boolean {
  const screens = UIManager.getInstance();
  if (!isDue || !screens.getView(screen)) return false;
  if (!screens.isShow(screen)) screens.open(screen, null, ...args);
  return true;
}

/** While the line is down, nothing is offered: it may have been seen to already, which the answer didn't get to tell. */
function isHomeFree(): boolean {
  const isOnline = UserController.getInstance().checkIsOnLine();
  return isOnline && GameUtil.onlyHomeView() && !GuideDirector.getInstance().isRunning;
}

/** Has a guide explain a feature that the player has just reached. */
function introduceIf(isDue: boolean, feature: number): boolean {
  return isDue && GuideController.getInstance().checkFuncGuideAndRun(feature);
}

function canOpenRedBag(): boolean {
  const redBag = RedBagController.getInstance();
  return redBag.getActivityCondition() && redBag.getIsFirstOpen();
}

function isCatAway(): boolean {
  const pet = PetController.getInstance();
  return pet.getPetModelIsOpen() && !pet.getModel().getIsInHome();
}

/** The last year of a stage has no birthday of its own, but it too is looked back on. */
function isYearWaiting(): boolean {
  return user().getChange() === GrowthChange.Birthday || SummaryController.getInstance().getModel().getSummaryRed();
}

const user = () => ownPlayer();
const guide = () => GuideController.getInstance().getModel();
