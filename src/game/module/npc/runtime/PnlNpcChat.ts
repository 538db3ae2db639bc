import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import type { Tables } from '#content/table';
import { clock, ease } from '#engine';
import { EffectPrint } from '#game/uicustom/EffectPrint';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { ownPlayer } from '#session/ownPlayer';
import { PnlNpcChatUI } from '#ui/skin/npc/PnlNpcChatUI';
import { NpcController } from '../NpcController';
import { getPartnerSkin, ownBack } from './partnerPictures';
import { drawStory, getPartnerTalk, getPartnerTalksById, type TalkLine } from './talks';

/** She nods when her face changes. */
const NOD = 1.03;

/**
 * A partner who speaks. She hears from the event bus what has happened or what to say, and what to do when she has said
 * it.
 */
export class PnlNpcChat extends PnlNpcChatUI.Base {
  private partner: Tables['partner_npc_type'] | undefined;
  /** A talk of several lines that a tap takes further. */
  private talk: TalkLine[] = [];
  private step = 0;
  /** The talk that she has told last. */
  private told = 0;
  private whenSaid: (() => void) | undefined;
  private readonly atRest = this.imgNpc.scaleX;

  constructor() {
    super();
    this.imgSon.skin = ownBack();
    this.lblTalk.listen(EffectPrint.END, () => this.onTalkEnd());
    this.paper.onTap(() => this.endTalk());
    listenWhileThere(this, (state: NpcChatState) => this.speak(state), EventName.NPC_CHAT_STATE);
    listenWhileThere(this, (talk: number) => this.say(getPartnerTalksById(talk)[0]), EventName.NPC_CHAT_TALK);
    const keep = (handler: () => void) => {
      this.whenSaid = handler;
    };
    listenWhileThere(this, keep, EventName.CHAT_END_HANDLER);
  }

  setNpcInfo(partner: Tables['partner_npc_type']): void {
    this.partner = partner;
    this.updateNpc();
  }

  /** She looks as she always does. */
  updateNpc(): void {
    if (!this.partner) return;
    this.lblName.text = this.partner.name;
    this.imgNpc.skin = getPartnerSkin(this.partner.vertical_drawing);
  }

  /** The two step up to each other. */
  enter(): void {
    const { imgNpc, imgSon } = this;
    const [her, him] = [imgNpc.x, imgSon.y];
    imgNpc.x = her + 60;
    imgSon.y = him + 120;
    void clock.tween(imgNpc, { x: her }, { ms: 320, ease: ease.backOut() });
    void clock.tween(imgSon, { y: him }, { ms: 320, delay: 120, ease: ease.backOut() });
  }

  private speak(state: NpcChatState): void {
    if (!this.partner) return;
    const { id } = this.partner;
    const model = NpcController.getInstance().getModel();
    const stage = ownPlayer().getStage();
    const moment = { stage, partner: id, state, favour: model.getFavour(id) };
    const isAfterTreat = state === NpcChatState.MOVIEEND || state === NpcChatState.DINNEREND;
    if (isAfterTreat && model.getMovieTips()) GameUtil.flyTips(model.getMovieTips());

    const lines = state === NpcChatState.LIAOJIE ? drawStory(moment, this.told) : getPartnerTalk(moment);
    this.told = lines[0]?.talk_id ?? 0;
    const isLong = state === NpcChatState.SPECIAL || state === NpcChatState.JIBANDAOJU;
    this.talk = isLong ? lines : [];
    this.step = 0;
    this.say(lines[0]);
  }

  private say(line: TalkLine | undefined): void {
    if (!line) return;
    if (line.vertical_drawing !== this.partner?.vertical_drawing) void this.nod();
    this.imgNpc.skin = getPartnerSkin(line.vertical_drawing);
    this.spContinue.visible = false;
    this.lblTalk.showEffect(line.text);
  }

  private async nod(): Promise<void> {
    const { imgNpc, atRest } = this;
    if (await clock.tween(imgNpc, { scaleX: atRest * NOD }, { ms: 110 })) {
      await clock.tween(imgNpc, { scaleX: atRest }, { ms: 110 });
    }
  }

  /** A tap shows the rest of a line, then the next one. */
  endTalk(): void {
    if (!this.lblTalk.getIsComplete()) {
      this.lblTalk.compEffect();
      return;
    }
    const next = this.talk[this.step + 1];
    if (!next) return;
    this.step++;
    this.say(next);
  }

  private onTalkEnd(): void {
    this.updateNpc();
    const { whenSaid } = this;
    this.whenSaid = undefined;
    whenSaid?.();
    this.spContinue.visible = this.step < this.talk.length - 1;
    if (this.spContinue.visible) return;
    const wasLong = this.talk.length > 0;
    this.talk = [];
    EventCenter.event(EventName.E_TALK_END, wasLong);
  }
}
