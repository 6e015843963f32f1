import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { awayFor } from '@/game/view/friend/FriendVO';
import { StringUtil } from '@/qj/util/StringUtil';

export class GuildUtil {
  /** Whether a text is as long as it may be; if not, the player reads how long that is. */
  static checkTextIsValid(text: string, min: number, max: number) {
    const length = StringUtil.getUtf8len(text);
    if (length >= min && length <= max) return true;
    UIHelper.showTips(length > max ? `最长${max / 2}个字` : '先写点什么吧');
    return false;
  }

  /** How long ago somebody was here; 0 for who is. */
  static timeToString(offlineTime: number) {
    return offlineTime ? awayFor(offlineTime) : Language.p115;
  }
}
