import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import type { GuideItem } from '#app/guide/GuideItem';
import { Box, clock, ease } from '#engine';
import { ExaminationController } from '#game/module/examination/ExaminationController';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { ownPlayer } from '#session/ownPlayer';
import { EmergencyController } from '../EmergencyController';
import { EmergencyGuideItem } from './EmergencyGuideItem';
import { EmergencyItem } from './EmergencyItem';
import { EmergencyRow } from './EmergencyRow';
import { EmergencySchoolItem } from './EmergencySchoolItem';
import { EmergencyDay30Item, EmergencyGroupItem, EmergencyYearItem, RedPacketItem } from './redPacketItems';

const DISTANCE_Y = -130;
const MOVE_MS = 400;

/** News that nobody tells again: letters and packets that wait to be opened, and guests that a guide announces. */
const LASTING = [
  ProcessingEventType.School,
  ProcessingEventType.Guide,
  ProcessingEventType.RedPacketGroup,
  ProcessingEventType.RedPacketDay,
  ProcessingEventType.RedPacketDay30,
];

const newEventRow = () => ObjectPool.take(PoolSign.EmergencyItem, () => new EmergencyItem());

/** For the other kinds of packet there is nothing to see here. */
const redPacketRows: Partial<Record<ProcessingEventType, () => RedPacketItem>> = {
  [ProcessingEventType.RedPacketGroup]: () =>
    ObjectPool.take(PoolSign.EmergencyGroupItem, () => new EmergencyGroupItem()),
  [ProcessingEventType.RedPacketDay]: () => ObjectPool.take(PoolSign.EmergencyYearItem, () => new EmergencyYearItem()),
  [ProcessingEventType.RedPacketDay30]: () => new EmergencyDay30Item(),
};

/** The news at the right edge of the home screen, the newest at the bottom. */
export class EmergencyBox extends Box {
  constructor() {
    super();
    listenWhileThere(this, (...news: [ProcessingEventType, number]) => this.onNewEvent(...news), EventName.NewEvent);
    listenWhileThere(this, (item: GuideItem) => this.onNewGuideEvent(item), EventName.NewGuideEvent);
    listenWhileThere(
      this,
      (...news: [ProcessingEventType, RedPacket]) => this.onRedpackEvent(...news),
      EventName.RedPacketEvent,
    );
    listenWhileThere(
      this,
      (kind: ProcessingEventType, id = 0) => this.hide((row) => row.kind === kind && row.id === id),
      EventName.RemoveEventProcessing,
    );
    listenWhileThere(this, (packet?: RedPacket) => this.removeRedPacket(packet), EventName.OPENED_RED_PACKET);
    listenWhileThere(this, () => this.init(), EventName.Relogin);
    this.init();
  }

  private get events() {
    return EmergencyController.getInstance().getModel();
  }

  private get rows(): EmergencyRow[] {
    return this.children.filter((child) => child instanceof EmergencyRow);
  }

  /** Begins anew with what the server has told. */
  init(): void {
    for (const row of this.rows) if (!LASTING.includes(row.kind)) row.destroy();
    const lasting = this.rows.length;
    const now = ownPlayer().getServerTime();
    const isOver = ({ type, completed_time }: { type: EmergencyType; completed_time: number }) =>
      type !== EmergencyType.Friends && completed_time < now;
    for (const event of [...this.events.getEmergencyProcessingInfos()])
      if (isOver(event)) this.events.removeEmergencyProcessingInfosById(event.event_id);

    for (const [index, event] of this.events.getEmergencyProcessingInfos().entries()) {
      const row = newEventRow();
      row.init(event, index);
      row.y = (lasting + index) * DISTANCE_Y;
      this.addChild(row);
    }
    this.ResizePosY();
  }

  private onNewEvent(kind: ProcessingEventType, id: number): void {
    if (kind === ProcessingEventType.Emergency) this.onEmergency(id);
    if (kind === ProcessingEventType.School) this.onAdmission(id);
  }

  private onAdmission(id: number): void {
    const school = ExaminationController.getInstance().getModel().getSchoolCfgById(id);
    if (!school) return;
    const row = ObjectPool.take(PoolSign.EmergencySchoolItem, () => new EmergencySchoolItem());
    row.init(school);
    this.add(row);
  }

  /** The second of a kind takes the place of the first. */
  private onEmergency(id: number): void {
    const event = this.events.getgetEmergencyProcessingInfoById(id);
    if (!event) return;
    const row = this.getEmergencyItemByType(event.type) ?? newEventRow();
    row.init(event);
    this.add(row);
  }

  getEmergencyItemByType(type: EmergencyType): EmergencyItem | null {
    const items = this.rows.filter((row) => row instanceof EmergencyItem);
    return items.findLast((row) => row.type === type) ?? null;
  }

  private onNewGuideEvent(item: GuideItem): void {
    const row = new EmergencyGuideItem();
    row.label = 'emergencyGuide';
    row.init(item);
    this.add(row);
  }

  private onRedpackEvent(kind: ProcessingEventType, packet: RedPacket): void {
    const row = redPacketRows[kind]?.();
    if (!row) return;
    row.init(packet);
    this.add(row);
  }

  private removeRedPacket(opened: RedPacket | undefined): void {
    const isIt = ({ id, type }: RedPacket) => id === opened?.id && type === opened.type;
    this.hide((row) => row instanceof RedPacketItem && isIt(row.packet));
  }

  /** A row that is there already keeps its place. */
  private add(row: EmergencyRow): void {
    if (row.parent !== this) {
      row.y = 0;
      this.addChildAt(row, 0);
    }
    this.ResizePosY();
    AudioManager.getInstance().playSound(SoundName.ATTENTION);
  }

  private hide(isMeant: (row: EmergencyRow) => boolean): void {
    for (const row of this.rows.reverse()) if (isMeant(row)) row.effectHide(() => this.ResizePosY());
  }

  /** Moves every row to its place above the ones that came later. */
  private ResizePosY(): void {
    if (this.destroyed) return;
    for (const [index, row] of this.rows.entries()) {
      if (row.y !== index * DISTANCE_Y)
        void clock.tween(row, { y: index * DISTANCE_Y }, { ms: MOVE_MS, ease: ease.circInOut });
    }
  }
}
