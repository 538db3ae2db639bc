import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { RandomUtil } from '#app/common/RandomUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { Tables } from '#content/table';
import { type Box, clock, ease } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { fitToScreen } from '#script/fitToScreen';
import { ownPlayer } from '#session/ownPlayer';
import { RedPacketGroupUI, redPacketGroupResources } from '#ui/skin/redPacket/RedPacketGroupUI';
import { RedPacketTalkBuilder, TalkLine } from './RedPacketTalkBuilder';

/** Where one would write. */
const FOOT = 124;
const DISTANCE_CONTEXT = 20;
const LINE_MS = 1000;
const SCROLL_MS = 100;
/** How far a new line comes up. */
const RISE = 16;
const RISE_MS = 160;
const FIRST_TALK = 10001;

/** The family chats, and in the middle of it somebody sends a packet. */
export class RedPacketGroupView extends BaseView<typeof RedPacketGroupUI> {
  private red_data?: RedPacket;
  /** Lines that haven't been said yet. */
  private cfgs: Tables['redpacket_talk'][] = [];
  private offsetY = DISTANCE_CONTEXT;

  constructor(layer: UILayer) {
    super(layer, RedPacketGroupUI);
    this.setResources(redPacketGroupResources);
  }

  override initUI(): void {
    super.initUI();
    const { pnl, btnClose } = this.ui.MIDDLE_CENTER;
    fitToScreen(pnl, (_width, height) => pnl.resize(pnl.width, height / 2 - pnl.y - FOOT));
    this.closeBy(btnClose);
    this.listen(EventName.GROUP_REDPACKET_SUCCESS_CLOSE, () => this.continuePlay());
    this.listen(EventName.UPDATE_LSF_NUM, () => this.showEnvelopes());
  }

  override open(packet?: RedPacket): void {
    this.showEnvelopes();
    this.offsetY = DISTANCE_CONTEXT;
    this.cfgs = [];
    if (!packet) return;
    this.red_data = packet;
    const lines = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.REDPACKET_TALK) ?? [];
    const talk = lines[RandomUtil.getRandomNum(0, lines.length - 1)]?.talk_id || FIRST_TALK;
    this.cfgs = lines.filter(({ talk_id, type }) => talk_id === talk && type !== TalkLine.hidden);
    AudioManager.getInstance().playMusic(SoundName.HOLIDAY);
    this.say();
  }

  override close(): void {
    HomeController.getInstance().playBgMusic();
  }

  private showEnvelopes(): void {
    this.ui.TOP_LEFT.fontValue.value = ownPlayer().getLsfNum();
  }

  /** Says a line each second, until a packet waits to be opened. */
  private readonly say = (): void => {
    const line = this.cfgs.shift();
    if (!line || !this.red_data) return;
    const { pnl } = this.ui.MIDDLE_CENTER;
    const row = RedPacketTalkBuilder.getInstance().getChatByRedpacketTalkCfg(line, this.red_data);
    row.y = this.offsetY;
    pnl.inside.addChild(row);
    this.offsetY += row.height + DISTANCE_CONTEXT;
    pnl.contentHeight = this.offsetY;
    if (pnl.maxY > 0) pnl.scrollTo(0, pnl.maxY, SCROLL_MS);
    if (line.type === TalkLine.packet) GameUtil.addFingerGuide(this.ui, row);
    else this.continuePlay();
    AudioManager.getInstance().playSound(SoundName.BTN_DISPLAY);
    comeUp(row);
  };

  private continuePlay(): void {
    clock.after(LINE_MS, this.say, this);
  }
}

function comeUp(row: Box): void {
  const { y } = row;
  Object.assign(row, { alpha: 0, y: y + RISE });
  void clock.tween(row, { alpha: 1, y }, { ms: RISE_MS, ease: ease.backOut() });
}
