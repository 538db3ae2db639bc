import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { AlertMode } from '#app/dialog/AlertMode';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ResourcePath } from '#app/resource/ResourcePath';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { CircleBaseUI } from '#ui/skin/emergency/CircleBaseUI';
import { CircleReplyUI } from '#ui/skin/emergency/CircleReplyUI';
import { postIcons } from '#ui/skin/emergency/CircleTypeUI';
import { EmergencyController } from '../EmergencyController';
import { ownFace, ownName } from './CircleTop';
import { comment, likeLine, presetReply, rewardMarkup } from './circleTexts';

type Post = Tables['circle_of_friends'];

/** Top of the line that says what kind of post it is, and its height. */
const DEFAULT_START_Y = 67;
const TYPE_HEIGHT = 46;
const DEFAULT_DIS_Y = 20;
/** Room around the likes, above the first answer where there are none, above each answer and below the last. */
const LIKES_MARGIN = 37;
const TALK_TOP = 8;
const ANSWER_GAP = 14;
const TALK_FOOT = 16;
const ARTICLE_HEIGHT = 89;
const BAR_HEIGHT = 75;
const MAX_WIDTH = 260;
const MAX_HEIGHT = 208;
const DELETE = 1;

/** One post, drawn anew each time for whatever post it shall show. It knows how high it has become. */
export class CircleBase extends CircleBaseUI.Base {
  private info: EmergencyInfo | undefined;
  private cfg: Post | null = null;

  constructor() {
    super();
    listenWhileThere(this, () => this.initUserInfo(), EventName.AuthSuccess);
    this.imgShare.img.onTap(() => UIManager.getInstance().open(ScreenId.CircleImgDetail, null, this.cfg ?? undefined));
    this.comment.btnLike.onTap(() => this.like());
    this.comment.btnComment.onTap(() => this.say());
  }

  private get events() {
    return EmergencyController.getInstance();
  }

  private get id(): number {
    return this.info?.event_id ?? 0;
  }

  init(info: EmergencyInfo, isUnread: boolean): void {
    this.info = info;
    this.cfg = postOf(info);
    this.spNew.visible = isUnread;
    if (this.cfg) this.initInfo(this.cfg);
  }

  private initUserInfo(): void {
    this.imgHead.skin = ownFace('npc/mom_normal.jpg');
    this.labName.text = ownName();
  }

  private initInfo(post: Post): void {
    this.initUserInfo();
    this.labTime.init(this.info?.completed_time ?? 0);
    this.showKind(post);
    let bottom = DEFAULT_START_Y + TYPE_HEIGHT;
    for (const part of [this.showText(post), this.showPicture(post), this.showArticle(post)]) {
      if (!part) continue;
      part.box.y = bottom;
      bottom += part.height + DEFAULT_DIS_Y;
    }
    const talkHeight = this.showTalk(post);
    this.imgContent.y = bottom;
    if (talkHeight) bottom += talkHeight + 5;
    this.showBar(bottom);
    this.ground.height = bottom + BAR_HEIGHT + 8;
    this.height = bottom + BAR_HEIGHT + 10;
  }

  private showKind({ image, article }: Post): void {
    const [word, icon] = image
      ? [TextId.postedPhoto, postIcons.photo]
      : article
        ? [TextId.sharedArticle, postIcons.article]
        : [TextId.postedNews, postIcons.words];
    this.cirType.labType.text = GameUtil.getDictionaryByKey(word);
    this.cirType.imgIcon.skin = icon;
  }

  private showText({ text }: Post) {
    this.labText.visible = text !== '';
    this.labText.html = text && text + rewardMarkup(this.id);
    return text && { box: this.labText, height: this.labText.contentHeight };
  }

  /** A wide picture is 260 wide, any other one 208 high. */
  private showPicture({ image, image_size }: Post) {
    this.imgShare.visible = image !== '';
    this.imgShare.img.skin = (image && ResourcePath.getImgUrl(image, 'circleImg')) || '';
    if (!image) return undefined;
    const [w = 1, h = 1] = image_size.split('|').map(Number);
    const scale = w > h ? MAX_WIDTH / w : MAX_HEIGHT / h;
    this.imgShare.img.place({ w: w * scale, h: h * scale });
    return { box: this.imgShare, height: h * scale };
  }

  private showArticle({ article }: Post) {
    this.article.visible = article !== '';
    this.article.labTitle.text = article;
    return article && { box: this.article, height: ARTICLE_HEIGHT };
  }

  /** Likes and answers. Gives the height of their box, 0 without any. */
  private showTalk({ like, reply }: Post): number {
    const { talk } = this.events.getModel();
    const likes = talk.getCircleLikeInfoById(this.id) ?? [];
    const comments = talk.getCircleCommentInfoById(this.id) ?? [];
    const lines = [
      ...reply.split('|').filter(Boolean).map(presetReply),
      ...comments.map((entry) => comment(entry, talk.checkIsSelf(entry.uid))),
    ];
    const isLiked = like !== '' || likes.some(({ like_time }) => like_time > 0);
    const { imgContent } = this;
    imgContent.visible = isLiked || lines.length > 0;
    imgContent.like.visible = isLiked;
    for (const old of imgContent.boxReply.removeChildren()) old.destroy();

    imgContent.like.labLike.text = likeLine(like, likes);
    let y = isLiked ? imgContent.like.labLike.textHeight + LIKES_MARGIN : TALK_TOP;
    for (const [index, line] of lines.entries()) {
      const row = new CircleReplyUI.Base();
      row.y = y;
      row.imgLine.visible = index === 0 && isLiked;
      row.labReply.html = line;
      imgContent.boxReply.addChild(row);
      y += row.labReply.contentHeight + ANSWER_GAP;
    }
    imgContent.height = y + TALK_FOOT;
    return imgContent.visible ? imgContent.height : 0;
  }

  private showBar(y: number): void {
    const { talk } = this.events.getModel();
    this.comment.y = y;
    this.comment.btnLike.skin = talk.getCircleLike(this.id) ? 'circle/pyq_icon_03.png' : 'circle/pyq_icon_04.png';
    this.comment.btnComment.skin = talk.getCircleComment(this.id) ? 'circle/pyq_icon_06.png' : 'circle/pyq_icon_05.png';
  }

  private like(): void {
    this.events.addEventLike(this.id, this.events.getModel().talk.getCircleLike(this.id) ? 0 : 1);
  }

  /** Everybody has one word on each post, and can take it back. */
  private say(): void {
    if (this.events.getModel().talk.getCircleComment(this.id))
      GameUtil.showAlertByKey(AlertMode.CANCEL, TextId.deleteOwnComment, () =>
        this.events.addEventMsg(this.id, DELETE, ''),
      );
    else UIManager.getInstance().open(ScreenId.CircleWriteComment, null, this.id);
  }
}

/** What the tables say of a post. */
export function postOf({ event_id }: EmergencyInfo): Post | null {
  const event = EmergencyController.getInstance().getModel().getEmergencyCfgById(event_id);
  return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CIRCLE_OF_FRIENDS, event?.event_type_id ?? 0);
}
