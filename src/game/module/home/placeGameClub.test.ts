import { expect, test, vi } from 'vitest';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { controllers } from '#app/start/controllers';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { PlatformManager } from '#platform/PlatformManager';
import type { RoundButton } from '#ui/kit';
import type { HomeView } from './HomeView';

test.each([true, false])(
  'where the host lays a button of its own: %s, the game shows one in that very place',
  async (has) => {
    const game = await startBesideServer([6], { guide: 5, guide_func: 2 ** 14 - 1 });
    for (const feature of controllers) feature.getInstance();
    const lay = vi.spyOn(PlatformManager.getInstance().getSdk(), 'createGameClubButton').mockResolvedValue(has);
    UIManager.getInstance().open(ScreenId.Home);
    await Promise.resolve();
    game.play(2);
    const club: RoundButton = (UIManager.getInstance().getView(ScreenId.Home) as HomeView).ui.TOP_CENTER.spTc.viewClub;
    const { x, y } = club.localToStage(0, 0);
    const places = [x, y].map((place) => place * ScreenAdapter.dpr);
    expect(lay.mock.lastCall!.slice(0, 2).map(Number)).toEqual(places.map((place) => expect.closeTo(place, 1)));
    expect(club.visible).toBe(has);
  },
);
