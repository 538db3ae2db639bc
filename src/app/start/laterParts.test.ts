import { expect, test, vi } from 'vitest';
import { UIManager } from '#app/screen/UIManager';
import { clock, textures } from '#engine';
import { announceLaterParts } from './laterParts';

vi.mock('./screens', () => ({}));

test.each(['the room is there', 'the player taps'])('what greets the player by itself waits until %s', async (end) => {
  vi.stubGlobal('SCREEN_NAMES', []);
  const browser = new EventTarget();
  vi.stubGlobal('addEventListener', browser.addEventListener.bind(browser));
  const isLoading = vi.spyOn(textures, 'isLoading', 'get').mockReturnValue(true);
  const loadTables = vi.fn(async () => {});
  const isAtHome = vi.spyOn(UIManager.getInstance(), 'isShow').mockReturnValue(false);
  const fetchLaterParts = announceLaterParts(loadTables);
  // On the loading screen he is only impatient.
  browser.dispatchEvent(new Event('pointerdown'));
  await new Promise(setImmediate);
  isAtHome.mockReturnValue(true);
  void fetchLaterParts();
  clock.tick(1000);
  await new Promise(setImmediate);
  expect(loadTables).not.toHaveBeenCalled();
  if (end === 'the player taps') browser.dispatchEvent(new Event('pointerdown'));
  else isLoading.mockReturnValue(false);
  clock.tick(1000);
  await vi.waitFor(() => expect(loadTables).toHaveBeenCalledOnce());
});
