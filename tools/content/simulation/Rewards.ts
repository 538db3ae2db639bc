import { tables } from '#content/tables';
import { studyGoal } from '#game/module/achievement/achievementRules';
import { PASS_WAY } from '#game/module/life/lifeRules';
import { minutesToday, stateOfHour } from '#game/module/mall/mallRules';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import { TaskState } from '#protocol/enums/TaskState';
import { dayOf } from '#server/world/ServerClock';
import type { HeadlessClient } from './HeadlessClient';

const config = (id: number) => tables.config.get(id)!;

/** What the player only has to take: the present of the day, and the rewards for what he has done anyway. */
export class Rewards {
  constructor(private readonly client: HeadlessClient) {}

  take(): void {
    this.signIn();
    this.takeDailyTasks();
    this.takeAchievements();
    this.takeLifeTasks();
    this.takeFromShop();
  }

  private signIn(): void {
    const { client } = this;
    const { sign_day, sign_time, exp } = client.record;
    const isIntroduced = exp >= config(116).data1;
    if (isIntroduced && sign_day < tables.sign_in_type.length && sign_time !== dayOf(client.now))
      client.ask('game.userHandler.reqSign', {});
  }

  private takeDailyTasks(): void {
    const { client } = this;
    const tasks = Object.values(client.ask('game.taskHandler.reqTaskData', {})?.data ?? {});
    const done = tasks.filter((task) => task.num >= Number(tables.daily_task_type.get(task.task_id)!.task_condition));
    for (const { received, type } of done) if (!received) client.ask('game.taskHandler.reqGetDayReward', { type });
    if (done.length === tasks.length && !client.record.daily_task) client.ask('game.taskHandler.reqGetReward', {});
  }

  private takeAchievements(): void {
    const { client } = this;
    const achievements = Object.values(client.ask('game.achievmentHandler.reqAchievmentData', {})?.data ?? {});
    for (const { achievment_id, num, status } of achievements) {
      const row = tables.achievement_type.get(achievment_id)!;
      const isReached = row.lv ? client.levels[row.train - 1]! >= row.lv : num >= studyGoal(row).times;
      if (isReached && !status) client.ask('game.achievmentHandler.reqGetAchievment', { achievment_id });
    }
  }

  /** Each reward lets the next task of its place follow, which may be done as well. The first stage gives double. */
  private takeLifeTasks(): void {
    const { client } = this;
    for (let isNews = true; isNews; ) {
      const tasks = Object.values(client.ask('game.staskHandler.reqStaskData', {})?.data ?? {});
      const done = tasks.filter((task) => task.received === TaskState.Available && isFree(task.stask_id));
      for (const { stask_id } of done) {
        const { double } = tables.grow_task.get(stask_id)!;
        client.ask('game.staskHandler.reqGetReward', { task_id: stask_id, double });
      }
      isNews = done.length > 0;
    }
  }

  /** What the shopkeeper gives without a film: the parcels of the day, flowers for the time spent here. */
  private takeFromShop(): void {
    const { client } = this;
    client.ask('game.userHandler.addOnLineTime', { time: HOUR });
    const claims = client.ask('game.shopHandler.reqShopData', {})?.data ?? {};
    const take = ({ id }: { id: number }) => client.ask('game.shopHandler.getShop', { id });

    const parcels = freeGoods(ShopType.Time);
    const hours = parcels.map(({ get_condition }) => get_condition);
    const { state, index } = stateOfHour(claims[ShopType.Time] ?? NONE, hours, client.now);
    if (state === ShopReceiveState.CanReceive) take(parcels[index]!);

    const online = claims[ShopType.Online] ?? NONE;
    const minutes = minutesToday(online, client.record.onLineTime);
    const waiting = freeGoods(ShopType.Online).slice(online.num);
    for (const flowers of waiting) if (flowers.get_condition <= minutes) take(flowers);
  }
}

const HOUR = 3600;
const NONE = { num: 0, time: 0 };
const freeGoods = (type: ShopType) => tables.shop_type.filter(({ shop_id }) => shop_id === type);

const isFree = (task: number): boolean => tables.grow_task.get(task)!.way !== PASS_WAY;
