/*
 * Keeps the stage, level and experience of suits by their refId, and answers from them what can be
 * trained and what the suits earn. A full list from the server fills the map, and later broadcasts
 * and replies overwrite single entries, all of them through `hold`. Whether a suit is owned is
 * asked of DressProxy and how many items there are of ItemProxy, while the costs and ratios
 * themselves come from `suitRules`.
 */
import { CmdCode, type net } from '@gen/net';
import type { ClothingSuitRef } from '@gen/refs';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { DressProxy } from './DressProxy';
import { canLevelUp, type SuitProgress, stageCost, suitRatios, UNTRAINED } from './suitRules';

/** How far the suits have been trained. */
export class SuitProxy extends BaseProxy {
  static readonly NAME = 'SuitProxy';
  static get re() {
    return proxy(SuitProxy);
  }

  private readonly suits = new Map<number, SuitProgress>();

  override onRegister() {
    // The entry is held before the notification goes out, so a listener that calls `getInfo`
    // already finds the new values.
    NetClient.it.on(CmdCode.ClothingSuitProgressBc, this, ({ info }) => {
      this.hold(info!);
      this.sendNotification(CmdCode.ClothingSuitProgressBc, info);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.ClothingSuitProgressList, ({ info }) => {
      // Without the clearing, a suit that is absent from a new list would keep its old progress
      // instead of falling back to UNTRAINED.
      this.suits.clear();
      for (const suit of info) this.hold(suit);
    });
  }

  /** A suit that was never trained stands at the beginning. */
  getInfo(suitId: number): SuitProgress & { curExp: number } {
    const progress = this.suits.get(suitId) ?? UNTRAINED;
    return { ...progress, curExp: progress.exp };
  }

  canLevelUp(suit: ClothingSuitRef) {
    return !!DressProxy.re.getSuitInfo(suit.refId) && canLevelUp(suit, this.getInfo(suit.refId), countOf);
  }

  canStageUp(suit: ClothingSuitRef) {
    const cost = stageCost(suit, this.getInfo(suit.refId).stage);
    // Of a cost such as `1_209001_3,…` the first entry is split into 1, 209001 and 3: three of
    // item 209001 are needed.
    if (!cost || !DressProxy.re.getSuitInfo(suit.refId)) return false;
    // Only the pattern counts.
    const [, itemId, count] = cost.split(',')[0]!.split('_').map(Number);
    return countOf(itemId!) >= count!;
  }

  /** What the complete suits add to the income of a shop, in ten-thousandths. */
  getIncomeRatio(shop: number) {
    return suitRatios(DressProxy.re.getMySuit(), refId => this.getInfo(refId))(shop);
  }

  requestLevelUp(refId: number) {
    // Only the level is taken from the reply. Stage and experience are read when it arrives, so a
    // broadcast that came in between is not undone.
    return NetClient.it.askOnce(CmdCode.ClothingSuitLevelUp, { refId }, reply =>
      this.hold({ ...this.getInfo(refId), refId, level: reply.Level }),
    );
  }

  requestStageUp(refId: number) {
    return NetClient.it.askOnce(CmdCode.ClothingSuitStageUp, { refId }, reply =>
      this.hold({ ...this.getInfo(refId), refId, stage: reply.stage }),
    );
  }

  private hold({ refId, stage, level, exp }: net.ICmdSuitProgress) {
    this.suits.set(refId, { stage, level, exp });
  }
}

const countOf = (itemId: number) => ItemProxy.re.getCount(itemId);
