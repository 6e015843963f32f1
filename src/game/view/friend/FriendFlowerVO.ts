import type { net } from '@gen/net';

/** The flowers between the player and others. */
export class FriendFlowerVO {
  private logs: net.CmdFlowerRecordVO[] = [];
  private mutual: net.CmdFlowerMutualVO[] = [];

  take({ record, mutual }: net.CmdFlowerRecordRspMsg) {
    this.logs = record;
    this.mutual = mutual;
  }

  /** The latest first. */
  getFlowerLogs(): readonly net.CmdFlowerRecordVO[] {
    return this.logs;
  }

  getMutualRecords() {
    return this.mutual.map(record => new FlowerMutualVO(record));
  }

  markSeen() {
    for (const log of this.logs) log.isNew = false;
  }
}

/** All flowers between the player and one other. */
export class FlowerMutualVO {
  constructor(private readonly record: net.CmdFlowerMutualVO) {}

  getPlayerInfo() {
    return this.record.player!;
  }

  getSendCountInfo() {
    return this.record.given;
  }

  getGetCountInfo() {
    return this.record.received;
  }
}
