import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { Singleton } from '#app/base/Singleton';
import { ConfigManager } from '#app/config/ConfigManager';
import { LanguagePath } from '#app/language/LanguagePath';
import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { forgetVersionMap } from '#app/resource/versionMap';
import { engineHooks, stage, textures } from '#engine';
import { resetEngine } from '#engine/testing';
import { NetClient } from '#net/NetClient';
import { PlatformSdk } from '#platform/PlatformSdk';
import { AppEntry } from './AppEntry';
import { controllers } from './controllers';

const archive = zipSync({ 'config.json': strToU8(JSON.stringify({ config: [{ id: 1, data1: 5 }] })) });
const files: Record<string, BodyInit> = {
  'verCfg.json': '{"versionName":"second.json"}',
  'second.json': JSON.stringify({
    files: { 'cht/res/config/config.zip': '1a', 'res/atlas/home.json': '2b' },
    atlases: { 'res/atlas/home.json': ['home/bed.png'] },
  }),
  'files/cht/res/config/config.zip': archive as Uint8Array<ArrayBuffer>,
  'files/cht/res/config/texts.json': '{"written":{},"spoken":{}}',
};

let broken: Set<string>;
let asked: string[];

class Host extends PlatformSdk {
  override cdn = 'files/';
  override setLoadingProgress() {}
  override init(callback: () => void) {
    callback();
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  resetEngine();
  Singleton.resetAll();
  broken = new Set();
  asked = [];
  for (const name of ['addEventListener', 'removeEventListener']) vi.stubGlobal(name, () => {});
  vi.stubGlobal('document', { getElementById: () => null, fonts: { add() {} } });
  vi.stubGlobal(
    'FontFace',
    class {
      load = async () => this;
    },
  );
  vi.stubGlobal('fetch', async (address: string) => {
    const name = address.split('?')[0];
    asked.push(name);
    return broken.has(name) || !files[name] ? new Response('', { status: 503 }) : new Response(files[name]);
  });
  vi.spyOn(stage, 'open').mockResolvedValue();
  vi.spyOn(textures, 'acquire').mockResolvedValue(true);
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  forgetVersionMap();
});

test('the start reaches the gate; what fails on the way is tried again and nothing is done twice', async () => {
  const runScene = vi.spyOn(SceneManager.getInstance(), 'runScene').mockImplementation(() => {});
  const connect = vi.spyOn(NetClient.getInstance(), 'Connect').mockImplementation(() => {});
  broken.add('files/cht/res/config/config.zip');
  const started = new AppEntry(new Host()).start();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(runScene).not.toHaveBeenCalled();
  broken.clear();
  await vi.advanceTimersByTimeAsync(20_000);
  await started;

  expect(asked.slice(0, 4)).toEqual([
    'files/cht/res/config/texts.json',
    'verCfg.json',
    'second.json',
    'files/cht/res/config/config.zip',
  ]);
  expect(ConfigManager.getInstance().getDataByIdFromObject('config', 1)?.data1).toBe(5);
  expect(runScene.mock.calls).toEqual([[SceneId.Loading]]);
  expect(connect).toHaveBeenCalledOnce();
  // The home hub and the button filter take no part in pushes.
  expect(PacketManager.getInstance().controllerArr).toHaveLength(controllers.length - 2);
});

test('where a page may bring no letters of its own, the game starts in those of the device', async () => {
  vi.stubGlobal(
    'FontFace',
    class {
      load = () => Promise.reject(new DOMException('Blocked', 'NetworkError'));
    },
  );
  vi.spyOn(SceneManager.getInstance(), 'runScene').mockImplementation(() => {});
  const connect = vi.spyOn(NetClient.getInstance(), 'Connect').mockImplementation(() => {});
  await new AppEntry(new Host()).start();
  expect(connect).toHaveBeenCalledOnce();
});

test('a language without texts gives way to the default, and its pictures are found', async () => {
  vi.stubGlobal('localStorage', { getItem: () => 'en', setItem() {} });
  vi.spyOn(SceneManager.getInstance(), 'runScene').mockImplementation(() => {});
  vi.spyOn(NetClient.getInstance(), 'Connect').mockImplementation(() => {});
  await new AppEntry(new Host()).start();
  expect(LanguagePath.lan).toBe('cht');

  const file = vi.spyOn(engineHooks, 'url');
  textures.hold('home/bed.png');
  expect(file).toHaveBeenCalledWith('cht/res/atlas/home.json');
});
