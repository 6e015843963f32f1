import { SoulmateGiftRefMgr } from '@/data/ref/SoulmateGiftRefMgr';
import { SoulmateIntimacyLevelRefMgr } from '@/data/ref/SoulmateIntimacyLevelRefMgr';
import { SoulmateWordRefMgr } from '@/data/ref/SoulmateWordRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { pick } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { SoulmateInfoItem } from './item/SoulmateInfoItem';
import { SoulmateProxy } from './SoulmateProxy';

const HOURS: [from: number, hour: string][] = [
  [0, 'night'],
  [5, 'dawn'],
  [9, 'day'],
  [17, 'evening'],
  [20, 'night'],
];

/** A gift that brings so much closer is more than kind. */
const PRECIOUS = 50;

/** What soulmates say and are to the player, in words. */
export class SoulmateUtil {
  private static said = '';

  static hourOf(time: number) {
    const hour = (time - TimerUtils.zeroPoint(time)) / 3_600_000;
    return HOURS.findLast(([from]) => hour >= from)![1];
  }

  /** Something he says to whoever looks in: by how close they are, and rather about this hour than about any. */
  static getTalk(soulmateRefId: number, last = '') {
    const { level } = SoulmateProxy.re.getInfo(soulmateRefId)!.intimacy!;
    const { stage } = SoulmateIntimacyLevelRefMgr.it.getSoulmateIntimacyLevelRefById(level)!;
    const hour = SoulmateUtil.hourOf(TimerUtils.serverTime);
    const words = SoulmateWordRefMgr.it
      .getWords(soulmateRefId, 'talk')
      .filter(row => row.stage === stage && row.desc !== last && (!row.hour || row.hour === hour));
    const timely = words.filter(row => row.hour);
    return pick(!last && timely.length ? timely : words)!.desc;
  }

  /** Nobody says the same thing twice in a row. */
  static getWord(soulmateRefId: number, occasion: string) {
    const words = SoulmateWordRefMgr.it.getWords(soulmateRefId, occasion).map(({ desc }) => desc);
    SoulmateUtil.said = pick(words.filter(desc => desc !== SoulmateUtil.said)) ?? words[0] ?? '';
    return SoulmateUtil.said;
  }

  /** Thanks for a gift: his favourites have words of their own, precious things others than small ones. */
  static getThanks(soulmateRefId: number, giftRefId: number) {
    const own = SoulmateWordRefMgr.it.getWords(soulmateRefId, 'dearest').find(({ gift }) => gift === giftRefId);
    const isPrecious = SoulmateGiftRefMgr.it.getGiftRef(giftRefId)!.intimacy >= PRECIOUS;
    return own?.desc ?? SoulmateUtil.getWord(soulmateRefId, isPrecious ? 'liked' : 'plain');
  }

  /** Tells what has brought two closer since they were at that level; a new one speaks for itself. */
  static tellCloser(soulmateRefId: number, oldLevel: number, intimacy: number, words: string) {
    const { level } = SoulmateProxy.re.getInfo(soulmateRefId)!.intimacy!;
    if (level === oldLevel) UIHelper.showTips(`亲密度+${intimacy}　${words}`);
  }

  /** Level, its name, and the way to the next one. */
  static showIntimacy(item: SoulmateInfoItem, soulmateRefId: number, isAnimated = false) {
    const { intimacy, level } = SoulmateProxy.re.getInfo(soulmateRefId)!.intimacy!;
    const { it } = SoulmateIntimacyLevelRefMgr;
    const target = (it.getSoulmateIntimacyLevelRefById(level + 1) ?? it.getSoulmateIntimacyLevelRefById(level))!;
    item.setLbName(it.getSoulmateIntimacyLevelRefById(level)!.name);
    item.setLbTitle(`${level}`);
    item.setLbProgress(intimacy, target.targetIntimacy);
    item.setProgress(intimacy, target.targetIntimacy, isAnimated);
  }
}
