import { tables } from '#content/tables';
import { GiftState, giftState } from '#game/module/decoration/decorationRules';
import { robotPrice } from '#game/module/home/growthRules';
import { ageSpeed, attrLevel, daySeconds, moodState, studyEnergy } from '#game/module/home/homeRules';
import { energyPerSecond, moodOutside } from '#game/module/home/recoveryRules';
import { moodForStudy } from '#game/module/home/studyRules';
import { isMonthOver, MONTH_MONEY_SECONDS, paidSecondsAway } from '#game/module/working/workingRules';
import { EnergyState } from '#protocol/enums/EnergyState';
import { ItemType } from '#protocol/enums/ItemType';
import { MoodState } from '#protocol/enums/MoodState';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { type Habits, habits, type Player, secondsAfter } from './habits';
import { StageGoods, type StudyItem } from './StageGoods';

const HOUR = 3600;
const DAY = 24 * HOUR;
const STEP = 2;
const LAST_STAGE = 8;
const FIRST_ATTRIBUTE = ItemType.DE;
const config = tables.config;
const setting = (id: number) => config.get(id)!;

/** How a stage went, for the report and the tests. */
export interface StageReport {
  stage: number;
  days: number;
  hoursOnline: number;
  /** Levels of the five attributes at the end. */
  levels: number[];
  /** Best school passed: 1 to 3, 0 for none. */
  school: number;
  /** Part of the stage's time after which the room was complete. */
  roomDone: number;
  purchases: number;
  studies: number;
  /** Longest time online without a purchase, in minutes. */
  longestWithoutPurchase: number;
  /** Longest time online with nothing to study and nothing payable, in minutes. */
  longestIdle: number;
  /** Minutes online after the last growth day until the child could move on. */
  waitedAtEnd: number;
  /** Coins a second at the end, in coins of the first stage. */
  income: number;
}

/** Somebody who plays the whole childhood by the tables, with no adverts, friends or battles. */
export class SimulatedPlayer {
  readonly reports: StageReport[] = [];
  /** Sum of the attribute levels at each birthday. */
  readonly birthdays: number[] = [];
  readonly purchases: { name: string; price: number; online: number }[] = [];
  goods = new StageGoods(1);
  coins = 100;
  flowers = 50;
  online = 0;

  private readonly habits: Habits;
  private readonly points = [0, 0, 0, 0, 0, 0];
  private time = 0;
  private energy = 100;
  private mood = 100;
  private isResting = false;
  private study?: { item: StudyItem; secondsLeft: number };
  private outing?: { end: number; hours: number };
  private teacherUntil = 0;
  private robotUntil = 0;
  private robotsToday = 0;
  private growthDay = 0;
  private dayLeft = daySeconds(tables.age_type, 0);
  private lastMonthMoney = 0;
  private school = 0;
  private examTried = false;
  private sinceTap = 0;
  private lifeTasks = 0;
  private dice = 7;
  private stage = this.beginStage();

  constructor(kind: Player) {
    this.habits = habits[kind];
  }

  /** Plays on to the end of a stage, or for so many seconds online. */
  play({ toStage = LAST_STAGE, online = Number.POSITIVE_INFINITY } = {}): this {
    for (let day = 0; this.reports.length < toStage && this.online < online; day++) {
      this.receiveDailyGifts(day);
      this.habits.visits.forEach(({ hour, minutes }, visit) => {
        const begin = day * DAY + hour * HOUR;
        this.comeBack(begin);
        if (day === 0 && visit === 0) this.followGuide();
        const gap = secondsAfter(this.habits, visit);
        const end = begin + minutes * 60;
        while (this.time < end && this.reports.length < toStage && this.online < online) this.step(end, gap);
        this.goOut(gap);
      });
    }
    return this;
  }

  // The time away

  private comeBack(now: number): void {
    const away = this.time === 0 ? 0 : now - this.time;
    this.time = now;
    if (this.study) this.studyOn(away);
    this.recover(away);
    this.isResting = false;
    if (this.outing && now >= this.outing.end) this.comeHome(this.outing.hours);
    const { income, slots } = this.goods;
    const levels = slots.map((slot) => slot.level);
    const { data1: factor, data2: price } = setting(106);
    const isMultiplied = away > 0 && this.spendFlowers(price);
    this.coins += paidSecondsAway(away, levels) * income * (isMultiplied ? factor : 1);
  }

