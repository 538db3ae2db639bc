/*
 * Shows one title of the stage with the five levels that it asks for, and marks it if it is the
 * one the child holds now. The constructor sets what stays the same, and show() may be called
 * again with another title.
 */
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ResourcePath } from '#app/resource/ResourcePath';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { TitleCellUI } from '#ui/skin/upgrade/TitleCellUI';
import { UpgradeController } from '../UpgradeController';

const NEAR = 2;

/** A title that the child can earn in his stage of life. */
export class TitleCell extends TitleCellUI.Base {
  constructor() {
    super();
    this.labCur.text = GameUtil.getDictionaryByKey(TextId.currentTitle);
    // The skin is read at the tap, so the picture belongs to the title shown last.
    this.imgIcon.onTap(() => UIManager.getInstance().open(ScreenId.ImageDetail, null, this.imgIcon.skin, NEAR));
  }

  show(title: Tables['stage_evaluation']): void {
    const current = UpgradeController.getInstance().getModel().getCurEvaluationInfo();
    this.imgIcon.skin = ResourcePath.getImgUrl(title.icon, 'head/') ?? '';
    this.labName.text = title.evaluation;
    this.font0.value = title.morality_lv;
    this.font1.value = title.wisdom_lv;
    this.font2.value = title.physical_lv;
    this.font3.value = title.taste_lv;
    this.font4.value = title.labour_lv;
    // When the stage has no titles, current is undefined and the label stays hidden.
    this.labCur.visible = title.id === current?.id;
  }
}
