import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, ease, Image, Label } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { MAX_STAGE } from '#protocol/constants';
import type { EndingRecord } from '#protocol/routes/finalHandler';
import { ownPlayer } from '#session/ownPlayer';
import { EndingDescUI } from '#ui/skin/ending/EndingDescUI';
import { EndingController, type LastScene } from './EndingController';
import { obstacleToRestart } from './obstacleToRestart';

const LINE_GAP = 40;
const FADE = { ms: 1500, delay: 300 };
/** Four photos in a row; each comes so long after the one before. */
const ALBUM = { columns: 4, stepX: 178, stepY: 142, scale: 0.56, tilt: 3, pause: 300 };
const line = { size: 28, color: '#FFFFFF', bold: true, alpha: 0, wrap: true } as const;

enum Step {
  Lines,
  Scenes,
  End,
}

/** The last pages: lines in the evening sky, photos of which somebody tells, and the question whether to begin again. */
export class EndingDescView extends BaseView<typeof EndingDescUI> {
  private step = Step.Lines;
  private lines: string[] = [];
  private scenes: LastScene[] = [];
  private current?: Label;
  private nextY = 0;

  constructor(layer: UILayer) {
    super(layer, EndingDescUI);
  }

  override getResources(ending: EndingRecord): ResourceList {
    const photos = EndingController.getInstance().getLastScenes(ending);
    return ['ending.json', 'lifePhotos.json', backgroundFor(ending), ...photos.map(({ photo }) => photo)];
  }

  private get model() {
    return EndingController.getInstance().getEndingModel();
  }

  override initUI(): void {
    super.initUI();
    const { btnRestart, btnEnd } = this.ui.MIDDLE_CENTER.boxEnd;
    this.whileOpen(this.ui.bgMask.onTap(() => this.hurry()));
    this.whileOpen(this.ui.BOTTOM_CENTER.viewTalk.onEnd(() => this.nextScene()));
    this.whileOpen(btnRestart.onTap(() => this.restart()));
    this.whileOpen(
      btnEnd.onTap(() => {
        UIManager.getInstance().close(ScreenId.Ending);
        UIManager.getInstance().close(ScreenId.EndingDesc);
      }),
    );
  }

  override open(ending: EndingRecord): void {
    const bride = this.model.getBride(ending.wife);
    const job = this.model.getSpeName(ending.job - 1);
    this.lines = this.model
      .getDesc(bride !== null)
      .map((text) => text.replace('{job}', job).replace('{wife}', bride?.name ?? ''));
    this.scenes = EndingController.getInstance().getLastScenes(ending);
    this.ui.bgMask.skin = backgroundFor(ending);
    this.show(Step.Lines);
    this.nextLine();
    AudioManager.getInstance().playMusic(SoundName.WEDDING);
  }

  override close(): void {
    // A new life begins in silence.
    if (UIManager.getInstance().isShow(ScreenId.Home)) HomeController.getInstance().playBgMusic();
  }

  private show(step: Step): void {
    this.step = step;
    this.current = undefined;
    this.nextY = 0;
    for (const label of this.ui.TOP_CENTER.boxLines.removeChildren()) label.destroy();
    this.ui.MIDDLE_CENTER.viewPhoto.visible = step === Step.Scenes;
    this.ui.BOTTOM_CENTER.viewTalk.visible = step === Step.Scenes;
    this.ui.BOTTOM_CENTER.imgContinue.visible = false;
    this.ui.MIDDLE_CENTER.boxEnd.visible = this.ui.MIDDLE_CENTER.boxAlbum.visible = step === Step.End;
  }

  // ---- lines ----

  private nextLine(): void {
    const { boxLines } = this.ui.TOP_CENTER;
    const text = this.lines.shift();
    this.current = undefined;
    if (text === undefined) {
      this.ui.BOTTOM_CENTER.imgContinue.visible = true;
      AudioManager.getInstance().playSound(SoundName.LANTERNS);
      return;
    }
    const label = boxLines.addChild(new Label({ ...line, text, y: this.nextY, w: boxLines.width }));
    this.current = label;
    this.nextY += label.height + LINE_GAP;
    void clock.tween(label, { alpha: 1 }, { ...FADE, onEnd: () => this.nextLine() });
  }

  /** A tap brings the line at once, and after the last one it turns the page. */
  private hurry(): void {
    if (this.step !== Step.Lines) return;
    if (this.current) {
      clock.cancel(this.current);
      this.current.alpha = 1;
      this.nextLine();
    } else {
      this.show(Step.Scenes);
      this.nextScene();
    }
  }

  // ---- scenes ----

  private nextScene(): void {
    const scene = this.scenes.shift();
    if (!scene) {
      this.show(Step.End);
      this.hangPhotos();
      return;
    }
    this.ui.MIDDLE_CENTER.viewPhoto.init(scene.photo);
    AudioManager.getInstance().playSound(SoundName.PHOTO);
    this.ui.BOTTOM_CENTER.viewTalk.start(scene.story_id, this.ui.bgMask);
  }

  // ---- the end ----

  /** What he looked like in each stage of his life. */
  private hangPhotos(): void {
    const { boxAlbum } = this.ui.MIDDLE_CENTER;
    const { columns, stepX, stepY, scale, tilt, pause } = ALBUM;
    boxAlbum.labDays.text = StringUtil.getInstance().getStringFormat(
      tr('从小床到今天，你陪了他{0}天。'),
      ownPlayer().getExp(),
    );
    for (let i = 0; i < MAX_STAGE; i++) {
      const x = ((i % columns) - (columns - 1) / 2) * stepX;
      const y = Math.floor(i / columns) * stepY;
      const skin = `life/img_stage_${i + 1}.png`;
      const photo = new Image({ skin, x, y, anchor: [0.5, 0.5], rotation: i % 2 ? tilt : -tilt, scale: 0, alpha: 0 });
      boxAlbum.addChild(photo);
      const delay = i * pause;
      void clock.tween(photo, { alpha: 1, scaleX: scale, scaleY: scale }, { ms: 350, delay, ease: ease.backOut() });
    }
  }

  private restart(): void {
    const obstacle = obstacleToRestart();
    if (obstacle) GameUtil.flyTipsByKey(obstacle);
    else EndingController.getInstance().getMsg().checkRestart();
  }
}

/** Seen from behind, on the way home: with his bride, or between his parents. */
const backgroundFor = ({ wife }: EndingRecord) => (wife ? `ending/evening_${wife}.jpg` : 'ending/visit.jpg');
