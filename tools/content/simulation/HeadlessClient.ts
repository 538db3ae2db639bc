import type { Context } from '#server/handler';
import { roomOf } from '#server/state/room';
import { beginSession } from '#server/state/moments';
import { wardrobeState } from '#server/state/wardrobe';
import { workState } from '#server/state/work';
import type { SoloPlayer } from '#server/testing/soloPlayer';
import { TaskState } from '#protocol/enums/TaskState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { MainTaskRecord } from '#protocol/routes/mtaskHandler';
import type { WorkSlot } from '#protocol/routes/workHandler';
import type { Body, ReplyFields, Route } from '#protocol/routes';

/** The game without its screens: sends what the game would send, and knows what the game would show. */
export class HeadlessClient {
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
    return workState.of(this.seat.player).slots;
  }

  owns(outfit: number): boolean {
    return wardrobeState.of(this.seat.player).some(({ clothes_id, own }) => clothes_id === outfit && own);
  }

  /** The main task that the home screen shows. */
  get mainTask(): MainTaskRecord | undefined {
    const open = [...this.mainTasks.values()].filter(({ received }) => received !== TaskState.Received);
    return open.sort((a, b) => a.order - b.order)[0];
  }

  /** Asks for something that the player may expect to get. Nothing comes back when it is refused. */
  ask<R extends Route>(route: R, body: Body<R>): ReplyFields<R> | undefined {
    const { reply, pushes } = this.seat.ask(route, body);
    for (const [name, task] of pushes) if (name === 'onMtaskData') this.learnTask(task as MainTaskRecord);
    if (reply.code === 200) return reply as ReplyFields<R>;
    this.onRefusal(route, reply.code, body);
    return undefined;
  }

  /** Does for the player what no request does yet. */
  arrange(work: (context: Context) => void): void {
    this.seat.world.run(this.seat.player, 'arrange', (context) => {
      work(context);
      return {};
    });
  }

  logIn(): void {
    this.arrange(beginSession);
    this.loadStage();
  }

  /** What the game asks for at each login and when a new stage begins. */
  loadStage(): void {
    this.ask('game.roomHandler.reqRoomData', {});
    this.mainTasks.clear();
    const tasks = this.ask('game.mtaskHandler.reqMtaskData', {});
    for (const task of Object.values(tasks?.data ?? {})) this.learnTask(task);
  }

  private learnTask(task: MainTaskRecord): void {
    this.mainTasks.set(task.task_id, task);
  }
}
