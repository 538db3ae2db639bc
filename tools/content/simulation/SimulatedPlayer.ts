import { LONGEST_STAGE, MOST_FLOWERS_LEFT } from '#content/economy/pace';
import { unit } from '#content/economy/prices';
import { firstDay, stageAt } from '#content/economy/stages';
import { tables } from '#content/tables';
import { MAX_STAGE } from '#protocol/constants';
import { BuildType } from '#protocol/enums/BuildType';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { GuideStep } from '#protocol/enums/GuideStep';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { TaskState } from '#protocol/enums/TaskState';
import type { SoloPlayer } from '#server/testing/soloPlayer';
import { Dice } from '#server/world/Dice';
import { Adverts } from './Adverts';
import { Exams } from './Exams';
import { Growth } from './Growth';
import { HeadlessClient } from './HeadlessClient';
import { Household } from './Household';
import { type Habits, secondsAfter } from './habits';
import { Neighbours } from './Neighbours';
import { Outings } from './Outings';
import type { Pastime } from './pastimes/Pastime';
import { allPastimes } from './pastimes/pastimes';
import { Rewards } from './Rewards';
import type { Complaint, Purchase, StageReport, Standing } from './records';
import { type Offer, Shop } from './Shop';
import { StageDiary } from './StageDiary';
import { Studies } from './Studies';
import { Talents } from './Talents';
import { nextWish, payableGift } from './wishes';

const HOUR = 3600;
/** Seconds for a tap or two. */
const TAP = 2;
/** With nothing to do he looks again after this many seconds. */
const LOOK = 20;
const SPEECH = 10;
/** The game asks for its coins every other second. For somebody who thinks before he buys this is often enough. */
const SYNC_MS = 6000;
const COT = 10001;
const FIRST_WORK = 1;
const TOY_PHONE = 20003;
/** Features explain themselves as they come up; here all of them do so at once. */
const EVERY_FEATURE = 2 ** 14 - 1;
const FIRST_MINUTES = [1, 5, 15, 60];

/** Somebody who plays a whole childhood on a real server, alone with the families next door. */
export class SimulatedPlayer {
  readonly reports: StageReport[] = [];
  readonly complaints: Complaint[] = [];
  readonly purchases: Purchase[] = [];
  /** After the first minutes, and at the end of each real day. */
  readonly firstMinutes: Standing[] = [];
  readonly days: Standing[] = [];

  private readonly client: HeadlessClient;
  private readonly talents: Talents;
  private readonly studies: Studies;
  private readonly growth: Growth;
  private readonly household: Household;
  private readonly rewards: Rewards;
  private readonly exams: Exams;
  private readonly neighbours: Neighbours;
  private readonly outings: Outings;
  private readonly adverts: Adverts;
  private readonly pastimes: readonly Pastime[];
  private readonly dice = new Dice();
  private stage: ReturnType<typeof this.beginStage>;
  private secondsOnline = 0;
  private coinsSpent = 0;
  private paidAt = 0;

  constructor(
    seat: SoloPlayer,
    private readonly habits: Habits,
  ) {
    this.dice.seed(7);
    this.client = new HeadlessClient(seat, (route, code, body) =>
      this.complain(`${route} was refused with ${code}`, JSON.stringify(body)),
    );
    this.talents = new Talents(this.client);
    this.studies = new Studies(this.client, this.talents, this.dice.roll);
    this.growth = new Growth(this.client);
    this.household = new Household(this.client, this.dice.roll);
    this.rewards = new Rewards(this.client);
    this.neighbours = new Neighbours(this.client);
    this.outings = new Outings(this.client, this.dice.roll);
    this.adverts = new Adverts(this.client, habits.adverts);
    const { client, adverts, studies } = this;
    this.pastimes = allPastimes({ client, adverts, studies, habits, chance: this.dice.roll });
    this.exams = new Exams(this.client, this.dice.roll, habits.knowledge);
    this.stage = this.beginStage();
  }

  /** Nothing more will happen: the childhood is over, or he is stuck. */
  get isDone(): boolean {
    return this.reports.length === MAX_STAGE || this.stage.isStuck;
  }

  /** Comes for all visits of a real day, counted from 0. */
  playDay(day: number, midnight: number): void {
    const { client, habits } = this;
    this.adverts.beginDay();
    habits.visits.forEach(({ hour, minutes }, visit) => {
      if (this.isDone) return;
      client.now = midnight + hour * HOUR * 1000;
      const end = client.now + minutes * 60_000;
      const gap = secondsAfter(habits, visit);
      this.comeBack();
      if (day === 0 && visit === 0) this.followGuide();
      while (client.now < end && !this.isDone) this.act((end - client.now) / 1000, gap);
      this.rewards.take();
      this.outings.leave(gap);
    });
    this.days.push(this.standing);
  }

  // Coming and going

