import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { lasts, S, SS } from './bargainRules';

/** Live selling: the stages with their grades, and the sale that is open. */
export class BargainProxy extends BaseProxy {
  static readonly NAME = 'BargainProxy';
  static get re() {
    return proxy(BargainProxy);
  }

  /** The page that the stage screen showed last; none follows the newest stage. */
  idx?: number;
  stageInfo?: net.CmdStageInfo;
  private curStage = 0;
  private levels: net.CmdBargainStage[] = [];
  private hasUnlocked = false;

  override onRegister() {
    NetClient.it.on(CmdCode.BargainStageUnlockBc, this, push => {
      const known = new Set(this.levels.map(({ stageRefId }) => stageRefId));
      const fresh = push.stageRefId.filter(id => !known.has(id));
      this.levels.push(...fresh.map(stageRefId => ({ stageRefId, star: 0 })));
      this.hasUnlocked = true;
      this.sendNotification(CmdCode.BargainStageUnlockBc, push);
    });
  }

  override getInitReqFns() {
    return [
      new InitReqFn(CmdCode.BargainInfo, ({ currStageRefId }) => {
        this.curStage = currStageRefId;
      }),
      new InitReqFn(CmdCode.BargainStageList, ({ stage }) => {
        this.levels = stage;
      }),
    ];
  }

  /** Above 0 while a sale is open. */
  getCurStage() {
    return this.curStage;
  }

  /** The unlocked stages; the newest one's id is their number. */
  getLevelList(): readonly net.CmdBargainStage[] {
    return this.levels;
  }

  getLevel(stageRefId: number) {
    return this.levels.find(level => level.stageRefId === stageRefId);
  }

  getLevelStar(stageRefId: number) {
    return this.getLevel(stageRefId)?.star ?? 0;
  }

  getLevelTotalCount() {
    return BargainRefMgr.it.stageCount;
  }

  /** Whether the player's identity is high enough to sweep a stage. */
  isLevelOpen(stageRefId: number) {
    const ref = BargainRefMgr.it.getStage(stageRefId);
    return !!ref && GlobalData.player.identityRefId >= ref.identity;
  }

  findLast5starStage() {
    return this.levels.findLast(({ star }) => star === SS)?.stageRefId ?? 0;
  }

  /** The newest stage, while he has not done well there and holds an attempt. */
  canStartLastBargainVo() {
    const last = this.levels.at(-1);
    const held = ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.BargainNum);
    return last && last.star < S && held > 0 ? last : undefined;
  }

  /** Whether an effect that was gained just now has found no room beside the others. */
  isWaiting(effectRefId: number) {
    const { kind } = BargainRefMgr.it.getEffect(effectRefId)!;
    const effects = this.stageInfo?.effects ?? [];
    return lasts(kind) && !effects.some(effect => effect.effectRefId === effectRefId);
  }

  /** Opens a sale, or goes on with the open one. */
  send3603(stageRefId: number) {
    return NetClient.it.askOnce(CmdCode.BargainIntoStage, { stageRefId }, reply => {
      this.curStage = stageRefId;
      this.stageInfo = reply.stageInfo;
    });
  }

  send3609(stageRefId: number) {
    return NetClient.it.askOnce(CmdCode.BargainOneKeyPass, { stageRefId }, reply => this.grade(reply));
  }

  sendSelectTrick(trickRefId: number) {
    return NetClient.it.askOnce(CmdCode.BargainSelectTrick, { trickRefId }, reply => {
      this.stageInfo = reply.stageInfo;
    });
  }

  sendSelectEvent(eventRefId: number) {
    return NetClient.it.askOnce(CmdCode.BargainSelectEvent, { eventRefId, talentRefId: [], count: 1 }, reply => {
      this.stageInfo = reply.stageInfo;
    });
  }

  /** The effect that found no room takes the place of another. */
  sendReplaceEffect(index: number) {
    return NetClient.it.askOnce(CmdCode.BargainReplaceEffect, { index }, reply => {
      if (this.stageInfo) this.stageInfo.effects = reply.effects;
    });
  }

  /** Ends the sale, with the rich guest or without him. */
  sendFinish(attackBoss: boolean, talentRefId: number[] = []) {
    return NetClient.it.askOnce(CmdCode.BargainFinish, { attackBoss, talentRefId }, reply => {
      this.curStage = 0;
      this.stageInfo = undefined;
      this.grade(reply);
    });
  }

  sendFastFinish(stageRefId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.BargainFastFinish, { stageRefId, count }, () =>
      this.grade({ stageRefId, star: SS }),
    );
  }

  /** The player has seen his result: the way to the next stage is shown now. */
  tellUnlocked() {
    if (!this.hasUnlocked) return;
    this.hasUnlocked = false;
    this.sendNotification(NotifyName.BargainUnlock);
  }

  private grade({ stageRefId, star }: { stageRefId: number; star: number }) {
    const level = this.getLevel(stageRefId);
    if (level) level.star = Math.max(level.star, star);
  }
}
