import { tables } from '#content/tables';
import { CardKind } from '#protocol/enums/CardKind';
import { IllustrationTab } from '#protocol/enums/IllustrationTab';
import { collector } from '../support/collector';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const newborn = { player: household(1, { level: 1 }) };

const skill = (isKnown: boolean) =>
  tables.card_type.find(({ id, unlock_type }) => unlock_type === 1 && id % 3 > 0 === isKnown)!;
const trick = tables.card_type.find(({ type }) => type === CardKind.Feature)!;

export default [
  scene('Illustration', 'Illustration', collector),
  scene('Illustration, photos', 'Illustration', collector, IllustrationTab.OutStory),
  scene('Illustration, newborn', 'Illustration', newborn),
  scene('Illustration, newborn, photos', 'Illustration', newborn, IllustrationTab.OutStory),
  played('Illustration, all photos', collector, async (game) => {
    await game.open('Illustration', IllustrationTab.OutStory);
    await game.tap('Illustration > viewStory > listTab > item0');
    await game.settle();
  }),
  scene('IllustrationDetail', 'IllustrationDetail', collector, skill(true)),
  played('IllustrationDetail, unknown', collector, async (game) => {
    await game.open('Illustration');
    await game.open('IllustrationDetail', skill(false));
    await game.settle();
  }),
  scene('FeatureIllustration', 'FeatureIllustration', collector),
  scene('CardReward', 'CardReward', collector, skill(true).id),
  scene('CardReward, trick', 'CardReward', collector, trick.id, 3),
] satisfies Scene[];
