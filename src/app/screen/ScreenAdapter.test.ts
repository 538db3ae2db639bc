import { expect, test } from 'vitest';
import { Box } from '#engine';
import { ScreenAdapter } from './ScreenAdapter';

test.each([
  { name: 'the design itself', stage: [750, 1334], scale: 1, screen: [750, 1334], top: 0 },
  { name: 'a tall phone has more height and a notch', stage: [1080, 2340], scale: 1.44, screen: [750, 1625], top: 44 },
  { name: 'a tablet has more width', stage: [1536, 2048], scale: 2048 / 1334, screen: [1000.5, 1334], top: 0 },
  {
    name: 'lying on its side counts as upright',
    stage: [1920, 1080],
    scale: 1920 / 1334,
    screen: [750.4, 1334],
    top: 0,
  },
])('$name', ({ stage: [width, height], scale, screen, top }) => {
  const adapter = new ScreenAdapter();
  adapter.updateScreenSize(width, height);
  expect(adapter.screenWidth).toBe(width);
  expect(adapter.uiScale).toBeCloseTo(scale);
  expect(adapter.uiScreenWidth).toBeCloseTo(screen[0], 1);
  expect(adapter.uiScreenHeight).toBeCloseTo(screen[1], 1);
  expect(adapter.uiOffsetY).toBe(top);
});

test('a screen fills the whole stage, with its corners at the real edges', () => {
  const adapter = new ScreenAdapter();
  adapter.updateScreenSize(1536, 2048);
  const screen = new Box();
  const corner = screen.addChild(Object.assign(new Box(), { label: 'BOTTOM_RIGHT' }));
  adapter.fit(screen);
  expect(screen.width * screen.scale.x).toBeCloseTo(1536);
  expect(screen.height * screen.scale.y).toBeCloseTo(2048);
  expect(corner.x).toBeCloseTo(screen.width - 1);
  expect(corner.y).toBeCloseTo(screen.height - 1);
});
