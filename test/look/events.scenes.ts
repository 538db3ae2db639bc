import { tables } from '#content/tables';
import type { Game } from '../driver/Game';
import { posted, waiting } from '../support/events';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const settled = { guide: 5, guide_func: 2 ** 14 - 1, name: '早点睡' };
const MATCH = 301;
const COINS = 321;
const [plain, rare] = [0, 1].map((wanted) =>
  tables.illustration_type.find(({ illustration_type, rare }) => illustration_type === 3 && rare === wanted),
);
const upright = tables.illustration_type.find(({ event_friends_id }) =>
  tables.circle_of_friends.get(event_friends_id)?.image_size.startsWith('400'),
);

const kindergarten =
  (events = [waiting(MATCH), waiting(COINS, 61)]) =>
  () => {
    const player = household(3, { level: 3, studyItems: 3, record: settled });
    return { player: { ...player, sections: { ...player.sections, events } } };
  };

const memories = kindergarten([
  posted(plain!.event_friends_id, 130),
  posted(343, 2000),
  posted(341, 4000),
  posted(342, 5000),
  posted(rare!.event_friends_id, 30),
]);

const tell = (event: number, taps: number) => async (game: Game) => {
  await goHome(game);
  await game.open('Story', 1, tables.event_condition.get(event));
  await game.screen('Story');
  for (let line = 0; line < taps; line++) {
    await game.passTime(6000, 100);
    await game.tapAt({ x: 100, y: 200 });
  }
  await game.passTime(1200, 100);
};

export default [
  played('Home, notices', kindergarten(), async (game) => {
    await goHome(game);
    await game.passTime(1500, 50);
  }),
  played('Story, opening', kindergarten(), tell(MATCH, 1)),
  played('Story, choice', kindergarten(), tell(MATCH, lines(MATCH))),
  played('StoryCoin', kindergarten(), async (game) => {
    await tell(COINS, lines(COINS))(game);
    await game.screen('StoryCoin');
    await game.passTime(3500, 100);
  }),
  scene('Circle', 'Circle', memories),
  scene('Circle, for a task', 'Circle', memories, 1),
  scene('Circle, empty', 'Circle', kindergarten([])),
  scene('CircleWriteComment', 'CircleWriteComment', memories, 341),
  scene('CircleImgDetail', 'CircleImgDetail', memories, tables.circle_of_friends.get(plain!.event_friends_id)),
  scene('OutStory', 'OutStory', memories, plain),
  scene('OutStory, rare', 'OutStory', memories, rare),
  scene('OutStory, upright', 'OutStory', memories, upright),
  scene('LockPhoto', 'LockPhoto', memories, plain),
  scene('LockPhoto, rare', 'LockPhoto', memories, rare),
  scene('LockPhoto, to be bought', 'LockPhoto', memories, tables.illustration_type[0]),
] satisfies Scene[];

function lines(event: number): number {
  return tables.story_type.filter(({ story_id, type }) => story_id === event && type === 0).length;
}
