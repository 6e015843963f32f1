import { existsSync, readFileSync, statSync } from 'node:fs';
import log from 'loglevel';
import type { Notice } from '@/login/services';
import { save } from './save';

const FIRST: Notice[] = [
  {
    id: 1,
    kind: 2,
    title: '欢迎光临',
    text: '亲爱的店长：<br><br>欢迎来到星光小城！整条商业街都在等你开张。<br><br>从第一家小店开始，招募伙伴、扩建店铺，把你的招牌挂满全城吧！<br><br>祝店长生意兴隆，日进斗金！',
    from: 0,
    to: 0,
  },
  {
    id: 2,
    kind: 2,
    title: '健康游戏',
    text: '请店长合理安排游戏时间，注意休息。<br><br>店员会在你离开时继续营业，回来就能领取离线收益。',
    from: 0,
    to: 0,
  },
  {
    id: 3,
    kind: 1,
    title: '开业庆典',
    text: '小城开业庆典火热进行中！<br><br>在店铺里举办庆典，就有机会获得丰厚奖励。<br><br>店长专属激活码：<font color="#D0472A">XGXC666</font>，在设置中兑换。',
    from: 0,
    to: 0,
  },
  { id: 4, kind: 3, title: '', text: '星光小城开业啦，祝各位店长生意兴隆！', from: 0, to: 0 },
];

/** What the operator publishes: a file that may be edited while the server runs. */
export class Notices {
  private changed: number;
  private all = FIRST;

  constructor(private readonly file: string) {
    if (!existsSync(file)) save(file, JSON.stringify(FIRST, null, 2));
    this.changed = this.time;
  }

  /** Those of a moment; an end of 0 is open. */
  at(now: number) {
    try {
      this.all = JSON.parse(readFileSync(this.file, 'utf8'));
    } catch (fault) {
      // Perhaps somebody is still typing.
      log.getLogger('server').error(`The old notices stay, ${this.file} cannot be read:`, (fault as Error).message);
    }
    return this.all.filter(({ from, to }) => from <= now && (!to || now <= to));
  }

  /** Whether the file changed since this was asked last. */
  hasNews() {
    const { time, changed } = this;
    this.changed = time;
    return time !== changed;
  }

  private get time() {
    return statSync(this.file, { throwIfNoEntry: false })?.mtimeMs ?? this.changed;
  }
}
