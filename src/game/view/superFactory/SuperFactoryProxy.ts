import { CmdCode, net } from '@gen/net';
import { addDuty } from '@/game/view/talent/talentDuty';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { told } from '@/qj/net/Message';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { endOfTrip } from './factoryRules';

const { canReceived, producing } = net.SuperFactoryState;

/** The player's workshops, and the people of others whom he meets on the road. */
export class SuperFactoryProxy extends BaseProxy {
  static readonly NAME = 'SuperFactoryProxy';
  static get re() {
    return proxy(SuperFactoryProxy);
  }

  private readonly shops = new Map<number, net.CmdSuperFactoryInfo>();
  private readonly counts = new Map<number, net.CmdTalentPlunderInfo>();
  targets: readonly net.CmdSuperFactoryPlunderInfo[] = [];
  /** When others come by, and from when on looking for others is free. */
  renewTime = 0;
  freeRefreshTime = 0;
  addAtkCount = 0;
  /** How many trips may still be ended early today, and how many partners refreshed; nothing where nobody counts. */
  hurriesLeft?: number;
  restsLeft?: number;

  override onRegister() {
    addDuty('采购中', () => this.travellers);
    NetClient.it.on(CmdCode.SuperFactoryBc, this, push => this.holdShops(push));
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.SuperFactoryInfo, reply => this.holdShops(reply));
  }

  private holdShops(reply: Omit<net.CmdSuperFactoryInfoRspMsg, 'toJSON'>) {
    for (const shop of reply.info) this.shops.set(shop.refId, shop);
    this.hurriesLeft = told(reply, 'hurriesLeft');
    this.sendNotification(CmdCode.SuperFactoryInfo, reply);
  }

  private holdRoad(reply: Omit<net.CmdSuperFactoryPlunderRefreshRspMsg, 'toJSON'>) {
    const now = TimerUtils.serverTime;
    this.targets = reply.info;
    this.renewTime = now + reply.surplusSecond * 1000;
    this.freeRefreshTime = now + reply.surplusFreeRefreshSecond * 1000;
  }

  /** Those that are open, in their order. */
  get workshops() {
    return [...this.shops.values()].sort((a, b) => a.refId - b.refId);
  }

  getWorkshop(refId: number) {
    return this.shops.get(refId);
  }

  /** As it is at this moment: people come home while the game goes on. */
  getState({ state, productId, startTime }: net.CmdSuperFactoryInfo) {
    const isHome = state === producing && endOfTrip(productId, startTime) <= TimerUtils.serverTime;
    return isHome ? canReceived : state;
  }

  getEndTime({ productId, startTime }: net.CmdSuperFactoryInfo) {
    return endOfTrip(productId, startTime);
  }

  /** Partners who are on a trip. */
  get travellers() {
    return this.workshops.flatMap(shop => (this.getState(shop) === producing ? shop.talentRefId : []));
  }

  getPlunderCount(talentRefId: number) {
    return this.counts.get(talentRefId);
  }

  async sendInfo() {
    this.holdShops(await NetClient.it.send(CmdCode.SuperFactoryInfo));
  }

  sendStart(refId: number, talentRefId: number[], productId: number) {
    return NetClient.it.askOnce(CmdCode.SuperFactoryStart, { refId, talentRefId, productId }, reply =>
      this.shops.set(refId, reply.info),
    );
  }

  /** Collects what a trip has brought; in haste, before its people would be home. */
  sendComplete(refId: number, fastComplete = false) {
    return NetClient.it.askOnce(CmdCode.SuperFactoryComplete, { refId, fastComplete }, reply => {
      this.shops.set(refId, reply.info);
      this.hurriesLeft = told(reply, 'hurriesLeft');
    });
  }

  sendPlunderList() {
    return NetClient.it.ask(CmdCode.SuperFactoryPlunderList, {}, reply => {
      this.holdRoad(reply);
      for (const one of reply.talentInfo) this.counts.set(one.talentRefId, one);
      this.addAtkCount = reply.addAtkCount;
      this.restsLeft = told(reply, 'restsLeft');
    });
  }

  sendPlunderRefresh(cost: boolean) {
    return NetClient.it.askOnce(CmdCode.SuperFactoryPlunderRefresh, { cost }, reply => this.holdRoad(reply));
  }

  /** The counts of those who went, and what became of the cart, come with the list. */
  async sendPlunder(index: number, talentRefId: number[]) {
    const reply = await NetClient.it.askOnce(CmdCode.SuperFactoryPlunder, { index, talentRefId });
    await this.sendPlunderList();
    return reply;
  }

  sendAddAtk() {
    return NetClient.it.askOnce(CmdCode.SuperFactoryAddAtk, {}, reply => {
      this.addAtkCount = reply.addAtkCount;
    });
  }

  sendPlunderBuyCount(talentRefId: number) {
    return NetClient.it.askOnce(CmdCode.SuperFactoryPlunderBuyCount, { talentRefId }, reply => {
      this.counts.set(talentRefId, reply.talentInfo);
      this.restsLeft = told(reply, 'restsLeft');
    });
  }
}
