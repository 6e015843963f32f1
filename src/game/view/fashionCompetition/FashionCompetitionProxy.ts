import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { FashionLikeRewardRefMgr } from '@/data/ref/FashionLikeRewardRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { season } from './seasons';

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
    NetClient.it.on(CmdCode.FashionCompetitionLikedBc, this, ({ likes }) => {
      if (this.info.mine) this.info.mine.likes = likes;
      this.sendNotification(CmdCode.FashionCompetitionLikedBc, likes);
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.FashionCompetitionInfo, fn: this.hold, daily: true };
  }

  override clear() {
    this.info = NOTHING as net.CmdFashionCompetitionInfoRspMsg;
    this.entries = [];
    this.history = undefined;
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
    return FashionLikeRewardRefMgr.it.getRefs()[this.info.rewards];
  }

  get hasReward() {
    return !!this.nextReward && this.nextReward.count <= this.likesToday;
  }

  async sendInfo() {
    const reply = await NetClient.it.send(CmdCode.FashionCompetitionInfo);
    this.hold(reply);
    this.sendNotification(CmdCode.FashionCompetitionInfo, reply);
  }

  /** Likes of an earlier entry are gone. */
  async sendJoin(look: readonly number[]) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionCompetitionJoin, { look: { clothingRefId: [...look] } });
    this.info.mine = reply.mine;
    this.info.rank = 0;
    this.sendNotification(CmdCode.FashionCompetitionJoin, reply);
  }

  async sendEntries(friends: boolean) {
    const reply = await NetClient.it.send(CmdCode.FashionCompetitionEntries, { friends });
    this.entries = reply.entries;
    this.sendNotification(CmdCode.FashionCompetitionEntries, reply);
  }

  async sendLike(playerId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionCompetitionLike, { playerId });
    this.info.liked.push(reply.playerId);
    for (const entry of [...this.entries, ...this.info.leaders]) {
      if (entry.playerId === reply.playerId) entry.likes = reply.likes;
    }
    this.sendNotification(CmdCode.FashionCompetitionLike, reply);
    return reply;
  }

  async sendReward() {
    const reply = await NetClient.it.sendOnce(CmdCode.FashionCompetitionReward);
    this.info.rewards = reply.rewards;
    this.sendNotification(CmdCode.FashionCompetitionReward, reply);
    return reply;
  }

  async sendHistory() {
    this.history = await NetClient.it.send(CmdCode.FashionCompetitionHistory);
    this.sendNotification(CmdCode.FashionCompetitionHistory, this.history);
  }

  private readonly hold = (info: net.CmdFashionCompetitionInfoRspMsg) => {
    this.info = info;
  };
}
