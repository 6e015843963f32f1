import { net } from '@gen/net';

/** The own player, as the server last described him. */
export class Player extends net.CmdPlayerVO {
  /** The prank that is played on him, and how many he may still play himself. */
  prank = new net.CmdPrankInfo();

  /** The worn designation, 0 for none. */
  get titleId() {
    const { designation } = net.CmdPlayerPersonalityType;
    return this.playerPersonality.find(({ type }) => type === designation)?.refId ?? 0;
  }

  getPrankCount(operationId: number) {
    return this.prank.counts.find(entry => entry.operationId === operationId)?.count ?? 0;
  }
}

/** What every feature knows of the player. Before login the record is empty. */
export class GlobalData {
  static player = new Player();
}
