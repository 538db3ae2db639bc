import { Singleton } from '#app/base/Singleton';
import { UserInfo } from './UserInfo';

class OwnPlayer extends Singleton {
  readonly record = new UserInfo();
}

/** The record of whoever plays here. It is there before anybody has logged in, and stays the same one. */
export function ownPlayer(): UserInfo {
  return OwnPlayer.getInstance().record;
}
