import { expect, test } from 'vitest';
import { aims, measure } from '../driver/measure';

// Times depend on the machine and are only printed by the benchmark; bytes and memory don't.
test('the home screen is reached with few bytes, and screens leave no memory behind', async () => {
  const { loadedBytes, growthBytes } = await measure();
  expect(loadedBytes).toBeLessThan(aims.loadedBytes);
  expect(growthBytes).toBeLessThan(aims.growthBytes);
});
