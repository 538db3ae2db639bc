import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { DAYS_PER_YEAR } from '#protocol/constants';
import { ExaminationEndUI, examinationEndResources } from '#ui/skin/examination/ExaminationEndUI';
import { ExaminationController } from './ExaminationController';

/** A school has shut its gate. The player may ask to be spared such news. */
export class ExaminationEndView extends BaseView<typeof ExaminationEndUI> {
  constructor(layer: UILayer) {
    super(layer, ExaminationEndUI);
    this.setResources(examinationEndResources);
  }

  override initUI(): void {
    super.initUI();
    const { dic1, panel } = this.ui.MIDDLE_CENTER.boxPanel;
    dic1.text = GameUtil.getDictionaryByKey(TextId.admissionEndsNotice);
    panel.btnCancel.dic2.text = GameUtil.getDictionaryByKey(TextId.noMoreSuchNotices);
    this.closeBy(panel.btnConfirm);
    this.whileOpen(panel.btnCancel.onTap(() => this.decline()));
  }

  override open(id = 0): void {
    const school = ExaminationController.getInstance().getModel().getSchoolCfgById(id);
    if (!school) return;
    const { htmlContent, height } = this.ui.MIDDLE_CENTER.boxPanel.panel.frame;
    htmlContent.setContent(newsOf(school));
    htmlContent.y = (height - htmlContent.contentHeight) / 2;
  }

  private decline(): void {
    ExaminationController.getInstance().reqSetSchoolNote();
    UIManager.getInstance().close(ScreenId.ExaminationEnd);
  }
}

function newsOf({ id, school_name }: Tables['school_type']): string {
  const texts = StringUtil.getInstance();
  const name = texts.getRedHtml(school_name);
  const next = ExaminationController.getInstance().getModel().getExaminationNextTimeBySchoolId(id);
  if (next === 0) return texts.getStringFormatByKey(TextId.schoolTakesNobodyNow, name);
  const years = texts.getRedHtml(Math.floor(next / DAYS_PER_YEAR));
  return name + texts.getStringFormatByKey(TextId.nextAdmissionAtAge, years, texts.getRedHtml(next % DAYS_PER_YEAR));
}