  private goOut(gap: number): void {
    if (this.study || this.outing || gap < HOUR) return;
    const hours = Math.min(4, Math.floor(gap / HOUR));
    this.outing = { hours, end: this.time + hours * HOUR };
  }

  private comeHome(hours: number): void {
    this.outing = undefined;
    this.mood = Math.min(100, moodOutside(this.mood, 0, hours * HOUR, setting(124).data1).mood);
    const trips = tables.out_type.filter((trip) => trip.stage_id === this.goods.stage && trip.time === hours * 60);
    const trip = trips[Math.floor(this.chance() * trips.length)]!;
    for (const [type = 0, amount = 0] of trip.reward2.split('_').map((reward) => reward.split(':').map(Number))) {
      const attribute = type - FIRST_ATTRIBUTE + 1;
      if (this.points[attribute] === undefined) this.coins += amount * this.goods.income;
      else this.points[attribute] += amount;
    }
  }

  /** Daily windows, tasks and the wheel; the first week's sign-in. */
  private receiveDailyGifts(day: number): void {
    this.robotsToday = 0;
    const signIn = tables.sign_in_type[day];
    const isFlowers = signIn?.data === ItemType.FLOWER;
    const linkMatch = this.chance() < this.habits.linkMatches ? 50 : 0;
    const windows = 50 * Math.min(2, this.habits.visits.length - 1);
    this.flowers += setting(5).data2 + 20 + windows + linkMatch + (isFlowers ? signIn.num : 0);
    if (day > 0) this.coins += 5 * 250 * this.goods.income;
  }

  // Online

  /** The first minutes are led: a bed, two levels of work and a first study, all for nothing. */
  private followGuide(): void {
    this.goods.room[0]!.level = 1;
    this.coins = 300;
    const phone = this.goods.items.find((item) => item.row.build_id === 20003)!;
    phone.copies = 1;
    this.begin(phone, 0);
  }

  private step(end: number, gap: number): void {
    this.time += STEP;
    this.online += STEP;
    this.coins += this.goods.income * STEP;
    this.recover(STEP);
    this.grow();
    if (this.study) this.studyOn(STEP);
    else if (!this.isResting && !this.outing) this.chooseStudy(end, gap);
    this.sinceTap += STEP;
    if (this.sinceTap >= this.habits.secondsForPurchase) this.buyNext();
    this.giveGift();
    if (this.online % 60 === 0) this.sweep();
    if (this.online % 120 === 0) this.takeExam();
    this.noteIdleness();
    if (this.canMoveOn()) this.endStage();
  }

  private recover(seconds: number): void {
    const state = this.isResting ? EnergyState.NormalRecover : EnergyState.No;
    this.energy = Math.min(100, this.energy + seconds * energyPerSecond(state, config, 0));
    if (this.energy >= 95) this.isResting = false;
  }

  private grow(): void {
    if (this.isGrown) {
      this.stage.waited += STEP;
      return;
    }
    this.hireRobot();
    const { data1: percent, data2: seconds } = setting(63);
    this.dayLeft -= (STEP * ageSpeed(this.robotUntil - this.time, percent, seconds)) / 100;
    if (this.dayLeft > 0) return;
    this.growthDay++;
    this.dayLeft += daySeconds(tables.age_type, Math.floor(this.growthDay / 365));
    if (this.growthDay % 365 === 0) this.birthdays.push(this.levels.reduce((sum, level) => sum + level, 0));
    if (isMonthOver(this.growthDay, this.lastMonthMoney, setting(122).data1)) {
      this.lastMonthMoney = this.growthDay;
      this.coins += MONTH_MONEY_SECONDS.free * this.goods.income;
    }
    const lifeTasks = Math.floor(
      ((this.growthDay - this.stage.firstDay) / (this.stage.lastDay - this.stage.firstDay)) * 25,
    );
    if (lifeTasks > this.lifeTasks) {
      this.lifeTasks = lifeTasks;
      this.flowers += 20;
      this.coins += 120 * this.goods.income;
    }
  }

  /** The time robot comes once a day for nothing, and again while there are flowers to spare. */
  private hireRobot(): void {
    if (this.goods.stage === 1 || this.robotUntil > this.time) return;
    const paid = this.robotsToday - setting(70).data1;
    const prices = { base: setting(103).data2, more: setting(133).data2, from: setting(133).data1 };
    const price = paid < 0 ? 0 : robotPrice(paid, prices);
    if (price > 0 && this.flowers < 260) return;
    this.flowers -= price;
    this.robotsToday++;
    this.robotUntil = this.time + setting(63).data2;
  }

