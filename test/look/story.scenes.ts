import type { StoryLine } from '#game/uicustom/storyPlaces';
import type { Game } from '../driver/Game';
import { household } from '../support/rooms';
import { played } from './scene';

const options = { player: household(4, { level: 2, studyItems: 3 }) };

/** Somebody speaks over the home screen, as in the stories of the features to come. */
const spoken = (name: string, line: StoryLine) => played(`Story, ${name}`, options, (game) => speak(game, line));

async function speak(game: Game, line: StoryLine): Promise<void> {
  await game.page.evaluate(async (spokenLine) => {
    const { stage, looseControls } = window.game;
    const { StoryItem } = await looseControls();
    const story = new StoryItem();
    story.position.set((stage.width - story.width) / 2, stage.height - story.height);
    stage.root.addChild(story);
    story.init([spokenLine]);
  }, line);
  await game.passTime(5000, 100);
}

/** Holds a printed photo into the middle of the screen. */
const photo = (name: string, picture: string, ...size: number[]) =>
  played(`Photo, ${name}`, options, (game) =>
    game.page.evaluate(
      async ([skin, width, height]) => {
        const { stage, looseControls } = window.game;
        const { CameraPhoto, CameraBtn } = await looseControls();
        const print = new CameraPhoto();
        print.position.set(stage.width / 2, stage.height / 2);
        print.init(skin, width, height);
        const button = new CameraBtn();
        button.position.set(stage.width - 130, stage.height - 300);
        stage.root.addChild(print, button);
      },
      [picture, ...size] as [string, number?, number?],
    ),
  );

export default [
  spoken('speaker on the left', {
    name: '阿乐',
    icon: 'npc_normal005.jpg',
    icon_place: 1,
    text: '周末的卡牌赛，我可是练了一整晚哦！你准备好了吗？',
  }),
  spoken('speaker on the right', {
    name: '小禾',
    icon: 'npc_normal006.jpg',
    icon_place: 2,
    text: '真的吗？那我也要拿出最厉害的卡牌！',
  }),
  spoken('told', { name: '', icon: '', icon_place: 0, text: '放学时下雨了，两个人，一把伞。' }),
  spoken('whole figure on the left', {
    name: '老师',
    icon: 'teacher.png',
    icon_place: 3,
    text: '他这学期的画画进步很大，要不要代表班级参加比赛？',
  }),
  spoken('whole figure on the right', {
    name: '爸爸',
    icon: 'father.png',
    icon_place: 4,
    text: '画得真像我！哦，是狮子啊。',
  }),
  photo('of its own size', 'loading/loading_bg_00.png', 360, 480),
  photo("of the picture's size", 'npc/mom_normal.jpg'),
  played('Recording button', { ...options, staysOutside: true }, async (game) => {
    await game.waitFor('loadingTest > testSdkAccount');
    await game.page.evaluate(() => Object.assign(window.game.platform, { canRecord: true }));
    await game.enter();
  }),
];
