import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import { ExchangeUI, exchangeResources } from '#ui/skin/redPacket/ExchangeUI';
import { RedPacketController } from './RedPacketController';

/** The packets that hang at the wall, and the envelopes that came out of others. */
export class RedPacketExchangeView extends BaseView<typeof ExchangeUI> {
  constructor(layer: UILayer) {
    super(layer, ExchangeUI);
    this.setResources(exchangeResources);
  }

  override initUI(): void {
    super.initUI();
    const { viewVideo, viewInvite, purse, btnTips, btnClose } = this.ui.MIDDLE_CENTER;
    const { haveInvite } = PlatformManager.getInstance().getSdk();
    viewInvite.visible = haveInvite;
    if (!haveInvite) viewVideo.x = 0;
    const screens = UIManager.getInstance();
    this.closeBy(this.ui.bgMask, btnClose);
    this.whileOpen(btnTips.onTap(() => screens.open(ScreenId.RedPacketPlayTips)));
    this.whileOpen(purse.btnExchange.onTap(() => screens.open(ScreenId.RedPacket)));
    this.listen(EventName.UPDATE_LSF_NUM, () => this.showEnvelopes());
    this.listen(EventName.UPDATE_REDPACK_DATA, () => this.showPackets());
    EventCenter.event(EventName.HomeUIHide);
  }

  override open(): void {
    this.showEnvelopes();
    this.showPackets();
  }

  override close(): void {
    EventCenter.event(EventName.HomeUIShow);
  }

  private showEnvelopes(): void {
    this.ui.MIDDLE_CENTER.purse.fontNum.value = ownPlayer().getLsfNum();
  }

  private showPackets(): void {
    const { viewVideo, viewInvite } = this.ui.MIDDLE_CENTER;
    const packets = RedPacketController.getInstance().getModel();
    if (packets.getRedPacketVideoNum() > 0) viewVideo.initVideoYes();
    else viewVideo.initVideoNo();
    if (packets.getRedPacketInviteNum() > 0) viewInvite.initInviteYes();
    else viewInvite.initInviteNo();
  }
}
