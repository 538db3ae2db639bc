import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { CzController } from '#game/module/cz/CzController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { CzTab } from '#protocol/enums/CzTab';
import { ownPlayer } from '#session/ownPlayer';
import { LockPhotoUI } from '#ui/skin/out/LockPhotoUI';
import { OutController } from './OutController';

type Photo = Tables['illustration_type'];
type Outing = Tables['out_type'];

const ORANGE = '#ff5e00';
/** Albums up to this one hold what outings and the family's great days bring. */
const LAST_PLAIN_ALBUM = 100;
const HOLIDAYS = 101;
const WEEKENDS = 201;
const NOTE_STYLE = { size: 24, leading: 20, bold: true, valign: 'middle' } as const;

/** A photo that nobody has taken: how to get it, and its price once the child is too old for it. */
export class LockPhotoView extends BaseView<typeof LockPhotoUI> {
  private photo: Photo | undefined;

  constructor(layer: UILayer) {
    super(layer, LockPhotoUI);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel;
  }

  private get isCollector(): boolean {
    return CzController.getInstance().getModel().getIsCollectMonthCard();
  }

  /** Only collectors may buy photos, and only a host with a store makes somebody a collector. */
  private get isForSale(): boolean {
    return this.isCollector || PlatformManager.getInstance().getSdk().haveCz;
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask);
    this.whileOpen(this.parts.btnBuy.onTap(() => this.buy()));
  }

  override open(photo?: Photo): void {
    this.photo = photo;
    const { imgPhoto, imgRare, imgRareTitle, imgK1, imgK2, boxHtml, btnBuy, lbTips } = this.parts;
    if (!photo) return;
    const isRare = photo.rare > 0;
    imgRare.visible = imgRareTitle.visible = isRare;
    imgPhoto.visible = imgK1.visible = imgK2.visible = !isRare;

    const outing = ConfigManager.getInstance().getDataByType(ConfigTable.OUT_TYPE, 'illustration_id', photo.id);
    const isOwnWords = isDescribed(photo);
    boxHtml.htmlContent.init(isOwnWords ? describe(photo) : outing ? hint(photo, outing) : '', {
      ...NOTE_STYLE,
      align: isOwnWords ? 'center' : 'left',
      wrap: isOwnWords,
    });
    const isOutgrown = outing !== null && outing.stage_id < ownPlayer().getStage();
    btnBuy.text = `x${photo.flo_cost}`;
    btnBuy.visible = isOutgrown && this.isForSale;
    lbTips.text = GameUtil.getDictionaryByKey(isOutgrown ? TextId.photoWaitsForNextLife : TextId.collectorsMayBuyPhoto);
    lbTips.visible = outing !== null && isOutgrown !== this.isForSale;
  }

  private buy(): void {
    const { photo } = this;
    if (!photo) return;
    if (!this.isCollector) {
      GameUtil.flyTipsByKey(TextId.onlyCollectorsMayBuy);
      UIManager.getInstance().open(ScreenId.Cz, null, CzTab.Type3);
      return;
    }
    GameUtil.showFlowerAlertByKey(photo.flo_cost, TextId.buyPhoto, () => {
      EmergencyController.getInstance().buyEvent(photo.id);
      UIManager.getInstance().closeView(this);
    });
  }
}

/** Outings are told by the rows themselves, everything else has its own words. */
function isDescribed({ illustration_type, desc }: Photo): boolean {
  if (illustration_type > LAST_PLAIN_ALBUM) return illustration_type === HOLIDAYS || illustration_type === WEEKENDS;
  return desc !== '' && desc !== '0';
}

const orange = (text: string | number) => StringUtil.getInstance().colorHtml(ORANGE, text);
const describe = ({ desc }: Photo): string => orange(desc);

function hint({ rare }: Photo, { stage_id, time, out_item_id }: Outing): string {
  const texts = StringUtil.getInstance();
  const word = GameUtil.getDictionaryByKey;
  const stage = orange(HomeController.getInstance().getModel().getRoomInfoByStage(stage_id)?.stage_name ?? '');
  if (out_item_id) {
    const item =
      OutController.getInstance().getModel().getOutItemCfgById(out_item_id)?.name || word(TextId.mysteriousItem);
    return texts.getStringFormatByKey(
      TextId.photoNeedsItemAndOuting,
      stage,
      orange(item),
      orange(time),
      texts.getRedHtml(word(rare ? TextId.smallChance : TextId.largeChance)),
    );
  }
  return texts.getStringFormat(
    word(TextId.photoNeedsOuting) + texts.getRedHtml(word(TextId.goodChance)) + word(TextId.toUnlockPhoto),
    stage,
    orange(time),
  );
}
