import { expect, test, vi } from 'vitest';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { shopPictures } from '#app/resource/resourceLists';
import { textures } from '#engine';
import { startBesideServer } from '#session/testing/besideServer';
import { household } from './household';

test('the pictures of the shop come after those of the screen that the player has opened', async () => {
  const { play } = await startBesideServer({ stage: 3 });
  const { load } = ResourceLoader.getInstance();
  const asked = () => vi.mocked(load).mock.calls.some(([list]) => String(list) === String(shopPictures(3)));
  const isLoading = vi.spyOn(textures, 'isLoading', 'get').mockReturnValue(true);
  vi.mocked(load).mockClear();
  household.openStage();
  play(5);
  await Promise.resolve();
  expect(asked()).toBe(false);
  isLoading.mockReturnValue(false);
  play(1);
  await vi.waitFor(() => expect(asked()).toBe(true));
});
