import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { moodState, studyEnergy } from '#game/module/home/homeRules';
import { energyPerSecond } from '#game/module/home/recoveryRules';
import { studySpeedAt } from '#game/module/home/studyRules';
import { reduced, studyTimeTalents } from '#game/module/specialty/talentRules';
import { attributeNames } from '#protocol/attributeNames';
import { EnergyState } from '#protocol/enums/EnergyState';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { MoodState } from '#protocol/enums/MoodState';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { HeadlessClient } from './HeadlessClient';
import type { Shop } from './Shop';
import type { Talents } from './Talents';

type StudyItem = Tables['decorate_train_type'];

const config = (id: number) => tables.config.get(id)!;
const FULL_ENERGY = 95;
const PAID_WITH_FLOWERS = 1;

/** How the player teaches the child: choosing what to study, letting him rest, hiring a teacher. */
export class Studies {
  /** Studies begun. */
  count = 0;

  constructor(
    private readonly client: HeadlessClient,
    private readonly talents: Talents,
    private readonly chance: () => number,
  ) {}

  get isRunning(): boolean {
    return this.client.record.learn_id > 0;
  }

  get isResting(): boolean {
    return this.client.record.energy_state !== EnergyState.No;
  }

  /** Millisecond at which the study is over, if its speed stays as it is. */
  get dueAt(): number {
    const { record } = this.client;
    const item = tables.decorate_train_type.find((row) => row.build_id === record.learn_id);
    if (!item) return Number.POSITIVE_INFINITY;
    const seconds = (record.learn_exp / item.add_exp) * this.secondsFor(item);
    return record.learn_time + Math.ceil((100_000 * seconds) / this.speed);
  }

  tend(): void {
    const { client } = this;
    const item = tables.decorate_train_type.find((row) => row.build_id === client.record.learn_id);
    if (item && this.dueAt <= client.now) client.ask('game.roomHandler.reqEndLearn', { train_type: item.train_type });
  }

  /** What the child has now; the server counts it when it is asked. */
  get energy(): number {
    const { record, now } = this.client;
    const seconds = now / 1000 - record.energy_time;
    const rate = energyPerSecond(record.energy_state, tables.config, this.talents.effect(SpecialtyId.EnergyAdd));
    return Math.min(this.mostEnergy, record.energy_num + seconds * rate);
  }

  get isRested(): boolean {
    return this.energy >= this.mostEnergy;
  }

  private get mostEnergy(): number {
    return 100 + this.talents.effect(SpecialtyId.EnergyMax);
  }

  /** Begins what fits into the time, or sends a tired child to rest. False when there is nothing to do. */
  go(shop: Shop, secondsLeft: number, mayRunOn: boolean): boolean {
    const { client } = this;
    if (this.isRunning || client.record.out_id || (this.isResting && this.energy < FULL_ENERGY)) return false;
    const usable = shop.usableItems;
    if (usable.length === 0) return false;
    const affordable = usable.filter((item) => this.energyFor(item) <= this.energy);
    if (affordable.length === 0) return this.rest(secondsLeft);
    const speed = this.speed / 100;
    const fitting = affordable.filter((item) => mayRunOn || this.secondsFor(item) / speed <= secondsLeft);
    const [best] = fitting.sort((a, b) => this.worthOf(b, shop) - this.worthOf(a, shop));
    const { mainTask } = client;
    const isAsked = ({ build_id }: StudyItem) =>
      mainTask?.type === MainTaskType.USE_STUDY && mainTask.tagk === build_id;
    const item = fitting.find(isAsked) ?? best;
    return item !== undefined && this.begin(item);
  }

  begin({ build_id, add_exp, decline_energy }: StudyItem): boolean {
    const { client } = this;
    client.ask('game.userHandler.sysEnergyState', { state: EnergyState.No, type: 0 });
    const isBadDay = moodState(client.record.mood_user) === MoodState.BAD && this.chance() * 100 < config(127).data1;
    if (isBadDay) {
      client.ask('game.userHandler.subEnergy', { num: this.energyFor({ decline_energy }) });
      return true;
    }
    this.count++;
    return client.ask('game.roomHandler.reqBeginLearn', { build_id, learn_exp: add_exp }) !== undefined;
  }

  /** A teacher pays off while there is time for several studies. */
  hireTeacher(secondsLeft: number): boolean {
    const { client } = this;
    const { record } = client;
    const isThere = record.learn_buff > client.now / 1000;
    if (isThere || !this.isRunning || secondsLeft < 300 || record.flower < 5 * config(108).data2) return false;
    return client.ask('game.roomHandler.reqSetLearnBuff', { type: PAID_WITH_FLOWERS }) !== undefined;
  }

  private rest(secondsLeft: number): boolean {
    const { client } = this;
    if (this.isResting) return false;
    const isQuick = secondsLeft > 200 && client.record.flower >= 5 * config(104).data2;
    const state = isQuick ? EnergyState.QukickRecover : EnergyState.NormalRecover;
    return (
      client.ask('game.userHandler.sysEnergyState', { state, type: isQuick ? PAID_WITH_FLOWERS : 0 }) !== undefined
    );
  }

  private secondsFor({ time, train_type }: StudyItem): number {
    return reduced(time, this.talents.effect(studyTimeTalents[train_type]));
  }

  private energyFor({ decline_energy }: Pick<StudyItem, 'decline_energy'>): number {
    const { data1: saved, data2: added } = config(126);
    return studyEnergy(decline_energy, moodState(this.client.record.mood_user), saved, added);
  }

  /** Points a second, and more for an attribute that lags behind. */
  private worthOf({ add_exp, time, train_type }: StudyItem, shop: Shop): number {
    const pointsOf = (attribute: number) => this.client.record[attributeNames[attribute as 1]!];
    const least = Math.min(...shop.attributes.map(pointsOf));
    return add_exp / time / (1 + (pointsOf(train_type) - least) / 1500);
  }

  /** Percent. */
  private get speed(): number {
    const { record, now } = this.client;
    return studySpeedAt(now, {
      teacherEnd: record.learn_buff,
      slowDownEnd: record.learn_debuff,
      teacher: config(4).data2,
      slowDown: config(8).data1,
      partners: 0,
      mood: moodState(record.mood_user) === MoodState.BAD ? config(125).data1 : 100,
    });
  }
}
