import { pageQuery } from '#app/start/pageQuery';
import { AppAndroidSdk } from './AppAndroidSdk';
import { shellFolders } from './shellSettings';

/** The edition of our app that pays out cash, where its address says so. */
export class AppPellamSdk extends AppAndroidSdk {
  override appid = '';
  override haveRedPacket = Boolean(pageQuery().isredpacket);
  override cdn = shellFolders.apps.resources;
  protected override readonly channel = 'app_pellam';
  protected override readonly folder = 'android_neibu_red';
  protected override readonly versions = shellFolders.apps.versions;
}
