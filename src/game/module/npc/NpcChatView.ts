/*
 * Fills a visit from a partner and a place: the scene, the tool buttons the place allows, the
 * favour, and either the event that waits or a greeting. The talk panel gets its state through
 * NPC_CHAT_STATE. When E_TALK_END comes back, the tools work again and a long talk settles the
 * waiting event with the server. Partner, last favour and waiting event are shared between these
 * steps, so open sets the first two before anything is drawn.
 */
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { NpcChatFunc } from '#protocol/enums/NpcChatFunc';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { NpcEventLine } from '#protocol/enums/NpcEventLine';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import { ownPlayer } from '#session/ownPlayer';
import { NpcChatUI } from '#ui/skin/npc/NpcChatUI';
import { NpcController } from './NpcController';
import { allows, isEvening } from './npcRules';
import { riseHearts } from './runtime/riseHearts';

/** What a place can have for the two beside talking and giving back. */
const pastimes = [NpcChatFunc.SONGLIW, NpcChatFunc.LIAOTIAN, NpcChatFunc.XUEXI, NpcChatFunc.MOVIE, NpcChatFunc.DINNER];

/** A while with a partner, at the place where he has met her. */
export class NpcChatView extends BaseView<typeof NpcChatUI> {
  private partner: Tables['partner_npc_type'] | undefined;
  /** What has waited for this visit. */
  private event: Tables['partner_event'] | undefined;
  /**
   * The favour that was shown last, kept so that showFavour can tell a rise from a mere repaint.
   */
  private favour = 0;

  constructor(layer: UILayer) {
    super(layer, NpcChatUI);
    this.setResources(['NpcAssets.json', 'NpcTool.json']);
  }

  private get model() {
    return NpcController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.TOP_LEFT.btnLeave);
    this.whileOpen(this.ui.bgMask.onTap(() => this.ui.BOTTOM_CENTER.pnlTalk.endTalk()));
    this.listen(EventName.NPC_UPDATE_FRIEND, () => this.showFavour());
    const { spTool } = this.ui.BOTTOM_CENTER;
    // What the two have just agreed on comes first.
    this.listen(EventName.CHAT_END_HANDLER, () => {
      // The tool buttons take no taps from here until E_TALK_END switches them on again.
      spTool.interactiveChildren = false;
    });
    this.listen(EventName.E_TALK_END, (wasLong: boolean) => {
      spTool.interactiveChildren = true;
      this.endEvent(wasLong);
    });
  }

  override open(partner?: Tables['partner_npc_type'], place?: Tables['map_type']): void {
    if (!partner || !place) return;
    this.partner = partner;
    // Has to come before showFavour. Opening at 30 then compares 30 with 30 and no hearts rise,
    // while a later update to 35 lets them rise.
    this.favour = this.model.getFavour(partner.id);
    const { bgMask, imgDusk, TOP_CENTER } = this.ui;
    bgMask.skin = `NpcScene/${place.img}`;
    imgDusk.visible = TOP_CENTER.petals.visible = isEvening(ownPlayer().getStage());
    this.ui.BOTTOM_CENTER.pnlTalk.visible = false;
    this.showFavour();
    this.updateIcon(partner, place);
    this.updateEvent(partner);
  }

  private updateIcon(partner: Tables['partner_npc_type'], place: Tables['map_type']): void {
    const { pnlLiaojie, btnGongNeng, pnlGuiHuan } = this.ui.BOTTOM_CENTER.spTool;
    pnlLiaojie.visible = allows(place, NpcChatFunc.LIAOJIE);
    pnlGuiHuan.visible = allows(place, NpcChatFunc.GUIHUAN);
    pnlLiaojie.setIconType(NpcChatFunc.LIAOJIE, partner);
    pnlGuiHuan.setIconType(NpcChatFunc.GUIHUAN, partner);
    // There is one button for all pastimes, so the order of the list decides. A place that allows
    // both XUEXI and DINNER offers XUEXI, which stands earlier.
    const pastime = pastimes.find((what) => allows(place, what));
    btnGongNeng.visible = pastime !== undefined;
    if (pastime !== undefined) btnGongNeng.setIconType(pastime, partner);
  }

  /** What has waited for him comes first. */
  private updateEvent(partner: Tables['partner_npc_type']): void {
    // The model answers 0 when nothing waits. No event is found for that, and the switch ends in
    // the greeting.
    this.event = this.model.getEventById(this.model.getHaveEventByNpcId(partner.id));
    switch (this.event?.type) {
      case NpcEventType.Illu:
        this.ui.BOTTOM_CENTER.spTool.visible = false;
        UIManager.getInstance().open(ScreenId.NpcStory, null, this.event.id);
        break;
      case NpcEventType.Fetter:
        // For this type partner_event_id is the key of a keepsake row, whereas for a photo event
        // it is the key of an illustration.
        if (this.model.getFetterById(this.event.partner_event_id)) this.tell(NpcChatState.JIBANDAOJU);
        break;
      case NpcEventType.Talk:
        this.tell(NpcChatState.SPECIAL);
        break;
      default:
        this.showTalk(NpcChatState.WENHOU);
    }
  }

  /** While she tells him something there is nothing else to do. */
  private tell(state: NpcChatState): void {
    // Has its counterpart in line_show, which endEvent plays once a long talk has settled the
    // event.
    this.ui.line_hide.play();
    this.showTalk(state);
  }

  private showTalk(state: NpcChatState): void {
    const { pnlTalk } = this.ui.BOTTOM_CENTER;
    if (!this.partner) return;
    pnlTalk.visible = true;
    pnlTalk.setNpcInfo(this.partner);
    pnlTalk.enter();
    EventCenter.event(EventName.NPC_CHAT_STATE, state);
  }

  private endEvent(wasLong: boolean): void {
    // A greeting has no event to settle. After a short talk the event stays set, so a later long
    // talk in the same visit can still finish it.
    if (!this.event || !wasLong) return;
    this.ui.line_show.play();
    NpcController.getInstance().getMsg().finishEvent(this.event.id, NpcEventLine.LINE_0);
    // Forgotten once its id has been sent, so that another talk in this visit doesn't report the
    // same event again.
    this.event = undefined;
  }

  private showFavour(): void {
    const { pnlEnergy } = this.ui.TOP_RIGHT;
    const favour = this.model.getFavour(this.partner?.id ?? 0);
    pnlEnergy.updateEnergyInfo();
    pnlEnergy.setHeartVal(favour);
    // Compared before the new value is stored below. An equal or lower favour changes the number
    // without hearts.
    if (favour > this.favour) riseHearts(this.ui.BOTTOM_CENTER.pnlTalk.imgNpc);
    this.favour = favour;
  }
}
