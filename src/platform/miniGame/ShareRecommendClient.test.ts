import { createHash } from 'node:crypto';
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { hostSettings } from './hostSettings';
import { ShareRecommendClient } from './ShareRecommendClient';
import { openPage } from './testing/startHost';

test.each([
  { answer: { code: 1, data: [{ target: 'other' }] }, heard: [[{ target: 'other' }]] },
  { answer: { code: 0, data: [] }, heard: [] },
  { answer: {}, heard: [] },
])('the service answers $answer', async ({ answer, heard }) => {
  openPage();
  const request = vi.fn(async (_url: string) => Response.json(answer));
  vi.stubGlobal('fetch', request);
  const games: unknown[] = [];
  EventCenter.listen(EventName.UPDATE_XHR_INFO, (list: unknown) => games.push(list));
  const ask = () => ShareRecommendClient.getInstance().sendShareRecommend({ game_appid: 'son', create_time: 17 });
  await ask();
  expect(request).not.toHaveBeenCalled(); // a deployment without the service
  hostSettings.serviceAddress = 'https://maker.test/';
  onTestFinished(() => void Object.assign(hostSettings, { serviceAddress: '' }));
  await ask();
  expect(games).toEqual(heard);
  const sign = createHash('sha1').update('create_time=17&game_appid=son').digest('hex');
  expect(request.mock.lastCall?.[0]).toMatch(`share_recommend_other&game_appid=son&create_time=17&sign=${sign}`);
});
