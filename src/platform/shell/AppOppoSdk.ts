import { callShell } from './AppExt';
import { ShellSdk } from './ShellSdk';

/** The app in a phone maker's store, which has a place for games of its own. */
export class AppOppoSdk extends ShellSdk {
  override haveLeisureGames = true;
  override s_version = 'v4.4.5';
  protected override readonly channel: string = 'app_oppo';
  protected override readonly folder: string = 'android_oppo';

  override jumpLeisureGmae(): void {
    callShell((shell) => shell.jumpGame());
  }
}
