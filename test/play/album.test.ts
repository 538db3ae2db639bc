import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { AttrType } from '#protocol/enums/AttrType';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { CardInfo } from '#protocol/routes/cardHandler';
import { startGame } from '../driver/startGame';
import { posted } from '../support/events';
import { household } from '../support/rooms';

const achievement = tables.achievement_type.find(
  ({ stage_id, lv, train }) => stage_id === 1 && lv > 0 && train === AttrType.Wisdom,
)!;
/** He has never had an achievement, so that nobody has shown him the album. */
const guide_func = (2 ** 14 - 1) & ~GuideStep.FuncGuideIllustration;
const photo = tables.illustration_type.find(({ illustration_type }) => illustration_type === 1)!;

test('what he has learned brings a card, which flies to the album and lies there beside his photos', async () => {
  const player = household(1, { level: 1, record: { wisdom: 9000, guide_func } });
  player.sections!.events = [posted(photo.event_friends_id)];
  const game = await startGame({ player });
  await game.tap('Home > viewTask');
  await game.tap('Achievement > tabMain > item1');
  await game.tap('Achievement > vsMain / item1 > listData > item0 > btnGet');
  await game.screen('CardReward');
  const cards = await game.section<CardInfo[]>('cards');
  expect(cards).toContainEqual(expect.objectContaining({ card_id: achievement.card_id, num: 1 }));
  await game.tap('CardReward > bgMask');
  await game.closed('CardReward');
  await game.waitFor('Achievement > btnIllustration > illustrationRed');

  await game.tap('Achievement > btnIllustration');
  await game.screen('Illustration');
  await game.tap('Illustration > viewCard > listTab > item1');
  const { name } = tables.card_type.get(achievement.card_id)!;
  const place = tables.card_type
    .filter(({ type, train }) => type === 1 && train === AttrType.Wisdom)
    .findIndex(({ id }) => id === achievement.card_id);
  await game.waitForText(`Illustration > listCard > item${place} > txtName`, name);
  await game.tap(`Illustration > listCard > item${place}`);
  await game.waitForText('IllustrationDetail > labName', name);
  await game.dismiss('IllustrationDetail');
  await game.closed('IllustrationDetail');

  await game.tap('Illustration > tabMain > item1');
  await game.tap('Illustration > viewStory > listPhoto > item0');
  await game.screen('OutStory');
});
