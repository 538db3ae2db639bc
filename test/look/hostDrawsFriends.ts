/*
 * Changes the page's platform object so that the game finds friend features there, with a canvas
 * on which three made-up friends are drawn when asked for.
 */
import type { Game } from '../driver/Game';

/** Stands in for a host that draws the player's friends. */
export const hostDrawsFriends = (game: Game) =>
  game.page.evaluate(() => {
    const { platform } = window.game;
    const canvas = document.createElement('canvas');
    const draw = () => {
      const pen = canvas.getContext('2d')!;
      pen.font = '32px sans-serif';
      // Rows are 130 apart and 118 high, so they start at 8, 138 and 268 with a gap of 12 between
      // them.
      ['Anna', 'Ben', 'Clara'].forEach((name, row) => {
        pen.fillStyle = '#FFFDF8';
        pen.fillRect(8, 8 + row * 130, canvas.width - 16, 118);
        pen.fillStyle = '#5B3A4C';
        pen.fillText(`${row + 1}   ${name}`, 40, 78 + row * 130);
      });
    };
    // The platform is altered in place, so this has to run before the screen that asks for these
    // features is opened.
    Object.assign(platform, {
      haveFriendRank: true,
      canInviteFriend: true,
      haveFriendGifts: true,
      getUserInteractiveStorage: async () => null,
      getOpenDataContext: () => ({
        canvas,
        // Only a message whose type contains "Friend" draws; others leave the canvas alone. The
        // width is read at each drawing, so a resized canvas is filled afresh.
        postMessage: ({ type }: { type: string }) => /Friend/.test(type) && draw(),
      }),
    });
  });
