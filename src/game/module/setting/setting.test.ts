import { beforeEach, expect, test, vi } from 'vitest';
import { AudioManager, SoundState } from '#app/audio/AudioManager';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import type { OpenArguments } from '#app/screen/ScreenViews';
import { UIManager } from '#app/screen/UIManager';
import { type Box, type Image, type Label, type RichText, textures } from '#engine';
import { tap } from '#engine/testing';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import type { ToneButton } from '#ui/kit';
import { AvatarReplaceHandler } from './AvatarReplaceHandler';

const HEADS = ['swfhead/profile01.jpg', 'swfhead/profile02.jpg', 'swfhead/profile03.jpg'];

const stored = new Map<string, string>();
beforeEach(() => {
  stored.clear();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
    removeItem: (key: string) => stored.delete(key),
  });
});

async function openScreen<Id extends ScreenId>(
  screen: Id,
  record: Partial<PlayerRecord> = {},
  ...args: OpenArguments<Id>
) {
  const game = await startBesideServer({ name: '妈妈', son_name: '小满', ...record });
  HomeController.getInstance();
  vi.spyOn(textures, 'picturesOf').mockReturnValue(HEADS);
  UIManager.getInstance().open(screen, null, ...args);
  game.play(1);
  return game;
}

const said = () => vi.mocked(GameUtil.flyTips).mock.calls.map(([text]) => text);
const text = (id: TextId) => GameUtil.getDictionaryByKey(id);
const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);

test.each([
  { name: 'the child’s name', record: {}, says: '小满' },
  { name: 'whose child it is, before it has one', record: { son_name: '' }, says: '妈妈 的宝宝' },
  { name: 'a long name cut off', record: { son_name: '一二三四五六七' }, says: '一二三四五...' },
])('the card says $name', async ({ record, says }) => {
  const { node } = await openScreen(ScreenId.Setting, record);
  expect(node<Label>('labChildName').text).toBe(says);
});

test.each([
  { canSwitchSound: false, havePlayerGroup: true },
  { canSwitchSound: true, havePlayerGroup: false },
])('the card has the lines that the host needs: %o', async (abilities) => {
  const game = await startBesideServer();
  HomeController.getInstance();
  Object.assign(PlatformManager.getInstance().getSdk(), abilities);
  UIManager.getInstance().open(ScreenId.Setting);
  game.play(1);
  expect([game.node('boxMusic').visible, game.node('labqq').visible]).toEqual(Object.values(abilities));
});

test('the switch turns all sound off and on again', async () => {
  const { node, play } = await openScreen(ScreenId.Setting);
  const audio = AudioManager.getInstance();
  const knob = () => node('imgSoundPos').x;
  const open = knob();
  tap(node('btnSound'));
  play(0.3);
  expect([audio.getSoundState(), knob() > open, stored.get('SOUND_STATE')]).toEqual([SoundState.Close, true, '0']);
  tap(node('btnSound'));
  play(0.3);
  expect([audio.getSoundState(), knob()]).toEqual([SoundState.Open, open]);
});

test.each([
  { name: 'on the player’s own machine', isForTesters: false, page: 'localhost', leadsTo: 'test1' },
  { name: 'on a tester’s page', isForTesters: true, page: 'example.org', leadsTo: 'test1' },
  { name: 'nowhere else', isForTesters: false, page: 'example.org', leadsTo: '#1' },
])('the account code leads back to the account $name', async ({ isForTesters, page, leadsTo }) => {
  vi.stubGlobal('location', { hostname: page });
  const game = await startBesideServer({ id: 1 });
  HomeController.getInstance();
  const host = Object.assign(PlatformManager.getInstance().getSdk(), { isForTesters });
  const copy = vi.spyOn(host, 'setClipboardData').mockImplementation(() => {});
  UIManager.getInstance().open(ScreenId.Setting);
  game.play(1);
  tap(game.node('btnAccount'));
  expect(GameUtil.decryptNormal(copy.mock.calls[0]![0])).toBe(leadsTo);
});

test.each([
  { name: 'enough flowers', flower: 200, opens: ScreenId.Rename },
  { name: 'one flower too few', flower: 199, opens: ScreenId.Alert },
])('another name for the child, with $name', async ({ flower, opens }) => {
  const { node, play } = await openScreen(ScreenId.Setting, { flower });
  tap(node('btnChildName'));
  play(1);
  tap(node('ComTips').findByName('btnConfirm')!);
  play(1);
  expect([ScreenId.Rename, ScreenId.Alert].filter(isOpen)).toEqual([opens]);
});

test('a gift code is asked for, and redeemed', async () => {
  const { node, player, play } = await openScreen(ScreenId.Setting, { flower: 0 });
  tap(node('btnTrans'));
  expect(said()).toEqual([text(TextId.enterGiftCode)]);
  node<Box & { text: string }>('txtInput').text = 'WELCOME';
  tap(node('btnTrans'));
  play(1);
  tap(node('btnGift'));
  expect(player.record.flower).toBe(50);
});

