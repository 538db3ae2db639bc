import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import { photoOfPost } from '#game/module/out/tellPhoto';
import { isAttribute, type Reward, readRewards } from '#protocol/rewards';
import { linkColour } from '#ui/skin/emergency/nightLetters';
import type { NamedEntry } from '../CircleTalk';

/** The texts of a post, as the rich texts of the friends' circle show them. */

const REWARD_COLOUR = '#ff5e00';
const ICON = 37;

const texts = () => StringUtil.getInstance();
const link = (name: string) => texts().colorHtml(linkColour, name);
const word = (id: TextId) => GameUtil.getDictionaryByKey(id);

/** "奶奶：瘦了！" or "爸爸回复奶奶：没瘦。": the names are coloured. */
export function presetReply(line: string): string {
  const colon = line.indexOf('：') >= 0 ? line.indexOf('：') : line.indexOf(':');
  if (colon <= 0) return line;
  const [author = '', answered] = line.slice(0, colon).split(word(TextId.answers));
  const head = answered
    ? texts().getStringFormatByKey(TextId.answersSomebody, link(author), link(answered))
    : link(line.slice(0, colon));
  return head + line.slice(colon);
}

/** What a player has written. Neither his name nor his words may be taken for markup. */
export function comment({ name, message }: NamedEntry, isOwn: boolean): string {
  const { escapeHtml } = texts();
  return `${link(word(isOwn ? TextId.me : TextId.friend) + escapeHtml(name))}：${escapeHtml(message)}`;
}

/** Who likes a post: those of the family, then players. */
export function likeLine(preset: string, likes: readonly NamedEntry[]): string {
  const names = likes.filter(({ name, like_time }) => name && like_time > 0).map(({ name }) => name);
  // The heart stands before them.
  return `      ${[preset, ...names].filter(Boolean).join('，')}`;
}

/** The points that came with the photo of a post: one attribute of an outing, all of an outfit. */
export function rewardMarkup(event: number): string {
  const tables = ConfigManager.getInstance();
  const photo = photoOfPost(event);
  if (!photo) return '';
  const outing = tables.getDataByType(ConfigTable.OUT_TYPE, 'illustration_id', photo.id);
  const outfit = tables.getDataByType(ConfigTable.CLOTHES_TYPE, 'illustration_id', photo.id);
  const points = [
    ...readRewards(outing?.reward2 ?? '')
      .filter(isAttribute)
      .slice(0, 1),
    ...readRewards(outfit?.train_award ?? '').filter(isAttribute),
  ];
  const show = ({ type, num }: Reward) =>
    texts().imgHtmlSize(GameUtil.getRewardSkinByType(type), ICON) + texts().colorHtml(REWARD_COLOUR, `+${num}`);
  return points.map(show).join('');
}
