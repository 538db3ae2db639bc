import type { Game } from '../driver/Game';

/** Runs in the page: a toast may be gone before the next question from outside, so it looks at each frame for a while. */
async function isSaid(wanted: string | RegExp): Promise<boolean> {
  const isIt = (text: string) => (typeof wanted === 'string' ? text === wanted : wanted.test(text));
  for (let frame = 0; frame < 60; frame++) {
    for (const toast of window.game.stage.root.children) {
      if (toast.label !== 'FlyTipsItem') continue;
      const { html } = (toast as unknown as { imgBg: { htmlContent: { html: string } } }).imgBg.htmlContent;
      const text = html.replace(/<[^>]+>/g, '').replaceAll('&nbsp;', ' ');
      if (isIt(text.trim())) return true;
    }
    await new Promise(requestAnimationFrame);
  }
  return false;
}

export async function waitForToast(game: Game, text: string | RegExp): Promise<void> {
  await game.until(`a toast says ${text}`, () => game.page.evaluate(isSaid, text));
}

/** Before something is done whose answer reads like the last one. */
export async function waitForSilence(game: Game): Promise<void> {
  const isSilent = () => window.game.stage.root.children.every(({ label }) => label !== 'FlyTipsItem');
  await game.until('no toast is left', () => game.page.evaluate(isSilent));
}
