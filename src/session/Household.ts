import type { ResourceList } from '#app/resource/resourceLists';
import type { Reply, ReplyFields, Route } from '#protocol/routes';
import type { StageAttributes } from '#protocol/routes/attrHandler';
import type { WorkSlot } from '#protocol/routes/workHandler';

/** What becomes of each part of the player's data once the server has sent it. */
export type DataTable = { readonly [R in Route]?: (reply: ReplyFields<R>) => void };

/** What the session asks of the home that it brings the player to. The start of the game hands it in. */
export interface Household {
  /** Who takes which part of the player's data. */
  readonly data: DataTable;

  /** The login is through: starts everything that runs while the player is at home. */
  open(): void;
  /** The child has reached another stage of life: starts what belongs to it. */
  openStage(): void;
  /** Pictures that the child's stage needs before it is shown. */
  stageResources(): ResourceList;
  /** The first time at home since the game or a life began. */
  welcome(): void;
  /** The child is in his room, and not on his way into the next stage of life. */
  isOpen(): boolean;
  /** Shows the room anew, to somebody who is in it already. */
  refresh(): void;
  /** The same in another stage of life. */
  enterStage(): void;
  /** The connection is lost: stops what would go on asking over it. */
  pause(): void;
  /** Stops everything that runs for the current child, and clears his room. */
  close(): void;
  /** Makes place for another child. */
  forgetChild(): void;

  /** It is midnight: asks anew for what the server counts by the day. */
  askForToday(): void;
  /** The child is a day older. */
  growOlder(): void;
  /** A parent has a job that brings coins. */
  isEarning(): boolean;
  takeWork(slots: Iterable<WorkSlot | undefined>): void;
  /** What the coins can buy has changed: red dots may come and go. */
  checkPurse(): void;
  takeAttributes(attributes: StageAttributes): void;
  ownsOutfit(id: number): boolean;
  fetchOutfit(id: number): void;
  /** The player has helped a friend to an outfit. */
  takeThanks(reply: Reply<'game.clothesHandler.reqAddFriendNum'>): void;
}
