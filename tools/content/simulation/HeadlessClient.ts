import { tables } from '#content/tables';
import { attrLevel } from '#game/module/home/homeRules';
import { totalIncome } from '#game/module/working/workingRules';
import { attributeNames } from '#protocol/attributeNames';
import { TaskState } from '#protocol/enums/TaskState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Body, ReplyFields, Route } from '#protocol/routes';
import type { MainTaskRecord } from '#protocol/routes/mtaskHandler';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { WorkSlot } from '#protocol/routes/workHandler';
import { beginSession } from '#server/state/moments';
import type { PlayerState } from '#server/state/playerState';
import { roomOf } from '#server/state/room';
import { wardrobeState } from '#server/state/wardrobe';
import { workState } from '#server/state/work';
import type { SoloPlayer } from '#server/testing/soloPlayer';

/** The game without its screens: sends what the game would send, and knows what the game would show. */
export class HeadlessClient {
  /** All that ever came in. */
  flowersEarned = 0;
  private readonly mainTasks = new Map<number, MainTaskRecord>();

  constructor(
    private readonly seat: SoloPlayer,
    private readonly onRefusal: (route: Route, code: number, body: object) => void,
  ) {}

  /** Milliseconds. */
  get now(): number {
    return this.seat.world.clock.now();
  }

  set now(now: number) {
    this.seat.world.clock.set(now);
  }

  get record(): PlayerRecord {
    return this.seat.player.record;
  }

  get room(): BuildRecord[] {
    return roomOf(this.seat.player);
  }

  get slots(): WorkSlot[] {
    return this.stateOf(workState).slots;
  }

  /** Coins a second. */
  get income(): number {
    const rows = tables.work_type.filter((row) => row.stage_id === this.record.stage);
    return totalIncome(rows, this.slots);
  }

  /** Levels of the five attributes. */
  get levels(): number[] {
    return levelRows.map(({ name, rows }) => attrLevel(rows, this.record[name]).lv);
  }

  /** What the game knows of a feature. */
  stateOf<Value>(state: PlayerState<Value>): Value {
    return state.of(this.seat.player);
  }

  owns(outfit: number): boolean {
    return this.stateOf(wardrobeState).some(({ clothes_id, own }) => clothes_id === outfit && own);
  }

  /** The main task that the home screen shows. */
  get mainTask(): MainTaskRecord | undefined {
    const open = [...this.mainTasks.values()].filter(({ received }) => received !== TaskState.Received);
    return open.sort((a, b) => a.order - b.order)[0];
  }

  /** Asks for something that the player may expect to get. Nothing comes back when it is refused. */
  ask<R extends Route>(route: R, body: Body<R>): ReplyFields<R> | undefined {
    const { flower } = this.record;
    const { reply, pushes } = this.seat.ask(route, body);
    this.flowersEarned += Math.max(0, this.record.flower - flower);
    for (const [name, task] of pushes) if (name === 'onMtaskData') this.learnTask(task as MainTaskRecord);
    if (reply.code === 200) return reply as ReplyFields<R>;
    this.onRefusal(route, reply.code, body);
    return undefined;
  }

  logIn(): void {
    this.seat.world.run(this.seat.player, 'login', (context) => {
      beginSession(context);
      return {};
    });
    this.loadStage();
  }

  /** What the game asks for at each login and when a new stage begins. */
  loadStage(): void {
    this.ask('game.roomHandler.reqRoomData', {});
    this.mainTasks.clear();
    const tasks = this.ask('game.mtaskHandler.reqMtaskData', {});
    for (const task of Object.values(tasks?.data ?? {})) this.learnTask(task);
  }

  /** Takes the reward of the main task, if it is done. */
  claimTask(): boolean {
    const { mainTask } = this;
    if (mainTask?.received !== TaskState.Available) return false;
    const reply = this.ask('game.mtaskHandler.reqGetReward', { task_id: mainTask.task_id });
    if (reply) this.learnTask(reply.cur_road_blocks);
    return reply !== undefined;
  }

  private learnTask(task: MainTaskRecord): void {
    this.mainTasks.set(task.task_id, task);
  }
}

const levelRows = Object.entries(attributeNames).map(([type, name]) => ({
  name,
  rows: tables.train_type.filter((row) => row.type === Number(type)),
}));