  private chooseStudy(end: number, gap: number): void {
    const usable = this.goods.items.filter((item) => this.goods.isUsable(item));
    const mood = moodState(this.mood);
    const { data1: saved, data2: added } = setting(126);
    const costOf = (item: StudyItem) => studyEnergy(item.row.decline_energy, mood, saved, added);
    const affordable = usable.filter((item) => costOf(item) <= this.energy);
    if (usable.length > 0 && affordable.length === 0) {
      const { data2: price } = setting(104);
      if (this.flowers > 60 && end - this.time > 200 && this.spendFlowers(price)) this.energy = 100;
      else this.isResting = true;
      return;
    }
    const secondsLeft = (end - this.time) * (this.time < this.teacherUntil ? 2 : 1);
    // Towards the end of a visit he goes out, unless he is in such a good mood that a long study may run on by itself.
    const fitting = affordable.filter(({ row }) => row.time <= secondsLeft || gap < HOUR || this.mood > 60);
    const [best] = fitting.sort((a, b) => this.worthOf(b) - this.worthOf(a));
    if (!best) return;
    this.energy -= costOf(best);
    if (mood === MoodState.BAD && this.chance() < setting(127).data1 / 100) return;
    this.begin(best, moodForStudy(best.row));
    const { data2: teacherPrice } = setting(108);
    if (
      this.flowers >= 100 &&
      this.time > this.teacherUntil &&
      end - this.time > 300 &&
      this.spendFlowers(teacherPrice)
    )
      this.teacherUntil = this.time + setting(4).data1 * 60;
  }

  /** Points a second, and more for an attribute that lags behind. */
  private worthOf({ row }: StudyItem): number {
    const least = Math.min(...this.attributes.map((attribute) => this.points[attribute]!));
    return row.add_exp / row.time / (1 + (this.points[row.train_type]! - least) / 1500);
  }

  private begin(item: StudyItem, moodCost: number): void {
    item.used++;
    this.mood = Math.max(0, this.mood - moodCost);
    this.study = { item, secondsLeft: item.row.time };
    this.stage.studies++;
  }

  private studyOn(seconds: number): void {
    const speed = this.time < this.teacherUntil ? 1 + setting(4).data2 / 100 : 1;
    const study = this.study!;
    study.secondsLeft -= seconds * speed * (moodState(this.mood) === MoodState.BAD ? setting(125).data1 / 100 : 1);
    if (study.secondsLeft > 0) return;
    study.item.finished++;
    this.points[study.item.row.train_type]! += study.item.row.add_exp;
    this.study = undefined;
  }

  private buyNext(): void {
    this.sinceTap = 0;
    const secondsLeft = (this.stage.lastDay - this.growthDay) * this.dayLeft;
    const byNeed = this.attributes.sort((a, b) => this.points[a]! - this.points[b]!);
    const offers = this.goods.offers(0.3 * secondsLeft * this.habits.patience, byNeed);
    this.stage.isSomethingPayable = offers.some((offer) => offer.price <= this.coins);
    const [next] = offers.sort((a, b) => a.appeal - b.appeal);
    if (!next || next.price > this.coins) return;
    this.coins -= next.price;
    next.buy();
    this.purchases.push({ name: next.name, price: next.price, online: this.online });
    this.stage.purchases++;
    this.stage.lastPurchase = this.online;
    // About every sixth purchase finishes a main task.
    if (this.stage.purchases % 6 === 0) this.coins += 90 * this.goods.income;
    if (this.goods.isRoomComplete) this.stage.roomDone ??= this.online;
  }

  private giveGift(): void {
    const gift = this.goods.gifts.find(({ row, shelf, copies }) => {
      if (giftState(row, copies, this.growthDay) !== GiftState.ForSale) return false;
      if (shelf.purchase_type === PurchaseType.Flower) return this.flowers >= shelf.cost + 40;
      return this.goods.isRoomComplete && this.coins >= shelf.cost;
    });
    if (!gift) return;
    if (gift.shelf.purchase_type === PurchaseType.Flower) this.flowers -= gift.shelf.cost;
    else this.coins -= gift.shelf.cost;
    gift.copies++;
    this.points[gift.row.type]! += gift.row.exp;
  }

