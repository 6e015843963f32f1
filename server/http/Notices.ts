import { existsSync, readFileSync, statSync } from 'node:fs';
import log from 'loglevel';
import type { Notice } from '@/login/services';
import { save } from '../engine/save';

/** So long a city speaks of its opening. */
const OPENING = 7 * 24 * 3600_000;

const noticesOf = (opened: number): Notice[] => [
  {
    id: 1,
    kind: 2,
    title: '欢迎光临',
    text: '掌柜，街口的灯还亮着，就等你开张。<br><br>先开一家小店，再请几位伙伴。哪天你的招牌挂满整条街，记得请大家喝碗汤。',
    from: 0,
    to: 0,
  },
  {
    id: 2,
    kind: 2,
    title: '健康游戏',
    text: '生意是做不完的，掌柜先歇歇眼睛。<br><br>你不在的时候，店员照样开门，回来收钱就行。',
    from: 0,
    to: 0,
  },
  {
    id: 3,
    kind: 1,
    title: '开业庆典',
    text: '小城开业，见者有份！<br><br>攒够庆典值，就能请全城热闹一场，热闹完还有钱收。<br><br>掌柜专属激活码：<font color="#D0472A">XGXC666</font>，在设置中兑换。',
    from: 0,
    to: 0,
  },
  { id: 4, kind: 3, title: '', text: '星光小城开业啦，祝各位掌柜生意兴隆！', from: 0, to: opened + OPENING },
];

/** What the operator publishes: a file that may be edited while the server runs. */
export class Notices {
  private changed: number;
  private all: Notice[];

  constructor(
    private readonly file: string,
    opened: number,
  ) {
    this.all = noticesOf(opened);
    if (!existsSync(file)) save(file, JSON.stringify(this.all, null, 2));
    this.changed = this.time;
  }

  /** Those of a moment; an end of 0 is open. */
  at(now: number) {
    try {
      // One that lost its brackets is no list, and fails here.
      this.all = [...JSON.parse(readFileSync(this.file, 'utf8'))];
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
