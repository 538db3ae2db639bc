import { Singleton } from '#app/base/Singleton';
import type { ReportEvent } from './ReportEvent';
import { UserController } from './UserController';

/** The part of the Android shells' native bridge that takes reports. */
interface ShellReports {
  statEvent(event: number | string): void;
  regeisterEvent(account: string): void;
  loginEvent(account: string): void;
}

/** Tells the shell that the game runs in how far players get. Elsewhere nobody asks, and nothing is sent. */
export class EventReporter extends Singleton {
  sendEvent(event: ReportEvent, _dataId = 0): void {
    this.report((shell) => shell.statEvent(event));
  }

  sendEventStr(text: string): void {
    this.report((shell) => shell.statEvent(text));
  }

  /** After a login: tells of a newly registered player. */
  sendRegister(): void {
    const user = UserController.getInstance().getUserInfo();
    if (user.getNewUser()) this.report((shell) => shell.regeisterEvent(user.account || ''));
  }

  /** On entering home. */
  sendLogin(): void {
    const user = UserController.getInstance().getUserInfo();
    this.report((shell) => shell.loginEvent(user.account || ''));
  }

  private report(send: (shell: ShellReports) => void): void {
    const shell = (globalThis as { AppExt?: ShellReports }).AppExt;
    if (!shell) return;
    try {
      send(shell);
    } catch (error) {
      // A report that a shell refuses must never stop the game.
      console.warn('The shell took no report:', error);
    }
  }
}
