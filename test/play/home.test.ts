import type { WebGLRenderer } from 'pixi.js';
import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome, screensOverHome } from '../support/home';
import { household } from '../support/rooms';

let game: Game;

test('a newborn is at home, and grows by days', async () => {
  game = await startGame({ player: { record: { guide: 5, guide_func: 16383 } } });
  expect(await game.text('Home > viewAttr > item1')).toBe('智 1 0/150');
  expect(await game.text('Home > viewMoney')).toBe('100 50');
  await game.waitForText('Home > viewEnergy > fontNum', '100/100');
  await game.waitForText('Home > homeAge', /^0 岁 \d+ 天 \d+秒后成长$/);
  const { exp } = await game.record();
  await game.passTime(20_000);
  await game.until('he is a day older', async () => (await game.record()).exp > exp);
  await game.until('the home says so', async () => {
    return (await game.text('Home > homeAge')).startsWith(`0 岁 ${(await game.record()).exp} 天`);
  });
});

test('every button that is there leads somewhere', async () => {
  game = await startGame({ player: household(4, { level: 2, studyItems: 3 }) });
  await goHome(game);
  const buttons = await buttonsAround();
  expect(buttons).toEqual(expect.arrayContaining(['viewRobot', 'btnWorking']));
  for (const button of buttons) {
    await game.tap(`Home > ${button}`);
    await game.until(`${button} leads somewhere`, async () => (await screensOverHome(game)).length > 0);
    await goHome(game);
  }
});

test('the column of buttons folds out and in', async ({ skip }) => {
  game = await startGame({ player: household(4) });
  skip(!(await game.isVisible('Home > viewCollect')), 'The first screen behind its buttons is still to come.');
  const isOpen = () => game.isVisible('Home > viewCollect > img');
  await game.tap('Home > viewCollect > btn');
  await game.until('the column is out', isOpen);
  await game.passTime(1000, 100); // on its way it doesn't listen
  await game.tap('Home > viewCollect > btn');
  await game.until('the column is in', async () => !(await isOpen()));
});

test('a screen that was tapped leaves the memory once it has closed', async () => {
  game = await startGame();
  const devtools = await game.page.context().newCDPSession(game.page);
  const opened = await game.page.evaluateHandle(() => [] as WeakRef<object>[]);
  // What was touched last may still be there.
  for (let i = 0; i < 3; i++) {
    await game.tap('Home / BOTTOM_CENTER > btnWorking');
    await game.waitFor('Working');
    await opened.evaluate((all) => void all.push(new WeakRef(window.game.findNode('Working')!)));
    await game.tap('Working > btnClose');
    await game.closed('Working');
  }
  await game.until('the first one is gone', async () => {
    await devtools.send('HeapProfiler.collectGarbage');
    return await opened.evaluate(([first]) => !first.deref());
  });
});

test('a screen of 120 pictures a second has the game draw no more than 60', async () => {
  game = await startGame();
  const drawn = await game.page.evaluate(async () => {
    const renderer = window.game.stage.renderer!;
    const askBrowser = window.requestAnimationFrame;
    let frame: FrameRequestCallback | undefined;
    window.requestAnimationFrame = (next) => {
      frame = next;
      return 0;
    };
    while (!frame) await new Promise((done) => setTimeout(done));
    let count = 0;
    renderer.render = () => void count++;
    let time = performance.now();
    const counts = [60, 90, 120].map((rate) => {
      count = 0;
      for (let i = 0; i < rate; i++) {
        time += 1000 / rate;
        frame!(time);
      }
      return count;
    });
    Reflect.deleteProperty(renderer, 'render');
    window.requestAnimationFrame = askBrowser;
    askBrowser(frame);
    return counts;
  });
  expect(drawn).toEqual([60, 90, 60]);
});

test('a phone that has taken the drawing context away shows every picture again', async () => {
  game = await startGame();
  await game.open('Working');
  await game.screen('Working');
  // Gray pictures are made by the game, and go with the context.
  await game.page.evaluate(() => Object.assign(window.game.findNode('Working > btnClose')!, { gray: true }));
  await game.settle();
  const picture = () => game.page.evaluate(() => (window.game.stage.canvas() as HTMLCanvasElement).toDataURL());
  const before = await picture();
  await game.page.evaluate(() => {
    const { canvas, gl } = window.game.stage.renderer as WebGLRenderer<HTMLCanvasElement>;
    const device = gl.getExtension('WEBGL_lose_context')!;
    canvas.addEventListener('webglcontextlost', () => setTimeout(() => device.restoreContext()));
    device.loseContext();
    return new Promise((done) => canvas.addEventListener('webglcontextrestored', done));
  });
  await game.settle();
  expect((await picture()) === before).toBe(true);
});

/** Names of the buttons in the panels, such as "btnWorking". The age and the column are no plain buttons. */
function buttonsAround(): Promise<string[]> {
  return game.page.evaluate(() => {
    const groups = ['sortImgTop', 'sorImgRight', 'sorImgLeft', 'BOTTOM_LEFT > column', 'spBc', 'spBr'];
    return groups
      .flatMap((group) => window.game.findNode(`Home > ${group}`)!.children)
      .filter(({ visible, label }) => visible && /^(btn|view)/.test(label ?? ''))
      .map(({ label }) => label!);
  });
}
