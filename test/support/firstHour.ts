import type { Game } from '../driver/Game';
import { expectAgreement, isGreeting, stayAtHome } from './days';
import { GuideFollower } from './GuideFollower';
import { goHome, screensOverHome } from './home';
import { TaskFollower } from './TaskFollower';

const MINUTE = 60_000;

/** A newcomer does what guides and tasks ask for, and lets time pass in between. Gives the tasks he has done. */
export async function playFirstHour(game: Game): Promise<string[]> {
  const guide = new GuideFollower(game);
  const tasks = new TaskFollower(game);
  /** A guide ends in the screen that it has shown. */
  const followGuide = async () => {
    await guide.playToTheEnd();
    for (const screen of await screensOverHome(game)) if (!isGreeting(screen)) await game.dismiss(screen);
    await game.open('Home');
  };
  await guide.playToTheEnd();
  await goHome(game);
  for (let minute = 0; minute < 60; minute += 2) {
    await game.until('he is left alone at home', async () => {
      if (await game.canTap('Home > viewMon')) return true;
      await stayAtHome(game, 500, followGuide);
      return false;
    });
    await tasks.goOn();
    await stayAtHome(game, 2 * MINUTE, followGuide);
    await expectAgreement(game);
  }
  return tasks.done;
}
