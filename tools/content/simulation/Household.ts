import { tables } from '#content/tables';
import { robotPrice } from '#game/module/home/growthRules';
import { drawKind } from '#game/module/trash/trashRules';
import { MONTH_MONEY_SECONDS } from '#game/module/working/workingRules';
import type { HeadlessClient } from './HeadlessClient';

const config = (id: number) => tables.config.get(id)!;
const { data1: MOST_GARBAGE, data2: GARBAGE_SECONDS } = config(7);
const PAID_WITH_FLOWERS = 1;
/** Flowers that a hired robot must leave for presents. */
const FLOWER_RESERVE = 250;

/** What else there is to do at home: sweeping, fetching money, hiring the time robot. Each says whether it was done. */
export class Household {
  /** Millisecond at which the game looks for new garbage. */
  dueAt = 0;

  constructor(
    private readonly client: HeadlessClient,
    private readonly chance: () => number,
  ) {}

  comeBack(): void {
    const { client } = this;
    this.dueAt = client.now + GARBAGE_SECONDS * 1000;
    const work = client.ask('game.workHandler.reqWorkData', {});
    if (!work?.data.outlineMoney) return;
    const { data1: factor, data2: price } = config(106);
    const isMultiplied = client.record.flower >= price;
    client.ask(
      'game.workHandler.reqGetOutMoney',
      isMultiplied ? { double: factor, type: PAID_WITH_FLOWERS } : { double: 1, type: 0 },
    );
  }

  tend(): void {
    const { client } = this;
    if (client.now < this.dueAt) return;
    this.dueAt = client.now + GARBAGE_SECONDS * 1000;
    const { exp, garbage_num } = client.record;
    if (exp >= config(14).data1 && garbage_num < MOST_GARBAGE) client.ask('game.userHandler.reqAddGarbage', {});
  }

  sweep(): boolean {
    const { client } = this;
    if (client.record.garbage_num === 0) return false;
    const kinds = tables.clean_type.filter((kind) => kind.stage_id === client.record.stage);
    const { id } = drawKind(kinds, this.chance())!;
    return client.ask('game.userHandler.reqCleanGarbage', { id }) !== undefined;
  }

  collectMonthMoney(): boolean {
    const { client } = this;
    if (!client.record.stop_work) return false;
    return client.ask('game.userHandler.changeStopWork', { double: MONTH_MONEY_SECONDS.free }) !== undefined;
  }

  /** The first loan is for nothing, and offered to who can't pay for something. */
  borrow(): void {
    const { client } = this;
    if (!client.record.borrow_first) client.ask('game.userHandler.borrowMoney', {});
  }

  /** The time robot comes once a day for nothing, and again while there are flowers to spare. */
  hireRobot(): boolean {
    const { client } = this;
    const { stage, if_change, age_buff_time, age_buff_num, age_count, flower } = client.record;
    if (stage === 1 || if_change || age_buff_time > client.now / 1000) return false;
    const isFree = age_buff_num < config(70).data1;
    const price = robotPrice(age_count, { base: config(103).data2, more: config(133).data2, from: config(133).data1 });
    if (!isFree && flower < FLOWER_RESERVE + price) return false;
    return client.ask('game.userHandler.addAgeBuff', { type: isFree ? 0 : PAID_WITH_FLOWERS }) !== undefined;
  }
}
