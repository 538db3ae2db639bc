import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { clock } from '#engine';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { ownPlayer } from '#session/ownPlayer';
import { NpcStudyIngUI } from '#ui/skin/npc/NpcStudyIngUI';

type Partner = Tables['partner_npc_type'];

/** Milliseconds until the two are done, and with something that she is good at. */
const WHOLE_MS = 40_000;
const EASY_MS = 20_000;

/** The two of them at their homework. Each tap makes the time pass faster. */
export class NpcStudyIngView extends BaseView<typeof NpcStudyIngUI> {
  /** Share of the time that has gone. */
  private done = 0;
  private speed = 1;
  private length = WHOLE_MS;
  private last = 0;

  constructor(layer: UILayer) {
    super(layer, NpcStudyIngUI);
    this.setResources(['NpcTool.json']);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(
      this.ui.MIDDLE_CENTER.btnClick.onTap(() => {
        this.speed++;
      }),
    );
  }

  /** `dish` is what stands before them when they eat: a picture in the folder "npcDinner". */
  override open(partner?: Partner, isEasy = false, dish?: string): void {
    if (!partner) return;
    Object.assign(this, { done: 0, speed: 1, length: isEasy ? EASY_MS : WHOLE_MS, last: this.now });
    this.showStudyImg(partner);
    this.ui.MIDDLE_CENTER.imgDish.skin = dish ? `npcDinner/${dish}` : '';
    this.ui.ani1.play();
    clock.cancel(this, this.goOn);
    clock.everyFrame(this.goOn, this);
  }

  protected showStudyImg({ study_img }: Partner): void {
    this.showPicture(study_img, tr('一起学习中'));
  }

  protected showPicture(picture: string, caption: string): void {
    const { imgStudy, imgType } = this.ui.MIDDLE_CENTER;
    imgStudy.skin = `NpcStudy/${picture}`;
    imgType.text = caption;
  }

  /** What she says when they are done. */
  protected readonly lastWord: NpcChatState = NpcChatState.STUDYEND;

  private get now(): number {
    return ownPlayer().getServerTimeMs();
  }

  private readonly goOn = (): void => {
    const { now } = this;
    this.done += ((now - this.last) * this.speed) / this.length;
    this.last = now;
    const { imgVal, fontVal } = this.ui.MIDDLE_CENTER;
    imgVal.value = this.done;
    fontVal.value = `${Math.floor(this.done * 100)}%`;
    if (this.done < 1) return;
    clock.cancel(this, this.goOn);
    this.ui.ani1.stop();
    fontVal.value = '100%';
    EventCenter.event(EventName.NPC_UPDATE_FRIEND);
    EventCenter.event(EventName.NPC_CHAT_STATE, this.lastWord);
    UIManager.getInstance().closeView(this);
  };
}