  private comeBack(): void {
    const { client } = this;
    client.logIn();
    this.talents.comeBack();
    this.household.comeBack();
    this.exams.comeBack();
    this.rewards.take();
    this.outings.comeBack();
  }

  /** The first minutes are led: a cot, two levels of work, a toy and a study with it. */
  private followGuide(): void {
    const { client, stage, studies } = this;
    const buy = (id: number) => this.buy(stage.shop.offers().find((offer) => offer.id === id)!);
    const finish = (guide: number) => {
      client.ask('game.userHandler.reqGuide', { guide });
      this.pass(SPEECH);
    };
    buy(COT);
    finish(GuideStep.GuideBuyBed);
    buy(FIRST_WORK);
    buy(FIRST_WORK);
    finish(GuideStep.GuideWork);
    const phone = { build_id: TOY_PHONE, cost: 0, cost_type: PurchaseType.Coin };
    this.buy({
      kind: MainTaskType.BUY_STUDY,
      id: TOY_PHONE,
      name: tables.decorate_type.find((row) => row.build_id === TOY_PHONE)!.name,
      price: 0,
      currency: PurchaseType.Coin,
      buy: () => client.ask('game.roomHandler.reqBuyLearn', phone) !== undefined,
    });
    finish(GuideStep.GuideFreeStudyItem);
    studies.go(stage.shop, HOUR, true);
    finish(GuideStep.GuideUsePhone);
    finish(GuideStep.GuideEnd);
    client.ask('game.userHandler.reqFinishGuide', { guide: EVERY_FEATURE });
    client.ask('game.userHandler.beginExp', {});
  }

  // What he does

  /** Does the most urgent thing that can be done now, and lets the time for it pass. */
  private act(secondsLeft: number, gap: number): void {
    const { client, studies, household } = this;
    const { shop } = this.stage;
    // Towards the end of a visit he'd rather go out, unless he is in such a good mood that a study may run on by itself.
    const mayRunOn = gap < HOUR || client.record.mood_user > 60;
    if (household.collectMonthMoney() || studies.go(shop, secondsLeft, mayRunOn) || studies.hireTeacher(secondsLeft))
      this.pass(TAP);
    else if (client.claimTask() || this.neighbours.doTask() || household.hireRobot()) this.pass(TAP);
    else if (this.exams.sit(secondsLeft, (seconds) => this.pass(seconds))) this.pass(TAP);
    else if (this.buyNext()) this.pass(this.habits.secondsForPurchase);
    else if (this.playGame()) this.pass(TAP);
    // Sweeping is no pastime.
    else this.pass(household.sweep() ? TAP : Math.min(secondsLeft, LOOK), true);
  }

  /** While he saves up for something there are games, and things that happen. */
  private playGame(): boolean {
    for (const pastime of this.pastimes) {
      const seconds = pastime.play();
      if (seconds === 0) continue;
      this.pass(seconds);
      return true;
    }
    return false;
  }

  private buyNext(): boolean {
    const { client, habits, stage } = this;
    stage.wish = nextWish(client, stage.shop, habits.payFactor);
    if (stage.wish && stage.wish.price > client.record.money) this.household.borrow();
    const isPayable = stage.wish && stage.wish.price <= client.record.money;
    const chosen = isPayable ? stage.wish : payableGift(client, stage.shop);
    return chosen !== undefined && this.buy(chosen);
  }

  private buy({ name, price, currency, buy }: Offer): boolean {
    if (!buy()) return false;
    const { diary, shop } = this.stage;
    this.purchases.push({ name, price, currency, secondsOnline: this.secondsOnline });
    if (currency === PurchaseType.Coin) this.coinsSpent += price;
    diary.noteBought(shop.missingFurniture.length === 0);
    return true;
  }

  // What goes on by itself

  /** Lets time pass, and everything happen that falls due meanwhile. `isQuiet` while he finds nothing to do. */
  private pass(seconds: number, isQuiet = false): void {
    const { client, growth, studies, household } = this;
    const until = client.now + seconds * 1000;
    while (client.now < until && !this.isDone) {
      const before = client.now;
      const due = Math.min(growth.dueAt, studies.dueAt, household.dueAt);
      client.now = Math.min(until, Math.max(due, before + 500));
      this.spend((client.now - before) / 1000, isQuiet);
      studies.tend();
      this.growOn();
      household.tend();
    }
    if (client.now < this.paidAt + SYNC_MS) return;
    this.paidAt = client.now;
    client.ask('game.workHandler.reqGetMoney', {});
  }

