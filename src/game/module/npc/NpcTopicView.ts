import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { NpcActType } from '#protocol/enums/NpcActType';
import { ownPlayer } from '#session/ownPlayer';
import { NpcTopicUI } from '#ui/skin/npc/NpcTopicUI';
import { NpcController } from './NpcController';
import { drawSome, getTopic } from './runtime/draws';
import { getPartnerIcon } from './runtime/partnerPictures';

/** Three ways to begin a talk. */
export class NpcTopicView extends BaseView<typeof NpcTopicUI> {
  /** Empty once he has begun. */
  private topics: Tables['partner_topic'][] = [];

  constructor(layer: UILayer) {
    super(layer, NpcTopicUI);
  }

  private get buttons() {
    const { btnTopic1, btnTopic2, btnTopic3 } = this.ui.BOTTOM_CENTER;
    return [
      { button: btnTopic1, caption: btnTopic1.lblTopic1 },
      { button: btnTopic2, caption: btnTopic2.lblTopic2 },
      { button: btnTopic3, caption: btnTopic3.lblTopic3 },
    ];
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask);
    for (const [index, { button }] of this.buttons.entries()) this.whileOpen(button.onTap(() => this.begin(index)));
  }

  override open(partner?: Tables['partner_npc_type']): void {
    if (!partner) return;
    this.ui.BOTTOM_CENTER.pHead.setIcon(getPartnerIcon(partner.icon));
    const topics = getTopic(ownPlayer().getStage(), partner.id);
    this.topics = drawSome(topics, topics.length);
    for (const [index, { button, caption }] of this.buttons.entries()) {
      const topic = this.topics[index];
      button.visible = topic !== undefined;
      caption.text = topic?.name ?? '';
    }
  }

  private begin(index: number): void {
    const topic = this.topics[index];
    if (!topic) return;
    this.topics = [];
    NpcController.getInstance().getMsg().npcAct(NpcActType.LIAOTIAN, topic.id, topic.partner_id);
    EventCenter.event(EventName.NPC_CHAT_TALK, topic.after_talk_id);
    UIManager.getInstance().closeView(this);
  }
}
