/*
 * Builds the scenes of the newcomer's guide and of the main task. Most guide scenes start from a
 * player prepared for a step and let GuideFollower play on to one item, so the words and gestures
 * appear as the guide itself brings them. The welcome page comes before any of this and is reached
 * by typing an account. The task scenes need no follower: they open the screen on a player whose
 * progress is already set.
 */
import type { Game } from '../driver/Game';
import { GuideFollower } from '../support/GuideFollower';
import { guided } from '../support/guided';
import { arrivedAt } from '../support/newcomer';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

/** The guide has come to an item, by its own way. */
const guideAt = (name: string, step: number, item: number): Scene =>
  played(`GuideWordAndGesture, ${name}`, { isNewcomer: true, player: arrivedAt(step) }, async (game) => {
    // The item has to belong to the step the player arrived at: in the list below its
    // ten-thousands repeat the step, as 20006 goes with step 2.
    await new GuideFollower(game).playTo(item);
    // The caption comes and goes; in its middle it can be read.
    await game.passTime(1000);
  });

/** The first page of a newcomer, in the middle of its story. */
const welcome: Scene = played('GuideWelcome', { isNewcomer: true, staysOutside: true }, async (game: Game) => {
  // This scene stays outside, so the account is typed here before the first page can come up.
  await game.type('loadingTest > testSdkAccount', game.account);
  await game.screen('GuideWelcome');
  await game.passTime(2500, 100);
});

const scenes: Scene[] = [
  welcome,
  guideAt('the first word', 1, 10001),
  guideAt('to the furniture', 1, 10004),
  guideAt('the cot', 1, 10005),
  guideAt('the first smile', 2, 20006),
  guideAt('attributes', 3, 30001),
  guideAt('the toy phone', 3, 30003),
  guideAt('in the room', 4, 40001),
  guideAt('the study', 4, 40002),
  guideAt('what it brought', 5, 50001),
  guideAt('the tasks', 5, 50003),
  scene('GuideStory', 'GuideStory', {}, { id: 400003, viewType: 3, storyId: 90007 }),
  scene('MainTask', 'MainTask'),
  played('MainTask, just rewarded', { player: household(1, { level: 1 }) }, async (game) => {
    await game.open('MainTask');
    // The button must be tapped while the task is still to be rewarded; the wait that follows
    // holds until its caption has changed, so the old caption isn't what gets seen.
    await game.tap('MainTask > btnGet');
    await game.waitForText('MainTask > btnGet', '去完成');
  }),
  played('MainTask, under way', { player: guided({ sections: { rewardedTasks: [1] } }) }, async (game) => {
    await game.open('MainTask');
    await game.screen('MainTask');
  }),
];

export default scenes;
