import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { PlatformManager } from '#platform/PlatformManager';
import { ExchangeCodeUI } from '#ui/skin/session/ExchangeCodeUI';
import { UserController } from './UserController';

/** Takes a gift code. */
export class ExchangeCodeView extends BaseView<typeof ExchangeCodeUI> {
  constructor(layer: UILayer) {
    super(layer, ExchangeCodeUI);
  }

  override initUI(): void {
    super.initUI();
    const { inputCode, btnPaste, btnConfirm, btnClose } = this.ui.MIDDLE_CENTER;
    this.closeBy(btnClose);
    this.whileOpen(btnPaste.onTap(() => PlatformManager.getInstance().getSdk().getClipboardData()));
    this.whileOpen(btnConfirm.onTap(() => this.exchange(inputCode.text)));
    this.listen(EventName.GetClipBoardData, (text?: string) => {
      inputCode.text = text ?? '';
    });
  }

  private exchange(code: string): void {
    if (code) UserController.getInstance().exchangeCode(code);
    else GameUtil.flyTipsByKey(TextId.enterGiftCode);
  }
}
