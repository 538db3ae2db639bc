import { GameUtil } from '#app/common/GameUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { View } from '#engine';
import { RedRecordType } from '#protocol/enums/RedRecordType';
import type { RedPacketEntry } from '#protocol/routes/redpackHandler';
import { WithDrawalNotesUI, type WithDrawalNoteUI } from '#ui/skin/redPacket/WithDrawalNotesUI';
import { RedPacketController } from './RedPacketController';

const CAME = '#3a8913';
const WENT = '#ff4e57';

/** What came to the balance and went from it. */
export class WithdrawalDetailView extends BaseView<typeof WithDrawalNotesUI> {
  constructor(layer: UILayer) {
    super(layer, WithDrawalNotesUI);
  }

  override initUI(): void {
    super.initUI();
    const { panel, btnClose } = this.ui.MIDDLE_CENTER;
    panel.list.render = showEntry;
    this.closeBy(this.ui.bgMask, btnClose);
  }

  override open(): void {
    const { list, labRecord, cat } = this.ui.MIDDLE_CENTER.panel;
    const entries = RedPacketController.getInstance().getModel().getExchangeData();
    list.items = entries;
    list.visible = entries.length > 0;
    labRecord.visible = cat.visible = entries.length === 0;
  }
}

function showEntry(cell: View<typeof WithDrawalNoteUI>, { type, num, time }: RedPacketEntry): void {
  const isExchange = type === RedRecordType.Exchange;
  cell.labType.text = GameUtil.getDictionaryByKey(isExchange ? TextId.envelopesBecameCash : TextId.withdrawalRequested);
  cell.labTime.text = TimeFormatter.getInstance().getFormatBySecond2(time);
  cell.labValue.color = isExchange ? CAME : WENT;
  cell.labValue.text = isExchange ? cameIn(num) : `￥ -${(num / 100).toFixed(2)}`;
}

/** Nothing for an offer that there isn't any more. */
function cameIn(id: number): string {
  const offer = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.REDPACKET, id);
  return offer ? `￥ +${offer.rmb_num.toFixed(2)}` : '';
}
