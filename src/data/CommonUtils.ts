import { pick } from '@/qj/util/chance';
import type { eActivityCopyPrice } from './const/features';
import { ActivityCopyPriceRefMgr } from './ref/ActivityCopyPriceRefMgr';
import { ShieldWordRefMgr } from './ref/ShieldWordRefMgr';

const SURNAMES = [...'沈苏顾陆温谢裴宋江叶林秦楚白柳云唐萧季容'];
const NAMES = [...'锦年怀瑾清欢知许书语景行若初南星明远望舒子衿时雨长安未央晚晴修竹听澜思远'];

export class CommonUtils {
  /** The banned words, each in `v`. */
  static get ShieldWordRef() {
    return ShieldWordRefMgr.it.getShieldWordRefList();
  }

  /** What the next purchase costs after so many of its kind. */
  static getActivityCopyPrice(type: eActivityCopyPrice, bought: number) {
    return ActivityCopyPriceRefMgr.it.getNextPrice(type, bought);
  }

  static getRandomName() {
    const given = Math.floor(Math.random() * (NAMES.length / 2)) * 2;
    return pick(SURNAMES)! + NAMES[given] + NAMES[given + 1];
  }
}
