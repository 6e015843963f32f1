/*
 * Keeps the player's state in the contest and sends its requests. An info reply replaces the state
 * as a whole through hold, while the replies to join, like and reward patch single fields of it,
 * so the getters are up to date without another info request. Views and badges read these getters
 * when they draw or check.
 */
import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { FashionLikeRewardRefMgr } from '@/data/ref/FashionLikeRewardRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { season } from './seasons';

/**
 * Stands in until the first info reply. It has no season, leaders or friendIds, so the getters
 * built on those count on that reply having come.
 */
const NOTHING: Omit<net.ICmdFashionCompetitionInfoRspMsg, 'season'> = { rank: 0, liked: [], rewards: 0 };

/** The contest of outfits: this season, the player's entry, and whom he has liked today. */
export class FashionCompetitionProxy extends BaseProxy {
  static readonly NAME = 'FashionCompetitionProxy';
  static get re() {
    return proxy(FashionCompetitionProxy);
  }

  private info = NOTHING as net.CmdFashionCompetitionInfoRspMsg;
  /** Those who were shown last. */
  entries: net.CmdFashionEntry[] = [];
  history?: net.CmdFashionCompetitionHistoryRspMsg;

  override onRegister() {
    // Likes from others arrive by push. Without an entry there is nothing to update, but the
    // notification goes out all the same.
    NetClient.it.on(CmdCode.FashionCompetitionLikedBc, this, ({ likes }) => {
      if (this.info.mine) this.info.mine.likes = likes;
      this.sendNotification(CmdCode.FashionCompetitionLikedBc, likes);
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.FashionCompetitionInfo, this.hold);
  }

  get season() {
    return season(this.info.season);
  }

  /** Nothing while the player does not take part. */
  get mine() {
    return this.info.mine;
  }

  /** 0 for none. */
  get rank() {
    return this.info.rank;
  }

  get leaders() {
    return this.info.leaders;
  }

  get likesToday() {
    return this.info.liked.length;
  }

  get canLike() {
    return ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.FASHION_COMPETITION_LIKE_COUNT) > 0;
  }

  isLiked(playerId: number) {
    return this.info.liked.includes(playerId);
  }

  /** A friend takes part and has had no like today. */
  get hasFriendToLike() {
    return this.info.friendIds.some(id => !this.isLiked(id));
  }

  /** What today's likes bring next; nothing when all of it is taken. */
  get nextReward() {
    // The number of rewards taken serves as the index of the next one: after 2 taken, index 2 is
    // the third row. Past the last row this is undefined.
    return FashionLikeRewardRefMgr.it.getRefs()[this.info.rewards];
  }

  get hasReward() {
    // The row's count is the number of likes it asks for: a count of 3 is met by 3 likes today,
    // but not by 2.
    return !!this.nextReward && this.nextReward.count <= this.likesToday;
  }

  sendInfo() {
    return NetClient.it.ask(CmdCode.FashionCompetitionInfo, {}, this.hold);
  }

  /** Likes of an earlier entry are gone. */
  sendJoin(look: readonly number[]) {
    return NetClient.it.askOnce(CmdCode.FashionCompetitionJoin, { look: { clothingRefId: [...look] } }, reply => {
      this.info.mine = reply.mine;
      // The old place belonged to the old outfit, so it reads as none until the next info reply.
      this.info.rank = 0;
    });
  }

  sendEntries(friends: boolean) {
    return NetClient.it.ask(CmdCode.FashionCompetitionEntries, { friends }, reply => {
      this.entries = reply.entries;
    });
  }

  sendLike(playerId: number) {
    return NetClient.it.askOnce(CmdCode.FashionCompetitionLike, { playerId }, reply => {
      this.info.liked.push(reply.playerId);
      // The same player may stand in both lists as separate objects, so both are searched. The
      // count comes from the reply and is not raised by 1 here, as others may have liked the entry
      // meanwhile.
      for (const entry of [...this.entries, ...this.info.leaders]) {
        if (entry.playerId === reply.playerId) entry.likes = reply.likes;
      }
    });
  }

  sendReward() {
    return NetClient.it.askOnce(CmdCode.FashionCompetitionReward, {}, reply => {
      this.info.rewards = reply.rewards;
    });
  }

  sendHistory() {
    return NetClient.it.ask(CmdCode.FashionCompetitionHistory, {}, reply => {
      this.history = reply;
    });
  }

  /**
   * An arrow function, because it is handed over bare as a callback and must keep its this.
   */
  private readonly hold = (info: net.CmdFashionCompetitionInfoRspMsg) => {
    this.info = info;
  };
}
