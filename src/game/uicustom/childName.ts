import { StringUtil } from '#app/common/StringUtil';
import { tr } from '#app/language/tr';
import type { UserInfo } from '#session/UserInfo';

interface ChildName {
  name: string;
  /** It is his parent's, and "的宝宝" has to follow. */
  isParents: boolean;
}

/** What a child is called before he has a name, and before his parents have one either. */
export function childNameOf(user: UserInfo): ChildName {
  const name = StringUtil.getInstance().getNewName(user.getSonName() || user.getName());
  return name ? { name, isParents: !user.haveSonName() } : { name: tr('宝宝'), isParents: false };
}
