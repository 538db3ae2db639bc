import { beforeEach, expect, test, vi } from 'vitest';
import { type HostAudio, HostSpeaker } from './HostSpeaker';

/** What is heard of music and effects. */
const heard: string[] = [];
let speaker: HostSpeaker;
let downloads: Map<string, (file: string) => void>;
let endEffect: () => void;

function fakeAudio(): HostAudio {
  const audio = {
    src: '',
    loop: false,
    volume: 1,
    play: () => void heard.push(`${audio.src}${audio.loop ? ' again and again' : ''}`),
    stop: () => {},
    onEnded(fn: () => void) {
      endEffect = fn;
    },
    offEnded: () => {},
  };
  return audio;
}

/** The device has the file now. */
async function arrive(path: string): Promise<void> {
  downloads.get(path)?.(path);
  await Promise.resolve();
  await Promise.resolve();
}

beforeEach(() => {
  heard.length = 0;
  downloads = new Map();
  speaker = new HostSpeaker(fakeAudio, (path) => new Promise((done) => downloads.set(path, done)));
});

test('music that comes after something else was wanted stays silent', async () => {
  speaker.playMusic('cradle');
  speaker.playMusic('school');
  await arrive('school');
  await arrive('cradle');
  expect(heard).toEqual(['school again and again']);
  speaker.stopMusic();
  speaker.playMusic('cradle');
  await arrive('cradle');
  expect(heard.at(-1)).toBe('cradle again and again');
});

test('an effect takes the place of the one before, and tells its end', async () => {
  const onEnd = vi.fn();
  speaker.play('coin', { onEnd: vi.fn() });
  speaker.play('bell', { onEnd });
  await arrive('coin');
  await arrive('bell');
  endEffect();
  expect([heard, onEnd.mock.calls.length]).toEqual([['bell'], 1]);
});
