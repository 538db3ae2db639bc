/*
 * Shows the family's log as a list of letters. What lasts is wired once: the chat group button,
 * the ways to close and the filling of rows. Each opening asks the server for the cheers, marks
 * the newest letter as seen and fills the list from the config without waiting. When the counts
 * arrive, the rows refresh themselves on the model's event.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { clock, ease, type Image } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { NoticeUI, noticeResources } from '#ui/skin/notice/NoticeUI';
import { NoticeController } from './NoticeController';

/** The family's log: its letters, the newest first. */
export class NoticeView extends BaseView<typeof NoticeUI> {
  constructor(layer: UILayer) {
    super(layer, NoticeUI);
    this.setResources(noticeResources);
  }

  override initUI(): void {
    super.initUI();
    const { dic1, group, btnClose, paper } = this.ui.MIDDLE_CENTER.boxPanel;
    const sdk = PlatformManager.getInstance().getSdk();
    dic1.text = GameUtil.getDictionaryByKey(TextId.familyDiary);
    group.labqq.visible = group.btnQQ.visible = sdk.havePlayerGroup;
    group.labqq.text = StringUtil.getInstance().getStringFormatByKey(TextId.officialChatGroup, sdk.qqGroup);
    this.whileOpen(group.btnQQ.onTap(() => sdk.setClipboardData(sdk.qqGroup)));
    paper.listData.render = (cell, row) => cell.init(row);
    this.closeBy(this.ui.bgMask, btnClose);
    // An answer may have been lost with the connection, so the counts are asked for again.
    this.listen(EventName.Relogin, () => NoticeController.getInstance().reqNoticeData());
  }

  override open(): void {
    const notices = NoticeController.getInstance();
    notices.reqNoticeData();
    // From here on getNeedShowNotice is false for this character, until another letter is the
    // newest.
    notices.getModel().setNoticeSign();
    const { listData, stamp } = this.ui.MIDDLE_CENTER.boxPanel.paper;
    listData.items = notices.getModel().getNoticeCfg();
    land(stamp);
  }
}

/** The letter is stamped before the player's eyes. */
function land(stamp: Image): void {
  // Read before they are overwritten, because the tween has to end at these values.
  const { scaleX, scaleY } = stamp;
  // With the origin in its middle, the stamp shrinks towards its centre and not towards a corner.
  stamp.origin.set(stamp.width / 2, stamp.height / 2);
  Object.assign(stamp, { alpha: 0, scaleX: 1.6, scaleY: 1.6 });
  // Invisible for 360 ms, then down within 180 ms, so it rests after 540 ms.
  void clock.tween(stamp, { alpha: 1, scaleX, scaleY }, { ms: 180, delay: 360, ease: ease.circIn });
}