  /** A piece of garbage a minute. */
  private sweep(): void {
    const kinds = tables.clean_type.filter((kind) => kind.stage_id === this.goods.stage);
    const kind = kinds[Math.floor(this.chance() * kinds.length)]!;
    const [type = 0, , amount = 0] = kind.reward.split(':').map(Number);
    if (this.chance() < kind.reward_chance / 100) this.points[type - FIRST_ATTRIBUTE + 1]! += amount;
  }

  private takeExam(): void {
    this.examTried = false;
    for (const school of tables.school_type) {
      if (school.stage_id !== this.goods.stage || school.id <= this.school) continue;
      const isOpen = school.enrollment_time
        .split('|')
        .some((day) => this.growthDay >= Number(day) && this.growthDay < Number(day) + school.duration);
      const isReady = school.condition.split('|').every((pair) => {
        const [attribute = 0, level = 0] = pair.split(':').map(Number);
        return this.levels[attribute - 1]! >= level;
      });
      if (!isOpen || !isReady) continue;
      this.examTried = true;
      if (this.chance() < 0.35) this.school = school.id;
    }
  }

  // Stages

  private canMoveOn(): boolean {
    if (!this.isGrown || this.examTried || !this.goods.isRoomComplete) return false;
    const hasExams = tables.school_type.some((school) => school.stage_id === this.goods.stage);
    return !hasExams || this.schoolLevel > 0;
  }

  private endStage(): void {
    const { stage, goods } = this;
    const lasted = this.online - stage.online;
    this.reports.push({
      stage: goods.stage,
      days: (this.time - stage.time) / DAY,
      hoursOnline: lasted / HOUR,
      levels: this.levels,
      school: this.schoolLevel,
      roomDone: (stage.roomDone! - stage.online) / lasted,
      purchases: stage.purchases,
      studies: stage.studies,
      longestWithoutPurchase: stage.longestWithoutPurchase / 60,
      longestIdle: stage.longestIdle / 60,
      waitedAtEnd: stage.waited / 60,
      income: goods.income / 110 ** (goods.stage - 1),
    });
    if (goods.stage === LAST_STAGE) return;
    this.study = undefined;
    this.goods = new StageGoods(goods.stage + 1);
    this.stage = this.beginStage();
  }

  private beginStage() {
    const { stage } = this.goods;
    // The first slot's free levels are taken at once.
    this.goods.slots[0]!.level = 2;
    this.lifeTasks = 0;
    const ages = tables.age_type.filter((age) => age.stage_id === stage);
    return {
      firstDay: ages[0]!.exp,
      lastDay: ages[0]!.max_exp,
      time: this.time,
      online: this.online,
      purchases: 0,
      studies: 0,
      waited: 0,
      lastPurchase: this.online,
      isSomethingPayable: true,
      idle: 0,
      longestIdle: 0,
      longestWithoutPurchase: 0,
      roomDone: undefined as number | undefined,
    };
  }

  private noteIdleness(): void {
    const { stage } = this;
    const isBusy = this.study || this.isResting || stage.isSomethingPayable;
    stage.idle = isBusy ? 0 : stage.idle + STEP;
    stage.longestIdle = Math.max(stage.longestIdle, stage.idle);
    stage.longestWithoutPurchase = Math.max(stage.longestWithoutPurchase, this.online - stage.lastPurchase);
  }

  private get isGrown(): boolean {
    return this.growthDay >= this.stage.lastDay;
  }

  /** 1 to 3 for the stage's best school passed, 0 for none. */
  private get schoolLevel(): number {
    const school = tables.school_type.get(this.school);
    return school?.stage_id === this.goods.stage ? school.type : 0;
  }

  private get attributes(): number[] {
    return [...new Set(this.goods.items.map((item) => item.row.train_type as number))];
  }

  /** Levels of the five attributes. */
  private get levels(): number[] {
    return this.points.slice(1).map((points, index) => {
      const rows = levelRows[index]!;
      return attrLevel(rows, points).lv;
    });
  }

  private spendFlowers(price: number): boolean {
    if (this.flowers < price) return false;
    this.flowers -= price;
    return true;
  }

  /** The same life every time. */
  private chance(): number {
    this.dice = (this.dice * 16_807) % 2_147_483_647;
    return this.dice / 2_147_483_647;
  }
}

const levelRows = [1, 2, 3, 4, 5].map((type) => tables.train_type.filter((row) => row.type === type));
