import type { Game } from '../driver/Game';

/** What the toasts say that are on the screen now. */
function toasts(game: Game): Promise<string[]> {
  return game.page.evaluate(() => {
    const shown = window.game.stage.root.children.filter((node) => node.label === 'FlyTipsItem');
    return shown.map((toast) => {
      const { html } = (toast as unknown as { imgBg: { htmlContent: { html: string } } }).imgBg.htmlContent;
      return html
        .replace(/<[^>]+>/g, '')
        .replaceAll('&nbsp;', ' ')
        .trim();
    });
  });
}

export async function waitForToast(game: Game, text: string | RegExp): Promise<void> {
  const isIt = (toast: string) => (typeof text === 'string' ? toast === text : text.test(toast));
  await game.until(`a toast says ${text}`, async () => (await toasts(game)).some(isIt));
}

/** Before something is done whose answer reads like the last one. */
export async function waitForSilence(game: Game): Promise<void> {
  await game.until('no toast is left', async () => (await toasts(game)).length === 0);
}
