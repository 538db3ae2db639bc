import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Tables } from '#content/table';
import { clock } from '#engine';
import { childNameOf } from '#game/uicustom/childName';
import { ownPlayer } from '#session/ownPlayer';
import { ExaminationLetterUI, examinationLetterResources } from '#ui/skin/examination/ExaminationLetterUI';

const NAME_PACE_MS = 100;
/** The seal comes down from afar. */
const SEAL_MS = 330;

/** The letter that one has waited for: it comes sealed, and writes itself when it is out. */
export class ExaminationLetterView extends BaseView<typeof ExaminationLetterUI> {
  constructor(layer: UILayer) {
    super(layer, ExaminationLetterUI);
    this.setResources(examinationLetterResources);
  }

  override initUI(): void {
    super.initUI();
    const { aniOpen, ani1, bgMask, MIDDLE_CENTER } = this.ui;
    MIDDLE_CENTER.btnSave.text = GameUtil.getDictionaryByKey(TextId.saveAndShare);
    aniOpen.stop(0);
    const undoOpening = bgMask.onTap(() => {
      undoOpening();
      aniOpen.play();
      AudioManager.getInstance().playSound(SoundName.LETTER);
    });
    this.whileOpen(undoOpening);
    this.whileOpen(aniOpen.onEnd(() => this.write()));
    this.whileOpen(ani1.onEnd(() => this.letGo()));
  }

  override open(school?: Tables['school_type']): void {
    const { boxNews, boxLetter } = this.ui.MIDDLE_CENTER;
    boxNews.visible = true;
    AudioManager.getInstance().prepare([SoundName.LETTER, SoundName.STAMP]);
    boxLetter.letter.labSchoolName.text = school?.school_name ?? '';
  }

  private write(): void {
    const { labName, labContent } = this.ui.MIDDLE_CENTER.boxLetter.letter;
    const { name, isParents } = childNameOf(ownPlayer());
    const text = GameUtil.getDictionaryByKey(isParents ? TextId.admissionLetterToParents : TextId.admissionLetterToHim);
    const writeText = () => labContent.showEffect(text, () => this.seal());
    labName.showEffect(`${name}：`, writeText, NAME_PACE_MS);
  }

  private seal(): void {
    this.ui.ani1.play();
    clock.after(SEAL_MS, () => AudioManager.getInstance().playSound(SoundName.STAMP), this);
  }

  private letGo(): void {
    this.closeBy(this.ui.bgMask);
    this.whileOpen(this.ui.MIDDLE_CENTER.btnSave.onTap(() => this.onBtnSave()));
  }

  /** The picture is taken at once, and without the button. */
  private onBtnSave(): void {
    const { btnSave } = this.ui.MIDDLE_CENTER;
    const { screenWidth, screenHeight } = ScreenAdapter.ins;
    btnSave.visible = false;
    EventCenter.event(EventName.SHOT_SCENE, [screenWidth, screenHeight, 0, 0]);
    btnSave.visible = true;
  }
}
