import { AppOppoSdk } from './AppOppoSdk';

export class AppDunstSdk extends AppOppoSdk {
  override haveLeisureGames = false;
  override s_version = 'v5.0.1';
  protected override readonly channel = 'app_dunst';
  protected override readonly folder = 'android_dunst';
  protected override readonly asksFileAgain = false;
}
