import { afterEach, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { forgetVersionMap, useVersionMap } from '#app/resource/versionMap';
import { clock } from '#engine';
import { UserController } from '#session/UserController';
import { followUpdates } from './followUpdates';

afterEach(forgetVersionMap);

test('a page that comes back to a newer game is loaded anew once nothing is open, and no other page is', async () => {
  const reload = vi.fn();
  vi.stubGlobal('location', { reload });
  const isAtHome = vi.spyOn(GameUtil, 'onlyHomeView').mockReturnValue(true);
  vi.spyOn(UserController.getInstance(), 'checkIsOnLine').mockReturnValue(true);
  let files: Record<string, string> = { 'index.html': '1a' };
  useVersionMap({ files, atlases: {} });
  followUpdates(async () => ({ files, atlases: {} }));
  const comeBack = async () => {
    EventCenter.event(EventName.Relogin);
    await new Promise(setImmediate);
    clock.tick(1000);
  };
  files = { 'index.html': '1a', 'res/atlas/drawn-meanwhile.webp': '1a' };
  await comeBack();
  expect(reload).not.toHaveBeenCalled();
  files = { 'index.html': '2b' };
  isAtHome.mockReturnValue(false);
  await comeBack();
  expect(reload).not.toHaveBeenCalled();
  isAtHome.mockReturnValue(true);
  clock.tick(1000);
  // The new page may be longer on its way.
  clock.tick(1000);
  expect(reload).toHaveBeenCalledOnce();
});