test('a head is chosen and worn', async () => {
  const { node, play, player } = await openScreen(ScreenId.AvatarReplace);
  const mark = (place: number, name: string) => node(`item${place}`).findByName(name)!.visible;
  expect([mark(0, 'imgUse'), mark(1, 'imgUse')]).toEqual([true, false]);
  tap(node('btnUse'));
  expect(said()).toEqual([text(TextId.noPortraitChosen)]);
  tap(node('item2'));
  tap(node('item1'));
  expect([mark(1, 'imgSelect'), mark(2, 'imgSelect')]).toEqual([true, false]);
  tap(node('btnUse'));
  play(1);
  expect(player.record.face).toBe(HEADS[1]);
  expect(isOpen(ScreenId.AvatarReplace)).toBe(false);
});

test.each([
  { face: '', place: 1 },
  { face: 'swfhead/profile02.jpg', place: 2 },
  { face: 'swfhead/profile20.jpg', place: 20 },
  { face: 'https://example.org/2/face7.jpg', place: 0 },
])('the head "$face" has place $place', async ({ face, place }) => {
  await startBesideServer({ face });
  AvatarReplaceHandler.getInstance().initAvatarHandler();
  expect(AvatarReplaceHandler.getInstance().getCurPos()).toBe(place);
});

test('the other script is kept and the game begins anew', async () => {
  const reload = vi.fn();
  vi.stubGlobal('location', { reload });
  const { node } = await openScreen(ScreenId.LanguageSetting);
  tap(node('item1').findByName('btnSelect')!);
  expect([stored.get('LANGUAGE_TYPE'), reload.mock.calls.length]).toEqual(['cht', 1]);
});

test('a new life begins after its price, a fade and two rounds of waiting', async () => {
  const { node, play } = await openScreen(ScreenId.Restart, { exp: 800, stage: 2 });
  const user = UserController.getInstance();
  const stop = vi.spyOn(user, 'stopSomeReq').mockImplementation(() => {});
  const restart = vi.spyOn(user, 'reqRestart').mockImplementation(() => {});
  const gate = vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess');
  gate.mockImplementationOnce(() => {});
  tap(node('btnConfirm'));
  play(3);
  expect(node('spJe').visible).toBe(true);
  tap(node('btnConfirm'));
  play(1.6);
  expect([stop.mock.calls.length, restart.mock.calls.length]).toEqual([0, 0]);
  play(0.2);
  expect([stop.mock.calls.length, restart.mock.calls.length]).toEqual([1, 0]);
  play(4.4);
  expect(restart).toHaveBeenCalledOnce();
});

test('whoever thinks better of it while the host fetches the video keeps his child', async () => {
  const { node, play } = await openScreen(ScreenId.Restart, { exp: 800, stage: 2 });
  const restart = vi.spyOn(UserController.getInstance(), 'reqRestart').mockImplementation(() => {});
  const gate = vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess').mockImplementation(() => {});
  tap(node('btnConfirm'));
  tap(node('btnCancel'));
  play(1);
  gate.mock.calls[0]![1]!();
  play(10);
  expect(restart).not.toHaveBeenCalled();
});

test.each([
  { name: 'an ordinary one', isEnd: false, keeps: TextId.keptFestivePhotos },
  { name: 'one after the last stage', isEnd: true, keeps: TextId.keptPhotosAndOutfits },
])('the dialog for $name says what is kept', async ({ isEnd, keeps }) => {
  const { node } = await openScreen(ScreenId.Restart, {}, isEnd);
  expect(node<RichText>('htmlContent').html).toContain(text(keeps));
});

test('the teacher speaks letter by letter, and two taps later the present is there', async () => {
  const then = vi.fn();
  const { node, play } = await openScreen(ScreenId.NormalStory, {}, 1, then);
  const story = node('NormalStory');
  const hasSaidAll = () => story.findByName('spContinue')!.visible;
  expect(hasSaidAll()).toBe(false);
  tap(story.findByName('bgMask')!);
  play(0.5);
  expect(hasSaidAll()).toBe(true);
  tap(story.findByName('bgMask')!);
  play(0.1);
  expect(isOpen(ScreenId.NormalStory)).toBe(true);
  tap(story.findByName('bgMask')!);
  play(0.1);
  expect(isOpen(ScreenId.NormalStory)).toBe(false);
  expect(then).toHaveBeenCalledOnce();
});

test('an advertisement is over after its seconds', async () => {
  const { node, play } = await openScreen(ScreenId.InterstitialAd, {}, 2);
  expect(node<Label>('labTime').text).not.toBe(text(TextId.closeAdvertForReward));
  play(1.1);
  expect([node<Label>('labTime').text, node<Image>('labTime1').visible]).toEqual([
    text(TextId.closeAdvertForReward),
    false,
  ]);
});

test('the head button asks for a name where the host has no heads', async () => {
  const { node } = await openScreen(ScreenId.Setting);
  expect(node<ToneButton>('btnSync').text).toBe('换昵称');
  tap(node('btnSync'));
  expect(isOpen(ScreenId.Rename)).toBe(true);
});
