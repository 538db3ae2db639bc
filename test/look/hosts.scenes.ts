/*
 * Builds scenes of controls that appear only with certain hosts, each laid over the same
 * schoolboy's home screen. A common wrapper waits for the home screen to settle, lets the scene
 * add its control, and waits again. Most of them make the control inside the page from classes
 * that looseControls loads, while the promoted games have a screen that is opened as usual. The
 * made-up list of games is passed into the page as an argument, since page code can't reach this
 * module.
 */
import type { RecommendedGame } from '#platform/PlatformSdk';
import type { Game } from '../driver/Game';
import { household } from '../support/rooms';
import { played, type Scene } from './scene';

const options = { player: household(4, { level: 2, studyItems: 3 }) };

/**
 * Six games share five icons: index 4 takes s5.png and index 5 comes round to s1.png again.
 */
const games = ['欢乐消消看', '拼图小屋', '射门王', '深海钓鱼', '飞行棋', '小镇面馆'].map(
  (togame_name, index): RecommendedGame => ({
    to_appid: `game${index}`,
    togame_name,
    icon: `ttgame/s${(index % 5) + 1}.png`,
    jump_path: '',
    panel: index,
    sort: 0,
  }),
);

/** What only some hosts show, over the home screen. */
const shown = (name: string, show: (game: Game) => Promise<void>): Scene =>
  played(`Host, ${name}`, options, async (game) => {
    // Some of it doesn't stay for long.
    await game.settle();
    // The control is added to a home screen already at rest, and the second wait lets it finish
    // its own loading and movement.
    await show(game);
    await game.settle();
  });

export default [
  shown('games in place of a banner', (game) =>
    game.page.evaluate(async (games) => {
      const { stage, platform, looseControls } = window.game;
      // Set before the strip is made and started, so that the list is there when the strip looks
      // for it.
      platform.recommendGameInfo = games;
      const { BannerRecommend } = await looseControls();
      const strip = new BannerRecommend();
      strip.place({ x: (stage.width - strip.width) / 2, y: stage.height - strip.height - 20 });
      stage.root.addChild(strip);
      // Started only after it has its place on the stage.
      strip.init();
    }, games),
  ),
  shown('promoted games', async (game) => {
    await game.open('HalfRecommend');
    // The list node is looked up next, so the screen has to be up by then.
    await game.screen('HalfRecommend');
    await game.page.evaluate((items) => {
      // Puts the made-up games in place of whatever the screen has filled in by itself.
      Object.assign(window.game.findNode('HalfRecommed > listGame')!, { items });
    }, games);
  }),
  shown('one game after the other', (game) =>
    game.page.evaluate(async (games) => {
      const { stage, looseControls } = window.game;
      const { GameStream } = await looseControls();
      const stream = new GameStream();
      stream.place({ x: (stage.width - stream.width) / 2, y: 300 });
      // The games must be given before show is called.
      stream.games = games;
      stage.root.addChild(stream);
      stream.show();
    }, games),
  ),
  shown('advertisement that the game draws', (game) =>
    game.page.evaluate(async () => {
      const { stage, looseControls } = window.game;
      const { NativeUi } = await looseControls();
      const panel = new NativeUi();
      // Gets the middle of the stage itself, without taking off half its own size as the strip and
      // the stream do.
      panel.place({ x: stage.width / 2, y: stage.height / 2 });
      stage.root.addChild(panel);
      const pictures = ['loading/loading_bg_00.png'];
      const ad = { creativeType: 6, adId: 'a', logoUrl: 'ttgame/s3.png', clickBtnTxt: '去看看', imgUrlList: pictures };
      panel.setNativeInfo(ad);
    }),
  ),
  shown('hint where to share', (game) =>
    game.page.evaluate(async () => {
      const { ShareHint } = await window.game.looseControls();
      // Not added to the stage here, unlike the other controls; show is all that is called.
      new ShareHint().show();
    }),
  ),
];
