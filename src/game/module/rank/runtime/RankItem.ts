import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { showChildName } from '#game/uicustom/showChildName';
import { PlatformManager } from '#platform/PlatformManager';
import { RankType } from '#protocol/enums/RankType';
import { ShareType } from '#protocol/enums/ShareType';
import { RankItemUI } from '#ui/skin/rank/RankItemUI';
import type { RankedEntry } from '../RankModel';

const DEFAULT_FACE = 'npc/mom_smile.jpg';
const NEAR = 2;
const MEDALS = ['rank/ph_icon_03.png', 'rank/ph_icon_02.png', 'rank/ph_icon_01.png'];
const LAST_PLACE = 100;
/** The colon of a caption brings its own room. */
const OVERLAP = 2;

/** A child and its place among all others. */
export class RankItem extends RankItemUI.Base {
  private entry: RankedEntry | null = null;

  constructor() {
    super();
    this.labAcDesc.text = GameUtil.getDictionaryByKey(TextId.achievementCards);
    this.labPhotoDesc.text = GameUtil.getDictionaryByKey(TextId.outingPhotos);
    this.imgIcon.onTap(() => UIManager.getInstance().open(ScreenId.ImageDetail, null, this.imgIcon.skin, NEAR));
    this.btnShare.onTap(() => this.share());
  }

  /** `bottomSelf`: it is the player's own row, which always stands below the others. */
  init(type: RankType, entry: RankedEntry, bottomSelf = false): void {
    if (!type) return;
    this.entry = entry;
    this.imgBg.visible = !bottomSelf;
    this.spBg.visible = bottomSelf;
    this.imgBg.skin = entry.isSelf ? 'rank/s2.png' : 'rank/ph_frame_00.png';
    this.btnShare.visible = bottomSelf && PlatformManager.getInstance().getSdk().haveShare;
    this.imgIcon.skin = faceOf(entry);
    showChildName(this.child, entry);
    this.showPlace(entry.rank);
    this.showValues(type, entry);
  }

  private showPlace(rank: number): void {
    const medal = MEDALS[rank - 1];
    const isListed = rank <= LAST_PLACE;
    this.imgRankNum.visible = medal !== undefined;
    this.imgRankNum.skin = medal ?? '';
    this.labRankNum.visible = medal === undefined;
    this.labRankNum.size = isListed ? 45 : 30;
    this.labRankNum.text = isListed ? String(rank) : GameUtil.getDictionaryByKey(TextId.notRanked);
  }

  private showValues(type: RankType, { point, card, out_card }: RankedEntry): void {
    const isCollection = type === RankType.Collect;
    const levels = [this.imgWorldLvBg, this.labWorldLvDesc, this.labWorldLv];
    const treasures = [this.imgAcBg, this.labAcDesc, this.labAclv, this.spLine1];
    const photos = [this.imgPhotoBg, this.labPhotoDesc, this.labPhotoLv];
    for (const part of levels) part.visible = !isCollection;
    for (const part of [...treasures, ...photos]) part.visible = isCollection;
    this.imgWorldLvBg.skin = type === RankType.Clothes ? 'rank/ph_img_10.png' : 'icon/glowing-star.png';
    this.labWorldLvDesc.text = GameUtil.getDictionaryByKey(
      type === RankType.Clothes ? TextId.outfitsOwned : TextId.totalAttributeLevel,
    );
    this.labWorldLv.value = point;
    this.labAclv.value = card;
    this.labPhotoLv.value = out_card;
    for (const [caption, value] of [
      [this.labWorldLvDesc, this.labWorldLv],
      [this.labAcDesc, this.labAclv],
      [this.labPhotoDesc, this.labPhotoLv],
    ] as const) {
      value.x = caption.x + caption.textWidth - OVERLAP;
    }
  }

  private share(): void {
    const title = StringUtil.getInstance().getStringFormatByKey(TextId.boastOfRank, this.entry?.rank ?? 0);
    const card = { title, url: 'circleImg/photo012.jpg' };
    PlatformManager.getInstance().getSdk().share(ShareType.NormalShare, card);
  }
}

function faceOf({ face }: RankedEntry): string {
  return face && PlatformManager.getInstance().getSdk().canShowFace(face) ? face : DEFAULT_FACE;
}
