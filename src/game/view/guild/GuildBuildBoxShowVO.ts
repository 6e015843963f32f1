import { GuildBoxRefMgr } from '@/data/ref/GuildBoxRefMgr';
import { GuildProxy } from './GuildProxy';

export enum BoxState {
  shut,
  ready,
  taken,
}

/** The five boxes that the guild's work of a day opens. */
export class GuildBuildBoxShowVO {
  private progress = 0;
  private taken: readonly number[] = [];

  /** As the guild stands now. */
  static current() {
    const { guildInfoData, construction } = GuildProxy.re;
    const boxes = new GuildBuildBoxShowVO();
    boxes.setCurrentProgress(guildInfoData?.dailyGuildExp ?? 0);
    boxes.setReceiveBoxId(construction.guildBoxReceiveRefIds);
    return boxes;
  }

  setCurrentProgress(dailyGuildExp: number) {
    this.progress = dailyGuildExp;
  }

  setReceiveBoxId(boxRefIds: readonly number[]) {
    this.taken = boxRefIds;
  }

  getStateOfIndex(index: number) {
    const { refId, exp } = GuildBoxRefMgr.it.getRefs()[index]!;
    if (this.taken.includes(refId)) return BoxState.taken;
    return this.progress >= exp ? BoxState.ready : BoxState.shut;
  }

  get ready() {
    return GuildBoxRefMgr.it.getRefs().filter((_, index) => this.getStateOfIndex(index) === BoxState.ready);
  }

  get hasReady() {
    return this.ready.length > 0;
  }

  /** How far the day has come, from 0 to 1; the boxes stand at even distances. */
  get passed() {
    const rows = GuildBoxRefMgr.it.getRefs();
    const parts = rows.map(({ exp }, i) => {
      const before = rows[i - 1]?.exp ?? 0;
      return Math.min(Math.max((this.progress - before) / (exp - before), 0), 1);
    });
    return parts.reduce((sum, part) => sum + part, 0) / rows.length;
  }
}
