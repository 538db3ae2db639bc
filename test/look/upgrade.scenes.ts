import type { PlayerRecord } from '#protocol/PlayerRecord';
import { lastDayOf } from '../support/lastDay';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const able = { morality: 900, wisdom: 2600, physical: 1500, taste: 400, labour: 90 };
const child = (stage: number, record: Partial<PlayerRecord> = {}) => ({
  player: household(stage, { level: 2, record: { name: '小满妈妈', son_name: '小满', ...able, ...record } }),
});

/** The cutscene from a stage on, so many seconds after its beginning. */
const growing = (stage: number, moment: string, seconds: number) =>
  played(`Upgrade, from ${stage}, ${moment}`, { player: lastDayOf(stage) }, async (game) => {
    await game.open('Upgrade');
    await game.screen('Upgrade');
    await game.passTime(seconds * 1000, 80);
  });

/** The parents talk, the builders come, and the new room comes to light: so many taps and seconds later. */
const building = (moment: string, taps: number, seconds: number) =>
  played(`Upgrade, ${moment}`, { player: lastDayOf(2) }, async (game) => {
    await game.open('Upgrade');
    await game.screen('Upgrade');
    await game.passTime(10_000, 80);
    for (let tap = 0; tap < taps; tap++) {
      await game.tapAt({ x: 180, y: 250 });
      await game.passTime(4000, 80);
    }
    await game.passTime(seconds * 1000, 80);
  });

export default [
  scene('Transcript, ordinary', 'Transcript', child(3)),
  scene('Transcript, nameless baby', 'Transcript', child(1, { son_name: '' })),
  scene('Transcript, next stage due', 'Transcript', { player: lastDayOf(2), language: 'cht' }),
  scene('TranscriptDetail', 'TranscriptDetail', child(3)),
  scene('LifeUpgrade, all done', 'LifeUpgrade', { player: lastDayOf(1) }),
  scene('LifeUpgrade, too early', 'LifeUpgrade', child(3)),
  growing(1, 'announced', 0.1),
  growing(2, 'growing', 5.2),
  growing(2, 'grown', 12),
  growing(7, 'grown', 12),
  building('parents', 1, 0),
  building('builders', 3, 0),
  building('new room', 3, 6),
] satisfies Scene[];
