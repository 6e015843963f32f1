/*
 * Keeps the client's copy of the farm's lands and of the home, and sends the player's requests.
 * Replies to farm requests pass through `hold`, which replaces lands by index, and the getters
 * derive order and empty lands from that copy. `select` is shared with the view: the view sets it
 * on a tap, and replies move it on or clear it.
 */
import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { Home } from '@/game/view/home/Home';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, DailyReqFn, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { NetClient } from '@/qj/net/NetClient';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FarmSeedRefMgr } from './FarmSeedRefMgr';
import { isRipe } from './farmRules';

const root = () => RPPathMgr.prePath(eOpenRefId.farm);

/** The player's home and the lands of its farm. */
export class FarmProxy extends BaseProxy {
  static readonly NAME = 'FarmProxy';
  static get re() {
    return proxy(FarmProxy);
  }

  /** The land that the next seed or portion of fertiliser goes to, 0 for none. */
  select = 0;
  readonly home = new Home();
  /**
   * Keyed by the land's index, which starts at 1. A locked land has no entry.
   */
  private readonly held = new Map<number, net.ICmdFarmLandVO>();

  override onRegister() {
    // Some lands come with the farm.
    EventCenter.ED.on(CmdCode.FuncOpenBc, this, (fnIds: number[]) => {
      if (fnIds.includes(eOpenRefId.farm)) this.cmdFarmInfoReqMsg();
    });
    NetClient.it.on(CmdCode.HomeBc, this, push => {
      // Held before the notification goes out, so that listeners who read `home` find the new
      // state. The push is passed on under the code of the request, and one interest covers both.
      this.home.hold(push);
      this.sendNotification(CmdCode.HomeInfo, push);
    });
  }

  override getInitReqFns() {
    return [
      new InitReqFn(CmdCode.FarmInfo, ({ farmland }) => this.hold(farmland)),
      new DailyReqFn(CmdCode.HomeInfo, info => this.home.hold(info)),
    ];
  }

  /**
   * The map keeps the order in which lands were first added, so sorting is what puts them in order
   * of index.
   */
  get lands() {
    return [...this.held.values()].sort((a, b) => a.index - b.index);
  }

  /** Nothing for a land that is still locked. */
  getLand(index: number) {
    return this.held.get(index);
  }

  /** The first land that waits for a seed, 0 for none. */
  get emptyLand() {
    return this.lands.find(({ seedRefId }) => !seedRefId)?.index ?? 0;
  }

  getRPPath() {
    return root();
  }

  getRewardRPPath() {
    return RPPathMgr.p2(root(), 'reward');
  }

  getPlantRPPath() {
    return RPPathMgr.p2(root(), 'plant');
  }

  cmdFarmInfoReqMsg() {
    return NetClient.it.ask(CmdCode.FarmInfo, {}, reply => this.hold(reply.farmland));
  }

  /** The next seed goes to the next empty land. */
  cmdFarmPlantTreeReqMsg(index: number, seedRefId: number) {
    return NetClient.it.askOnce(CmdCode.FarmPlantTree, { index, seedRefId }, reply => {
      // The land must be held first: `emptyLand` would otherwise still find the one just sown.
      this.hold([reply.farmland]);
      this.select = this.emptyLand;
    });
  }

  /** Sows every empty land, the finest seeds first. */
  async sowAll() {
    const seeds = FarmSeedRefMgr.it.getRefs().toReversed();
    // One entry for each packet owned: one pumpkin and two carrots become [pumpkin, carrot,
    // carrot]. The table is read backwards, so its last rows are used up first.
    const packets = seeds.flatMap(({ refId }) => Array<number>(ItemProxy.re.getCount(refId)).fill(refId));
    const empty = this.lands.filter(({ seedRefId }) => !seedRefId);
    // Lands and packets are paired by position, and the shorter list ends the loop: three empty
    // lands and two packets make two requests. Each waits for the reply to the one before, and a
    // refusal ends the round.
    for (const [i, { index }] of empty.slice(0, packets.length).entries())
      await this.cmdFarmPlantTreeReqMsg(index, packets[i]!);
  }

  cmdFarmUseFoodReqMsg(index: number, foodRefId: number) {
    return NetClient.it.askOnce(CmdCode.FarmUseFood, { index, foodRefId }, reply => {
      this.hold([reply.farmland]);
      // A crop that still needs time stays selected, so that the next portion can go to the same
      // land.
      if (isRipe(reply.farmland, TimerUtils.serverTime)) this.select = 0;
    });
  }

  async cmdFarmHarvestReqMsg(quick: boolean, index?: number) {
    // The lands are held as the reply comes in, before the reward is shown.
    const reply = await NetClient.it.askOnce(CmdCode.FarmHarvest, { quick, index }, reply => this.hold(reply.farmland));
    showReward(reply.reward);
  }

  cmdFarmUnlockIndexReqMsg(index: number) {
    return NetClient.it.askOnce(CmdCode.FarmUnlockIndex, { index }, reply => this.hold([reply.farmland]));
  }

  /**
   * Merges instead of replacing the whole: lands that a reply doesn't mention stay as they were,
   * so a reply for a single land is enough.
   */
  private hold(lands: readonly net.ICmdFarmLandVO[]) {
    for (const land of lands) this.held.set(land.index, land);
  }
}
