import { afterAll, afterEach, expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import type { ScreenName } from '../driver/pageSide';
import { closeBrowser, startGame } from '../driver/startGame';
import { household } from '../support/rooms';

let game: Game;

afterEach(() => game.close());
afterAll(closeBrowser);

test('a newborn is at home, and grows by days', async () => {
  game = await startGame({ player: { record: { guide: 5, guide_func: 16383 } } });
  expect(await game.text('Home > viewAttr > item1')).toBe('智 1 0/150');
  expect(await game.text('Home > viewMoney')).toBe('100 50');
  await game.waitForText('Home > viewEnergy > fontNum', '100/100');
  await game.waitForText('Home > homeAge', /^0 岁 0 天 \d+秒后成长$/);
  await game.passTime(20_000);
  await game.waitForText('Home > homeAge', /^0 岁 1 天/);
  expect((await game.record()).exp).toBe(1);
  expect(game.errors).toEqual([]);
});

test('every button that is there leads somewhere', async () => {
  game = await startGame({ player: household(4, { level: 2, studyItems: 3 }) });
  const buttons = await buttonsAround();
  expect(buttons).toEqual(expect.arrayContaining(['viewRobot', 'btnWorking']));
  for (const button of buttons) {
    await game.tap(`Home > ${button}`);
    await game.until(`${button} leads somewhere`, async () => (await screensOverHome()).length > 0);
    await goHome();
  }
  expect(game.errors).toEqual([]);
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

async function screensOverHome(): Promise<ScreenName[]> {
  const { screens, busy } = await game.state();
  return busy ? [] : (screens.filter((screen) => screen !== 'Home') as ScreenName[]);
}

async function goHome(): Promise<void> {
  await game.until('the home is bare again', async () => {
    const open = await screensOverHome();
    for (const screen of open) await game.dismiss(screen);
    return open.length === 0;
  });
  await game.open('Home');
}
