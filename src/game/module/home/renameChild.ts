import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import type { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { RenameType } from '#protocol/enums/RenameType';
import { HomeController } from './HomeController';

/** Asks whether the child shall get another name for flowers, in the words of two texts, and then for the name. */
export function renameChild(price: TextId, question: TextId): void {
  const flowers = HomeController.getInstance().getModel().getReNamePay();
  const texts = StringUtil.getInstance();
  const words = texts.getStringFormatByKey(price, texts.imgHtml('home/zjm_icon_07.png', 25), flowers);
  const rename = () => UIManager.getInstance().open(ScreenId.Rename, null, RenameType.Child);
  // The alert is gone in the next frame, and another one may follow it.
  const pay = () => clock.nextFrame(() => GameUtil.showFlowerAlertByPay(flowers, rename));
  GameUtil.showAlertByContent(ComTipsView.CANCEL, words + GameUtil.getDictionaryByKey(question), pay);
}
