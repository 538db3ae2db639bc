import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { CircleCellUI } from '#ui/skin/emergency/CircleCellUI';

export enum CircleCellType {
  /** The end of the list. */
  Empty = 0,
  /** Whose posts these are. */
  Top = 1,
  Base = 2,
}

/** One entry of the friends’ circle. */
export interface CircleRow {
  type: CircleCellType;
  post?: EmergencyInfo;
  isUnread?: boolean;
}

const END_HEIGHT = 130;
const ASLEEP_HEIGHT = 260;

/** Shows whatever entry it is given, and is as high as that needs. */
export class CircleCell extends CircleCellUI.Base {
  private row: CircleRow = { type: CircleCellType.Empty };

  constructor() {
    super();
    this.labEmpty.text = GameUtil.getDictionaryByKey(TextId.noPostsYet);
  }

  get postId(): number | undefined {
    return this.row.post?.event_id;
  }

  /** `isAlone` when there is nothing to read but this. */
  init(row: CircleRow, isAlone = false): void {
    this.row = row;
    this.label = row.post ? `post${row.post.event_id}` : CircleCellType[row.type];
    const { viewTop, viewBase, imgEmpty, labEmpty } = this;
    viewTop.visible = row.type === CircleCellType.Top;
    viewBase.visible = row.type === CircleCellType.Base;
    imgEmpty.visible = labEmpty.visible = isAlone;
    this.height = isAlone ? ASLEEP_HEIGHT : END_HEIGHT;
    if (row.type === CircleCellType.Top) viewTop.init();
    if (row.type !== CircleCellType.Empty) this.initUI();
  }

  /** Draws the same again: something was said. */
  initUI(): void {
    const { post, isUnread = false } = this.row;
    if (post) this.viewBase.init(post, isUnread);
    this.height = (post ? this.viewBase : this.viewTop).height;
  }
}
