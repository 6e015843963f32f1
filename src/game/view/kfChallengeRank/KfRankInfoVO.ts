import type { net } from '@gen/net';

/** Somebody, a town or a guild in a race between towns. */
export class KfRankEntryVO {
  constructor(readonly data: net.CmdRaceRunner) {}

  get serverId() {
    return this.data.serverId;
  }

  get rank() {
    return this.data.rank;
  }

  get value() {
    return this.data.score;
  }

  getRank() {
    return this.rank > 0 ? this.rank : -1;
  }
}

const entryOf = (runner?: net.CmdRaceRunner | null) => (runner ? new KfRankEntryVO(runner) : undefined);

/** How everybody stands in a race between towns, best first. */
export class KfRankInfoVO {
  readonly personList: KfRankEntryVO[];
  readonly serverList: KfRankEntryVO[];
  readonly selfPersonInfo?: KfRankEntryVO;
  readonly selfServerInfo?: KfRankEntryVO;

  constructor({ people, teams, me, myTeam }: net.CmdRaceInfoRspMsg) {
    this.personList = people.map(runner => new KfRankEntryVO(runner));
    this.serverList = teams.map(runner => new KfRankEntryVO(runner));
    this.selfPersonInfo = entryOf(me);
    this.selfServerInfo = entryOf(myTeam);
  }
}

/** How the player's guild stands. */
export class CommonKfRankVO {
  constructor(private readonly team: net.CmdRaceRunner) {}

  myScore() {
    return this.team.score;
  }

  getRankDesc() {
    return String(this.team.rank);
  }
}

/** Who leads a race, as ranking lists have it. */
export const topOf = ([first]: readonly net.CmdRaceRunner[]) =>
  first && {
    playerName: first.name,
    playerPersonality: first.playerPersonality,
    playerScore: first.score,
    badgeRefId: first.badgeRefId,
  };
