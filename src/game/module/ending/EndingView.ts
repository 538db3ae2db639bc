import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, ease } from '#engine';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { ownPlayer } from '#session/ownPlayer';
import { EndingViewUI, endingViewResources } from '#ui/skin/ending/EndingViewUI';
import { EndingController } from './EndingController';
import type { JobOffer } from './endingRules';

/** Frames of the layout that place one, two or three offers. */
const ARRANGEMENTS = [10, 10, 5, 0];
const OFFERS = 3;

const PULL = 34;

/** Where a letter's contents are while it is in its envelope, and when it has been pulled out. */
const places = {
  closed: { skin: 'ending/rslx_frame_00.png', job: 92, name: 128 },
  open: { skin: 'ending/rslx_frame_12.png', job: 62, name: 100 },
};

/** The offers that he has got lie on the table, and he asks what you think. */
export class EndingView extends BaseView<typeof EndingViewUI> {
  private offers: readonly JobOffer[] = [];
  private chosen = 0;

  constructor(layer: UILayer) {
    super(layer, EndingViewUI);
    this.setResources(endingViewResources);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }

  private get letters() {
    const { tab0, tab1, tab2 } = this.parts.boxJobs;
    return [tab0, tab1, tab2];
  }

  override initUI(): void {
    super.initUI();
    const { boxBefore, labOffers, dic2, btnNext, btnClose } = this.parts;
    boxBefore.dic1.text = GameUtil.getDictionaryByKey(TextId.beforeThat);
    labOffers.text =
      GameUtil.getDictionaryByKey(TextId.jobOffersArrived) + GameUtil.getDictionaryByKey(TextId.helpHimDecide);
    dic2.text = GameUtil.getDictionaryByKey(TextId.chooseHisJob);
    btnNext.text = GameUtil.getDictionaryByKey(TextId.goOn);
    this.closeBy(btnClose);
    this.whileOpen(btnNext.onTap(() => this.goOn()));
    this.listen(EventName.Relogin, () => this.resume());
    for (const [index, letter] of this.letters.entries()) this.whileOpen(letter.onTap(() => this.choose(index)));
  }

  override open(): void {
    const controller = EndingController.getInstance();
    this.offers = controller.getChangeSpe().slice(0, OFFERS);
    for (const [index, letter] of this.letters.entries()) {
      const job = this.offers[index]?.id ?? index + 1;
      letter.imgJob.skin = `ending/job_${job}.png`;
      letter.labJob.text = controller.getEndingModel().getSpeName(job - 1);
    }
    this.ui.btnPos.stop(ARRANGEMENTS[this.offers.length]!);
    this.choose(this.offers.length === OFFERS ? 1 : 0);
    this.showChild();
  }

  private showChild(): void {
    const { pUser, labName, htmlBefore } = this.parts.boxBefore;
    const user = ownPlayer();
    const texts = StringUtil.getInstance();
    pUser.setIcon(user.getFace());
    labName.text = texts.getNewName(user.getName());
    const levels = SpecialtyController.getInstance()
      .getModel()
      .getSpeData()
      .map(({ lv }) => lv);
    const best = Math.max(0, ...levels);
    const masters = levels.filter((lv) => lv === best).length;
    htmlBefore.html = texts.getStringFormatByKey(
      TextId.talentsMastered,
      texts.getRedHtml(masters),
      texts.getRedHtml(best),
    );
  }

  /** The letter comes out of its envelope with a little too much zeal. */
  private choose(chosen: number): void {
    this.chosen = chosen;
    const letter = this.letters[chosen]!;
    letter.y = PULL;
    void clock.tween(letter, { y: 0 }, { ms: 200, ease: ease.backOut() });
    for (const [index, letter] of this.letters.entries()) {
      const { skin, job, name } = index === chosen ? places.open : places.closed;
      letter.imgBg.skin = skin;
      letter.imgJob.y = job;
      letter.labJob.y = name;
    }
  }

  /** The choice may have been made without an answer. What already tells of it goes on. */
  private resume(): void {
    if (!UIManager.getInstance().isShow(ScreenId.EndingDesc)) EndingController.getInstance().getMsg().sendFinalData();
  }

  private goOn(): void {
    const offer = this.offers[this.chosen];
    if (offer) EndingController.getInstance().getMsg().changeJob(offer.id);
    else GameUtil.flyTipsByKey(TextId.trainTalentsFirst);
  }
}
