import { TextId } from '#app/language/TextId';
import '#app/start/controllers';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { clock, stage } from '#engine';
import { resetEngine, tap } from '#engine/testing';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformSdk } from '#platform/PlatformSdk';
import { UserController } from '#session/UserController';
import { CameraBtn } from './CameraBtn';
import { CameraPhoto } from './CameraPhoto';
import { ScreenRecording } from './ScreenRecording';

beforeEach(() => {
  vi.restoreAllMocks();
  resetEngine();
  PlatformManager.getInstance().setSdk(new PlatformSdk());
});

test('the paper of a photo is larger than its picture', async () => {
  const photo = stage.root.addChild(new CameraPhoto());
  photo.init('out/zoo.png', 200, 150);
  expect([photo.imgPhoto.width, photo.imgPhoto.height]).toEqual([270, 250]);
  photo.init('out/sea.png');
  await vi.waitFor(() => expect([photo.imgPhoto.width, photo.imgPhoto.height]).toEqual([170, 200]));
});

test('the camera reminds of itself until the first picture of a day', () => {
  const remember = vi.spyOn(LocalStorageManager.getInstance(), 'setDataByTime');
  const shot = vi.spyOn(EventCenter, 'event').mockImplementation(() => true);
  const camera = stage.root.addChild(new CameraBtn());
  expect(camera.red.visible).toBe(true);
  tap(camera.btnSave);
  expect(shot).toHaveBeenCalledWith(EventName.SHOT_SCENE, [expect.any(Number), expect.any(Number), 0, 0]);
  tap(camera.btnSave);
  expect(camera.red.visible).toBe(false);
  expect(remember.mock.calls).toEqual([[StorageKey.PHOTO_CLICK_TIME]]);
});

class RecordingHost extends PlatformSdk {
  override canRecord = true;
  override startRecorder(): void {
    this.change(true);
  }
  override stopRecorder(): void {
    this.change(false);
  }
  change(isRecording: boolean): void {
    this.isRecordering = isRecording;
    EventCenter.event(EventName.RecorderChange);
  }
}

test.each([
  { name: 'that runs out', end: () => clock.tick(29_000), rewarded: true, asks: 'ShareReward' },
  {
    name: 'that runs out without a reward',
    end: () => clock.tick(29_000),
    rewarded: false,
    asks: TextId.longestRecordingReached,
  },
  {
    name: 'ended by hand',
    end: (button: ScreenRecording) => tap(button.btn),
    rewarded: false,
    asks: TextId.shareRecording,
  },
  { name: 'that failed', end: () => host.change(false), rewarded: false, asks: undefined },
])('a recording $name asks $asks', ({ end, rewarded, asks }) => {
  host = new RecordingHost();
  PlatformManager.getInstance().setSdk(host);
  UserController.getInstance().getUserInfo().setGuide(5);
  vi.spyOn(UserController.getInstance().getModel(), 'getShareTimeMax').mockReturnValue(!rewarded);
  const asked: unknown[] = [];
  vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation((_mode, text) => void asked.push(text));
  vi.spyOn(UIManager.getInstance(), 'open').mockImplementation((id) => void asked.push(ScreenId[id]));

  const button = stage.root.addChild(new ScreenRecording());
  tap(button.btn);
  expect(host.isRecordering).toBe(true);
  end(button);
  clock.tick(30_000);
  expect(asked).toEqual(asks === undefined ? [] : [asks]);
  expect(host.isRecordering).toBe(false);
});

let host: RecordingHost;