  private spend(seconds: number, isQuiet: boolean): void {
    const { client, studies, stage, exams } = this;
    const minutesBefore = this.secondsOnline / 60;
    this.secondsOnline += seconds;
    const isStudying = studies.isRunning || studies.isResting;
    stage.diary.spend(seconds, {
      idle: isQuiet && !isStudying,
      goal: isQuiet && !stage.wish && !stage.shop.hasGifts,
      purchase: true,
      // What he has begun he brings to its end first.
      nextStage: client.record.if_change === GrowthChange.NextStage && !studies.isRunning && !exams.isSitting,
    });
    const isMoment = FIRST_MINUTES.some((minute) => minutesBefore < minute && this.secondsOnline / 60 >= minute);
    if (isMoment) this.firstMinutes.push(this.standing);
    const { secondsADay, lastDay, id } = stageAt(client.record.stage);
    if (stage.diary.seconds < LONGEST_STAGE * (lastDay - firstDay(id)) * secondsADay) return;
    this.complain('stuck', this.missing);
    stage.isStuck = true;
  }

  private growOn(): void {
    const { client, growth, stage, studies, exams } = this;
    if (!growth.tend()) this.complain('the countdown was over before the day was', `at ${client.now}`);
    if (client.record.if_change === GrowthChange.Birthday) client.ask('game.userHandler.ageUp', {});
    const isDue = client.record.if_change === GrowthChange.NextStage;
    if (!isDue || studies.isRunning || exams.isSitting || stage.shop.missingFurniture.length > 0) return;
    const hasExams = tables.school_type.some((school) => school.stage_id === client.record.stage);
    if (!hasExams || exams.best) this.endStage();
  }

  // Stages

  private beginStage() {
    const { client, studies, talents } = this;
    return {
      shop: new Shop(client, talents, client.record.stage),
      diary: new StageDiary(
        (grievance, details) => this.complain(grievance, details),
        () => this.missing,
      ),
      began: client.now,
      studiesBefore: studies.count,
      flowersBefore: client.flowersEarned,
      wish: undefined as Offer | undefined,
      isStuck: false,
    };
  }

  private endStage(): void {
    const { client, studies } = this;
    const { diary, began, flowersBefore, shop, studiesBefore } = this.stage;
    const { stage, flower } = client.record;
    const days = (client.now - began) / (24 * HOUR * 1000);
    if (flower > MOST_FLOWERS_LEFT) this.complain('more flowers than there is use for', `${flower} are left`);
    const { mainTask } = client;
    if (mainTask?.received === TaskState.Process)
      this.complain('the main tasks went no further', tables.mainline_task.get(mainTask.task_id)!.context);
    const minutes = Object.entries(diary.longest).map(([wait, seconds]) => [wait, seconds / 60]);
    this.reports.push({
      stage,
      days,
      hoursOnline: diary.seconds / HOUR,
      levels: client.levels,
      school: this.exams.best?.type ?? 0,
      exams: this.exams.sat,
      roomDone: diary.roomDone,
      purchases: diary.purchases,
      studies: studies.count - studiesBefore,
      income: client.income / unit(stage),
      flowersADay: (client.flowersEarned - flowersBefore) / days,
      flowersLeft: flower,
      gifts: shop.giftsBought,
      longest: Object.fromEntries(minutes),
    });
    if (stage === MAX_STAGE) return;
    client.ask('game.roomHandler.reqStageUp', {});
    client.loadStage();
    this.exams.beginStage();
    this.stage = this.beginStage();
  }

  // What he says

  private get standing(): Standing {
    const { client, stage } = this;
    const { exp, flower, money } = client.record;
    const { wish } = stage;
    const levelsOf = (type: BuildType, key: 'lv' | 'buy') =>
      client.room.filter((build) => build.type === type).map((build) => build[key]);
    return {
      minutesOnline: Math.round(this.secondsOnline / 60),
      growthDay: exp,
      coins: money,
      coinsSpent: this.coinsSpent,
      income: client.income,
      flowers: flower,
      work: client.slots.map((slot) => slot.lv).join('/'),
      furniture: levelsOf(BuildType.Bedroom, 'lv').join('/'),
      studyItems: levelsOf(BuildType.Study, 'buy').reduce((sum, copies) => sum + copies, 0),
      studies: this.studies.count,
      next: wish ? `${wish.name} for ${wish.price}` : '',
    };
  }

  /** What stands between the player and the next thing to do. */
  private get missing(): string {
    const { client, stage } = this;
    const { shop, wish } = stage;
    const school = this.exams.best?.school_name;
    const coins = wish ? Math.max(0, wish.price - client.record.money) : 0;
    return [
      wish ? `${wish.name} is ${Math.ceil(coins / client.income / 60)} minutes of pay away` : 'nothing is on sale',
      `${shop.usableItems.length} study items can be used`,
      `${shop.missingFurniture.length} levels of furniture are missing`,
      school ? `${school} has admitted him` : 'no school has admitted him',
    ].join(', ');
  }

  /** Everything is said once in a stage. */
  private complain(grievance: string, details: string): void {
    const { stage, exp: growthDay } = this.client.record;
    if (this.complaints.some((known) => known.stage === stage && known.grievance === grievance)) return;
    this.complaints.push({ stage, growthDay, grievance, details });
  }
}
