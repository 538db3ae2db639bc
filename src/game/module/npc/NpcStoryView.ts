import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { type Cancel, chance, clock, ease, stage } from '#engine';
import { squash } from '#game/uicustom/squash';
import { PlatformManager } from '#platform/PlatformManager';
import { NpcEventLine } from '#protocol/enums/NpcEventLine';
import { NpcStoryUI } from '#ui/skin/npc/NpcStoryUI';
import { NpcController } from './NpcController';
import { getPartnerSkin, ownBack } from './runtime/partnerPictures';

type Line = Tables['story_type'];
type Photo = Tables['partner_illustrated'];

const LETTER_MS = 100;
const HURRIED_MS = 5;
/** Where the two answers stand. */
const SLOTS = [-178, -6];
const WHOLE = { x: -312, w: 623 };
/** The text beside a picture on the left, and on the right. */
const BESIDE = { left: { x: -134, w: 438 }, right: { x: -312, w: 438 } };
const FACE = { left: -335, right: 162 };
const NAME = { left: -248, right: 248 };
const RIGHT = 2;
const DROP = 900;

/** An hour with a partner. The right answer leaves a photo, which can be lived through again. */
export class NpcStoryView extends BaseView<typeof NpcStoryUI> {
  private event: Tables['partner_event'] | undefined;
  private photo: Photo | null = null;
  private lines: readonly Line[] = [];
  private playing: readonly Line[] = [];
  private step = 0;
  private isSimulation = false;
  private stopListening: Cancel = () => {};

  constructor(layer: UILayer) {
    super(layer, NpcStoryUI);
  }

  /** Nobody shall still stand where they met when the first line is told. */
  override getResources(id = 0): ResourceList {
    const photo = photoOf(NpcController.getInstance().getModel().getEventById(id));
    return ['NpcTool.json', ...(photo ? [placeOf(photo)] : [])];
  }

  private get choice() {
    return this.ui.front.spOption;
  }

  override initUI(): void {
    super.initUI();
    const { btnOp1, btnOp2 } = this.choice;
    const [first, second] = chance() < 0.5 ? SLOTS : SLOTS.toReversed();
    btnOp1.y = first!;
    btnOp2.y = second!;
    this.whileOpen(btnOp1.onTap(() => this.answer(NpcEventLine.LINE_1)));
    this.whileOpen(btnOp2.onTap(() => this.answer(NpcEventLine.LINE_2)));
    this.whileOpen(() => this.stopListening());
    this.ui.MIDDLE_CENTER.viewPhoto.visible = false;
    PlatformManager.getInstance().getSdk().hideBanner();
  }

  override open(id = 0, isSimulation = false): void {
    const model = NpcController.getInstance().getModel();
    const config = ConfigManager.getInstance();
    this.isSimulation = isSimulation;
    this.event = model.getEventById(id);
    this.photo = photoOf(this.event);
    this.lines = config.getDataByType(ConfigTable.STORY_TYPE, 'story_id', this.photo?.story_id ?? 0, false) ?? [];
    const { imgNpc, imgSon } = this.ui.BOTTOM_CENTER;
    // Lived through again, they are as young as they were.
    const stage = this.event?.stage_id || undefined;
    imgSon.skin = ownBack(stage);
    if (this.photo) {
      imgNpc.skin = getPartnerSkin(this.photo.vertical_drawing, stage);
      this.ui.imgPlace.skin = placeOf(this.photo);
    }
    this.play(0);
  }

  /** Plays the beginning, or what follows an answer. */
  private play(part: number): void {
    this.playing = this.lines.filter(({ type }) => type === part);
    this.step = 0;
    this.playStory();
  }

  private playStory(): void {
    const line = this.playing[this.step];
    if (!line) {
      this.leave();
      return;
    }
    this.placeSpeaker(line);
    const { txtContent, spContinue } = this.ui.BOTTOM_CENTER;
    spContinue.visible = false;
    this.stopListening();
    this.stopListening = stage.onPress(() => {
      txtContent.playspeed = HURRIED_MS;
    });
    txtContent.showEffect(line.text, () => this.awaitTap(line), LETTER_MS);
  }

  private placeSpeaker({ icon_place, name, icon }: Line): void {
    const { txtContent, txtName, imgIcon } = this.ui.BOTTOM_CENTER;
    imgIcon.visible = txtName.visible = icon_place > 0;
    const side = icon_place === RIGHT ? 'right' : 'left';
    txtContent.place(icon_place > 0 ? BESIDE[side] : WHOLE);
    if (icon_place === 0) return;
    txtName.text = name;
    txtName.x = NAME[side];
    imgIcon.x = FACE[side];
    imgIcon.picture.skin = `npc/${icon}`;
  }

  private awaitTap(line: Line): void {
    this.ui.BOTTOM_CENTER.spContinue.visible = true;
    this.stopListening();
    this.stopListening = stage.onTap(() => {
      this.stopListening();
      // The same tap may reach an answer that comes up now.
      clock.nextFrame(() => this.clickNext(line), this);
    });
  }

  private clickNext({ option1, option2 }: Line): void {
    if (!option1 || !option2) {
      this.step++;
      this.playStory();
    } else if (this.isSimulation) {
      this.answer(NpcEventLine.LINE_1);
    } else {
      this.choice.btnOp1.labOp1.text = option1;
      this.choice.btnOp2.labOp2.text = option2;
      this.ui.opMask.visible = this.choice.visible = true;
      void squash(
        this.choice,
        [
          [1.04, 1.04],
          [1, 1],
        ],
        200,
      );
    }
  }

  private answer(line: NpcEventLine): void {
    if (!this.isSimulation) {
      if (!this.choice.visible) return;
      NpcController.getInstance().getMsg().finishEvent(this.event!.id, line);
    }
    this.ui.opMask.visible = this.choice.visible = false;
    if (line === NpcEventLine.LINE_1) this.showPhoto();
    this.play(line);
  }

  private showPhoto(): void {
    if (!this.photo) return;
    const { viewPhoto } = this.ui.MIDDLE_CENTER;
    const [width, height] = this.photo.img_size.split(':').map(Number);
    viewPhoto.init(`NpcStudy/${this.photo.img}`, width, height);
    viewPhoto.visible = true;
    const { y } = viewPhoto;
    viewPhoto.y = y - DROP;
    void clock.tween(viewPhoto, { y }, { ms: 420, ease: ease.backOut() });
  }

  private leave(): void {
    const screens = UIManager.getInstance();
    if (!this.isSimulation) {
      const { id = 0, partner_id = 0 } = this.event ?? {};
      // Only what the server has written down is told as done.
      if (NpcController.getInstance().getModel().getCompleteIllEventByParterIdAndId(partner_id, id))
        GameUtil.flyTipsByKey(TextId.newEventUnlocked);
      screens.close(ScreenId.NpcChat);
    }
    screens.closeView(this);
  }
}

const photoOf = (event?: Tables['partner_event']): Photo | null =>
  ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PARTNER_ILLUSTRATED, event?.partner_event_id ?? 0);

const placeOf = ({ img }: Photo): string => `NpcScene/${img}`;
