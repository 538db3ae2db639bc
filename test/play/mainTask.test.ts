/*
 * Pushes tasks of stage 1 into one running game and taps the task list's button, checking that it
 * leads to the screen where the task is done. The same game serves every case in the list. A round
 * therefore has to close both MainTask and the screen it reached and open Home again, or the next
 * round would not find its button.
 */
import { test } from 'vitest';
import { tables } from '#content/tables';
import { TaskState } from '#protocol/enums/TaskState';
import type { Game } from '../driver/Game';
import type { ScreenName } from '../driver/pageSide';
import { startGame } from '../driver/startGame';
import { arrivedAt } from '../support/newcomer';

/** Makes a task of the first stage the current one. */
async function skipTo(game: Game, order: number): Promise<void> {
  for (const row of tables.mainline_task.filter(({ stage_id }) => stage_id === 1)) {
    // A condition of '7:2' gives tagk 7 and tagv 2; the defaults fill in a part that is missing,
    // so '7' gives tagv 0.
    const [tagk = 0, tagv = 0] = row.condition.split(':').map(Number);
    // For order 3, rows 1 and 2 are pushed as received and row 3 as in process, while later rows
    // are not sent.
    const received = row.order < order ? TaskState.Received : TaskState.Process;
    const task = { task_id: row.id, stage: 1, type: row.type, tagk, tagv, num: 0, order: row.order, received };
    if (row.order <= order) await game.server.push(game.account, 'onMtaskData', task);
  }
}

test('every task leads to where it is done', async () => {
  const { room } = arrivedAt(5).sections!;
  const game = await startGame({ player: { record: { money: 5000 }, sections: { room } } });
  const ways: [order: number, screen: ScreenName][] = [
    [2, 'Working'],
    [3, 'StudyDetail'],
    [4, 'StudyUse'],
    [5, 'Decoration'],
    // To learn with the rattle he has to buy it first.
    [9, 'StudyDetail'],
    [18, 'GiftDetail'],
    [21, 'Clothes'],
  ];
  for (const [order, screen] of ways) {
    await skipTo(game, order);
    await game.tap('Home / BOTTOM_LEFT > viewMon');
    await game.tap('MainTask > btnGet');
    await game.screen(screen);
    await game.closed('MainTask');
    await game.dismiss(screen);
    await game.closed(screen);
    await game.open('Home');
  }
});
