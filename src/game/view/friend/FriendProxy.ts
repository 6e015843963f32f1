/*
 * Keeps four lists of players and the flower record in step with the server. Replies with a whole
 * list replace what is held, while pushes and replies to single deeds patch it, and both ways have
 * to lead to the same state. Most pushes change the state before they notify, so that a view which
 * redraws on the notice reads what is new. The push about flowers notifies first and then asks for
 * friends and record again.
 */
import { CmdCode, type net } from '@gen/net';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { BaseProxy, DailyReqFn, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { told } from '@/qj/net/Message';
import { NetClient } from '@/qj/net/NetClient';
import { StringUtil } from '@/qj/util/StringUtil';
import { FriendFlowerVO } from './FriendFlowerVO';
import { type FriendVO, friendOf } from './FriendVO';
import { type FriendClaim, FriendListKind, FriendOpera, GIFT_FRIENDSHIP, GIFTS_A_DAY } from './friendRules';

/**
 * The members count from 0 and serve as indices of the lists, so a new one needs another empty
 * array in noLists.
 */
export enum FriendListType {
  Friend,
  Apply,
  Recommend,
  Search,
}

type Lists = Record<FriendListType, FriendVO[]>;
/**
 * A function and not a constant, so that two proxies never share the same arrays.
 */
const noLists = (): Lists => [[], [], [], []];

/**
 * hadApplied keeps its default of false here, as the gift flags and the friendship do in
 * fromRecommend.
 */
const fromInfo = ({ baseInfo, canSendGift, canRewardGift, friendValue }: net.CmdFriendInfoVO) =>
  friendOf(baseInfo!, { canSendGift, canRewardGift, friendValue });
const fromRecommend = ({ baseInfo, hadApplied }: net.CmdFriendRecommendVO) => friendOf(baseInfo!, { hadApplied });

/** The player's friends, who would like to be one, and the flowers between them. */
export class FriendProxy extends BaseProxy {
  static readonly NAME = 'FriendProxy';
  static get re() {
    return proxy(FriendProxy);
  }

  /** Gifts of friends that were taken today. */
  rewardGiftCount = 0;
  private lists = noLists();
  private flowers = new FriendFlowerVO();

  override onRegister() {
    NetClient.it.on(CmdCode.FriendApplyBc, this, push => {
      // Dropping an older application first leaves one row for a player who applies twice.
      this.leave(FriendListType.Apply, push.apply!.playerId);
      this.lists[FriendListType.Apply].push(friendOf(push.apply!));
      UIHelper.showTips(`${push.apply!.nickname}想和你做朋友`);
      this.sendNotification(CmdCode.FriendApplyBc, push);
    });
    NetClient.it.on(CmdCode.FriendBecomeBc, this, push => {
      const friend = fromInfo(push.info!);
      // The new friend no longer waits among the applicants, and an entry he may already have
      // among the friends gives way to the fresh one.
      for (const type of [FriendListType.Apply, FriendListType.Friend]) this.leave(type, friend.playerId);
      this.lists[FriendListType.Friend].push(friend);
      UIHelper.showTips(StringUtil.format(Language.kk26, friend.nickname));
      // Sent under the code of the list, so that views need to listen to one code for friends
      // gained and lost. The body is still the push and not a list.
      this.sendNotification(CmdCode.FriendList, push);
    });
    NetClient.it.on(CmdCode.FriendDeleteBc, this, push => {
      this.leave(FriendListType.Friend, push.playerId);
      this.sendNotification(CmdCode.FriendList, push);
    });
    NetClient.it.on(CmdCode.FriendRewardGiftBc, this, push => {
      const friend = this.getFriendInfo(push.playerId);
      // getFriendInfo searches a sorted copy of the array, but the friends in it are the stored
      // objects, so the change stays. For somebody who is not in the list only the notice goes
      // out.
      if (friend) Object.assign(friend, { canRewardGift: true, friendValue: friend.friendValue + GIFT_FRIENDSHIP });
      this.sendNotification(CmdCode.FriendRewardGiftBc, push);
    });
    NetClient.it.on(CmdCode.FlowerBc, this, push => {
      this.sendNotification(CmdCode.FlowerBc, push);
      UIHelper.showTips(push.playerName + Language.kk16);
      // The push is used for a name only, so the new friendship and the new log have to be
      // fetched.
      this.requestFriendList();
      this.requestFlowerRecord();
    });
  }

  override getInitReqFns() {
    // Friends and applicants go through the same handlers as in the request methods, so a list is
    // stored in one way whoever asked for it.
    return [
      new DailyReqFn(CmdCode.FriendList, this.holdFriends),
      new InitReqFn(CmdCode.FriendApplyList, this.holdApplicants),
      new InitReqFn(CmdCode.FlowerRecord, reply => this.flowers.take(reply)),
    ];
  }

  /**
   * Hands out the stored array itself. Don't hold on to it: a reply or a leave puts another array
   * in its place, while a push may still make this one longer.
   */
  getList(type: FriendListType): readonly FriendVO[] {
    return this.lists[type];
  }

  /** Who is here first, then who was here last. */
  getFriendList() {
    // The first difference is 0 when both are online or both are away, and only then does the
    // later offlineTime win. With a away and b online it is 1, which puts b ahead. toSorted leaves
    // the stored order alone.
    return this.getList(FriendListType.Friend).toSorted(
      (a, b) => Number(b.isOnline) - Number(a.isOnline) || b.offlineTime - a.offlineTime,
    );
  }

  getOnlineFriendNum() {
    return this.getFriendList().filter(({ isOnline }) => isOnline).length;
  }

  getFriendInfo(playerId: number) {
    return this.getFriendList().find(friend => friend.playerId === playerId);
  }

  canSend() {
    return this.getFriendList().some(({ canSendGift }) => canSendGift);
  }

  /** No more can be taken today. */
  get isFull() {
    return this.rewardGiftCount >= GIFTS_A_DAY;
  }

  canGetGift() {
    return !this.isFull && this.getFriendList().some(({ canRewardGift }) => canRewardGift);
  }

  hasApplyFriend() {
    return this.lists[FriendListType.Apply].length > 0;
  }

  getFriendFlowerVO() {
    return this.flowers;
  }

  requestFriendList(type = FriendListKind.friends) {
    return NetClient.it.ask(CmdCode.FriendList, { type }, this.holdFriends);
  }

  requestApplyList() {
    return NetClient.it.ask(CmdCode.FriendApplyList, {}, this.holdApplicants);
  }

  requestRecommendList() {
    return NetClient.it.ask(CmdCode.FriendRecommendList, {}, reply => {
      this.lists[FriendListType.Recommend] = reply.recommend.map(fromRecommend);
    });
  }

  requestFriendFind(search: string) {
    return NetClient.it.ask(CmdCode.FriendFind, { search }, reply => {
      // A search without a hit empties the list, so that the last find does not linger.
      this.lists[FriendListType.Search] = reply.info ? [fromRecommend(reply.info)] : [];
    });
  }

  sendFriendApply(playerId: number) {
    return NetClient.it.askOnce(CmdCode.FriendApply, { playerId }, reply => this.markApplied([reply.playerId]));
  }

  sendFriendApplyOneKey(playerIds: number[]) {
    return NetClient.it.askOnce(CmdCode.FriendApplyOneKey, { playerIds }, reply => {
      this.markApplied(reply.playerIds);
      // With no ids markApplied stays silent, since every is true for an empty array; this tip
      // speaks in its place.
      if (!reply.playerIds.length) UIHelper.showTips(Language.zz113);
    });
  }

  /** Without a player every application is answered, as far as there is room for friends. */
  sendFriendApplyOpera(type: number, playerId?: number) {
    // A named applicant is dropped whatever the answer was. Without a name the proxy can't tell
    // who was answered, so it waits for the list from the server.
    return NetClient.it.askOnce(CmdCode.FriendApplyOpera, { type, playerId }, async () => {
      if (playerId) this.leave(FriendListType.Apply, playerId);
      else await this.requestApplyList();
    });
  }

  sendFriendOpera(type: FriendOpera, playerId: number[]) {
    return NetClient.it.askOnce(CmdCode.FriendOpera, { type, playerId }, reply => {
      // Only a removal changes the friends held here, but the notice goes out for the other types
      // too.
      if (type === FriendOpera.remove) for (const id of reply.playerId) this.leave(FriendListType.Friend, id);
      this.sendNotification(CmdCode.FriendList, reply);
    });
  }

  /** Without a friend all get one. What is given makes both fonder of each other. */
  sendFriendGift(playerId?: number) {
    return NetClient.it.askOnce(CmdCode.FriendSendGift, { playerId }, reply => {
      // Goes by the ids in the reply and not by the request, which may name nobody. The flag and
      // the friendship change in the stored friends.
      for (const friend of this.friendsAmong(reply.playerId)) {
        friend.canSendGift = false;
        friend.friendValue += GIFT_FRIENDSHIP;
      }
    });
  }

  sendFriendRewardGift(type: FriendClaim, playerId?: number) {
    return NetClient.it.askOnce(CmdCode.FriendRewardGift, { type, playerId }, reply => {
      for (const friend of this.friendsAmong(reply.taken)) friend.canRewardGift = false;
      // The server's count is taken over, not added up: with 2 held and 5 in the reply, 5 it is.
      this.rewardGiftCount = reply.rewardGiftCount;
    });
  }

  /** Gives flowers, and shows what they did for both. */
  async sendFlowers(playerId: number, flowerRefId: number, count: number) {
    await ItemProxy.re.sendItemUse(flowerRefId, count, `${playerId}`);
    // Asked only after the flowers are used, so that the answers can tell what they did. The three
    // run side by side and only the first result is handed on, yet the dialog waits for them all;
    // if one fails, it does not open.
    const [receiver] = await Promise.all([
      this.requestPlayer(playerId),
      this.requestFriendList(),
      this.requestFlowerRecord(),
    ]);
    const load = async () => (await import('@/game/view/item/ItemFlowerGiveDialog')).ItemFlowerGiveDialog;
    return openView(load, [receiver, flowerRefId, count]);
  }

  /** What everybody may know of a player. */
  async requestPlayer(playerId: number) {
    return (await NetClient.it.ask(CmdCode.OtherPlayerInfo, { playerId })).info;
  }

  requestFlowerRecord() {
    return NetClient.it.ask(CmdCode.FlowerRecord, {}, reply => this.flowers.take(reply));
  }

  sendFlowerSeen() {
    // The marks fall when the reply comes, not when the request is sent.
    return NetClient.it.ask(CmdCode.FlowerSeen, {}, () => this.flowers.markSeen());
  }

  /**
   * An arrow in a field keeps its this when it is handed on as a bare function; a plain method
   * would lose it.
   */
  private readonly holdFriends = (reply: net.CmdFriendListRspMsg) => {
    this.lists[FriendListType.Friend] = reply.friend.map(fromInfo);
    // A reply may leave the count untold, and then the old one stays. A told 0 does count, because
    // ?? passes over null and undefined only.
    this.rewardGiftCount = told(reply, 'rewardGiftCount') ?? this.rewardGiftCount;
  };

  private readonly holdApplicants = ({ apply }: net.CmdFriendApplyListRspMsg) => {
    this.lists[FriendListType.Apply] = apply.map(base => friendOf(base));
  };

  private friendsAmong(playerIds: readonly number[]) {
    return this.getFriendList().filter(({ playerId }) => playerIds.includes(playerId));
  }

  private leave(type: FriendListType, playerId: number) {
    // Puts a new array in place and takes out every entry with that id. An id that is not there
    // does no harm, so callers need not look first.
    this.lists[type] = this.lists[type].filter(one => one.playerId !== playerId);
  }

  private markApplied(playerIds: readonly number[]) {
    for (const type of [FriendListType.Recommend, FriendListType.Search]) {
      // An earlier mark is kept even if this reply does not name the player. Both lists are gone
      // through, since one player can stand in either.
      for (const one of this.lists[type]) one.hadApplied ||= playerIds.includes(one.playerId);
    }
    // Who had asked the player before is a friend at once, which he has read already.
    if (!playerIds.every(id => this.getFriendInfo(id))) UIHelper.showTips(Language.languageFriend.friendApplySent);
  }
}
