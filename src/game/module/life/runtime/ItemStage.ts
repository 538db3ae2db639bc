import { baseOf } from '#engine';
import { EndingController } from '#game/module/ending/EndingController';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { MAX_STAGE } from '#protocol/constants';
import { ownPlayer } from '#session/ownPlayer';
import { ItemStageUI } from '#ui/skin/life/ItemStageUI';
import { type LifeRow, LifeRowType } from '../lifeRows';

type Beginning = Extract<LifeRow, { type: LifeRowType.STAGE | LifeRowType.WAIT }>;

/** Where a stage of life begins, and what comes after the last one. */
export class ItemStage extends baseOf(() => ItemStageUI) {
  private leadsToEnding = false;

  constructor() {
    super();
    this.imgMedal.onTap(() => {
      if (this.leadsToEnding) EndingController.getInstance().getMsg().sendFinalData();
    });
  }

  init(row: Beginning, isWalked: boolean): void {
    this.steps.visible = isWalked;
    this.leadsToEnding = row.type === LifeRowType.WAIT && isChildhoodOver();
    this.imgMedal.tappable = this.leadsToEnding;
    this.imgMedal.labEnding.visible = this.leadsToEnding;
    if (this.leadsToEnding) this.aniCall.play(true);
    else this.aniCall.stop();
    if (row.type === LifeRowType.STAGE) this.showStage(row.stage_id, row.data.desc);
    else this.showEnd();
  }

  private showStage(stage: number, caption: string): void {
    const isReached = stage <= ownPlayer().getStage();
    this.land.skin = `life/border_${stage}.png`;
    this.above.visible = stage > 1;
    this.below.visible = true;
    this.boxCaption.visible = caption !== '';
    this.boxCaption.labCaption.text = caption;
    this.imgMedal.skin = isReached ? `life/ls_0${stage}.png` : 'life/ls_new.png';
    // Nobody knows yet what he will look like.
    this.imgPicture.skin = isReached ? `life/img_stage_${stage}.png` : 'life/img_stage_new.png';
    this.imgPicture.labNew.visible = !isReached;
  }

  private showEnd(): void {
    this.land.skin = `life/land_${MAX_STAGE}.png`;
    this.above.visible = true;
    this.below.visible = false;
    this.boxCaption.visible = false;
    this.imgMedal.skin = this.leadsToEnding ? 'life/ls_end.png' : 'life/ls_new.png';
    this.imgPicture.skin = this.leadsToEnding ? 'life/rslx_img_end.png' : 'life/img_stage_wait.png';
    this.imgPicture.labNew.visible = false;
  }
}

function isChildhoodOver(): boolean {
  const daysLeft = UpgradeController.getInstance().getModel().getDaysRequiredToUpgradeToTheNextStage();
  return ownPlayer().getStage() >= MAX_STAGE && daysLeft <= 0;
}
