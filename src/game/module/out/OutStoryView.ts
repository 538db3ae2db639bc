import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideDirector } from '#app/guide/GuideDirector';
import { GuideType } from '#app/guide/GuideType';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { FlyTipsManager } from '#app/tips/FlyTipsManager';
import type { Tables } from '#content/table';
import { type Box, clock, ease } from '#engine';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { PlatformManager } from '#platform/PlatformManager';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { OutStoryUI } from '#ui/skin/out/OutStoryUI';

type Photo = Tables['illustration_type'];

const FAMILY_ALBUM = 100;
const DATE = 15;
/** What a print is wider and higher than its picture. */
const PLAIN_FRAME = { w: 70, h: 100, date: 68 } as const;
const RARE_FRAME = { w: 34, h: 33, date: -10 } as const;

/** From the usual place of toasts to between the print and what is told. */
const BELOW_PRINT = 420;

const DROP_MS = 420;
const SWING_MS = 900;

/** A photo's entry in the album. It isn't completed before the player has looked at it there. */
const entryOf = ({ event_friends_id }: Photo) =>
  EmergencyController.getInstance().getModel().getEmergencyCompleteInfosById(event_friends_id);

/** A photo comes up in the darkroom while it is told how it was taken. There is no way out before the end of the story. */
export class OutStoryView extends BaseView<typeof OutStoryUI> {
  /** The player has just got it. */
  private isNew = false;
  private picture = '';

  constructor(layer: UILayer) {
    super(layer, OutStoryUI);
    this.setResources(['outStory/darkroom.png']);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(FlyTipsManager.getInstance().makeRoom(BELOW_PRINT));
    PlatformManager.getInstance().getSdk().hideBanner();
    this.whileOpen(this.ui.BOTTOM_CENTER.spTalk.onEnd(() => this.leave()));
  }

  override open(photo?: Photo): void {
    this.isNew = photo !== undefined && !entryOf(photo)?.completed;
    const { imgPhoto, imgPhotoRate } = this.ui.MIDDLE_CENTER.spPhoto;
    imgPhoto.visible = imgPhotoRate.visible = false;
    this.picture = '';
    if (!photo) {
      this.leave();
      return;
    }
    this.fetch(photo);
    const { spTalk, vCamera } = this.ui.BOTTOM_CENTER;
    vCamera.place(photo.illustration_type === FAMILY_ALBUM ? { x: -350, y: -400 } : { x: -345, y: -335 });
    spTalk.visible = true;
    spTalk.start(photo.story_id, this.ui.bgMask);
  }

  private fetch(photo: Photo): void {
    const event = EmergencyController.getInstance().getModel().getEmergencyCfgById(photo.event_friends_id);
    const id = event?.type === EmergencyType.Friends ? event.event_type_id : 0;
    const post = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CIRCLE_OF_FRIENDS, id);
    if (!post?.image) return;
    const picture = ResourcePath.getImgUrl(post.image, 'circleImg') ?? '';
    this.picture = picture;
    this.loadWhileOpen([picture], () => {
      if (this.isShow && this.picture === picture) this.hangUp(photo, post);
    });
  }

  /** Puts the print on the line, where its picture comes up. */
  private hangUp(photo: Photo, { image_size }: Tables['circle_of_friends']): void {
    const { imgPhoto, imgPhotoRate } = this.ui.MIDDLE_CENTER.spPhoto;
    const [w = 0, h = 0] = image_size.split('|').map(Number);
    const [print, img, labTime, frame] = photo.rare
      ? [imgPhotoRate, imgPhotoRate.imgRare, imgPhotoRate.labTimeRare, RARE_FRAME]
      : [imgPhoto, imgPhoto.img, imgPhoto.labTime, PLAIN_FRAME];
    img.skin = this.picture;
    img.place({ w, h });
    print.veil.place({ w, h });
    print.place({ w: w + frame.w, h: h + frame.h });
    labTime.place({ x: print.width / 2, y: h + frame.date });
    if (photo.rare) imgPhotoRate.title.place({ x: print.width / 2, y: print.height + 3 });
    const taken = entryOf(photo);
    const day = taken && TimeFormatter.getInstance().getFormatBySecond(taken.completed_time, DATE);
    labTime.text = day ? StringUtil.getInstance().getStringFormatByKey(TextId.takenOnDay, day) : '';
    print.visible = true;
    this.ui.aniDevelop.play();
    AudioManager.getInstance().playSound(SoundName.PHOTO);
    void this.swing(print);
  }

  /** It drops onto the line and sways until it hangs still. */
  private async swing(print: Box): Promise<void> {
    const rest = print.y;
    print.y = rest - 700;
    print.angle = 6;
    void clock.tween(print, { angle: 0 }, { ms: DROP_MS, ease: ease.sineInOut });
    if (!(await clock.tween(print, { y: rest }, { ms: DROP_MS, ease: ease.backOut() }))) return;
    for (const angle of [1.5, -1.5, 0])
      if (!(await clock.tween(print, { angle }, { ms: SWING_MS, ease: ease.sineInOut }))) return;
  }

  private leave(): void {
    UIManager.getInstance().closeView(this);
    if (!this.isNew) return;
    GameUtil.flyTipsByKey(TextId.newPhotoUnlocked);
    const guide = GuideDirector.getInstance();
    if (guide.isRunning && guide.guideType === GuideType.FuncGuide && guide.guideStep === GuideStep.FuncGuideOut)
      guide.continueActionGuideByActionId(GuideActionId.OutEnd);
  }
}
