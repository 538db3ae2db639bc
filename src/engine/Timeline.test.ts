import { beforeEach, expect, test, vi } from 'vitest';
import { FrameAnimation } from './FrameAnimation';
import { box, clock, engineHooks, image, label, layout, timeline } from './index';
import { resetEngine } from './testing';

beforeEach(resetEngine);

const PulseUI = layout(
  'Pulse',
  { panel: box({}, { light: image({ skin: 'a.png' }) }) },
  {
    pulse: timeline({
      fps: 10,
      tracks: {
        panel: {
          scaleX: [
            [0, 0.5],
            [10, 1],
            [20, 0],
          ],
        },
        light: {
          visible: [
            [0, false],
            [5, true],
          ],
          skin: [
            [0, 'a.png'],
            [15, 'b.png'],
          ],
        },
      },
    }),
  },
);

test('numbers move from key to key, other values jump at theirs', () => {
  const { panel, pulse } = PulseUI.build();
  const ended = vi.fn();
  pulse.onEnd(ended);
  pulse.play();
  const states = [0, 400, 100, 500, 500].map((ms) => {
    clock.tick(ms);
    return [panel.scaleX, panel.light.visible, panel.light.skin];
  });
  expect(states).toEqual([
    [0.5, false, 'a.png'],
    [0.7, false, 'a.png'],
    [0.75, true, 'a.png'],
    [1, true, 'a.png'],
    [0.5, true, 'b.png'],
  ]);
  expect(ended).not.toHaveBeenCalled();
  clock.tick(600);
  clock.tick(1000);
  expect([panel.scaleX, pulse.isPlaying, ended.mock.calls.length]).toEqual([0, false, 1]);
});

test('what it writes is in the language of the player', () => {
  engineHooks.text = (text) => text.replace('间', '間');
  const written = timeline({ fps: 1, tracks: { word: { text: [[0, '房间.']] } } });
  const { word, writing } = layout('Written', { word: label({}) }, { writing: written }).build();
  writing.play();
  expect(word.text).toBe('房間.');
});

test('a loop tells each round and stops on a frame', () => {
  const { panel, pulse } = PulseUI.build();
  const ended = vi.fn();
  pulse.onEnd(ended);
  pulse.play(true);
  for (let i = 0; i < 30; i++) clock.tick(200);
  expect([ended.mock.calls.length, pulse.isPlaying]).toEqual([3, true]);
  pulse.stop(10);
  clock.tick(500);
  expect([panel.scaleX, pulse.isPlaying]).toEqual([1, false]);
});

test('it ends with its layout', () => {
  const view = PulseUI.build();
  view.pulse.play(true);
  view.destroy();
  expect(() => clock.tick(100)).not.toThrow();
  expect(view.pulse.isPlaying).toBe(false);
});

test('a frame animation shows its pictures in turn', () => {
  const animation = new FrameAnimation({ skins: ['1.png', '2.png', '3.png'], fps: 10 });
  const ended = vi.fn();
  animation.onEnd(ended);
  animation.play();
  const shown = [50, 100, 100, 100].map((ms) => {
    clock.tick(ms);
    return animation.skin;
  });
  expect(shown).toEqual(['1.png', '2.png', '3.png', '3.png']);
  expect(ended).toHaveBeenCalledOnce();
  animation.play(true);
  clock.tick(3150);
  expect(animation.skin).toBe('2.png');
});
