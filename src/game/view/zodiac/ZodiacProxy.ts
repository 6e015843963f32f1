/*
 * Carries the star levels between the server and ZodiacMgr and offers their attributes to
 * FightUtil. Both the full list and the reply to a single step are stored in ZodiacMgr first, and
 * only then is the red point checked.
 */
import { CmdCode, type net } from '@gen/net';
import { Language } from '@/data/Language';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { talentCtrl } from '@/game/view/talent/talentCtrlFn';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { ZodiacMgr } from './ZodiacMgr';

/** Lights the stars of the zodiac. */
export class ZodiacProxy extends BaseProxy {
  static readonly NAME = 'ZodiacProxy';
  static get re() {
    return proxy(ZodiacProxy);
  }

  override onRegister() {
    FightUtil.addSource(Language.kk12, () => ZodiacMgr.it.attrs);
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.ZodiacInfo, reply => this.postZodiacInfo(reply));
  }

  override clear() {
    ZodiacMgr.it.clear();
  }

  async sendZodiacInfo() {
    this.postZodiacInfo(await NetClient.it.send(CmdCode.ZodiacInfo));
  }

  /**
   * Merges: a star missing from the list keeps the level it had, until clear.
   */
  postZodiacInfo({ list }: net.CmdZodiacInfoRspMsg) {
    for (const { refId, points } of list)
      for (const { pointRefId, level } of points) ZodiacMgr.it.updatePointLevel(refId, pointRefId, level);
    talentCtrl.checkZodiacRedPoint();
    this.sendNotification(CmdCode.ZodiacInfo);
  }

  async sendZodiacPointLevelUp(refId: number, pointRefId: number) {
    const reply = await NetClient.it.askOnce(CmdCode.ZodiacPointLevelUp, { refId, pointRefId }, reply => {
      ZodiacMgr.it.updatePointLevel(reply.refId, reply.pointRefId, reply.level);
      talentCtrl.checkZodiacRedPoint();
    });
    // Reached only when the step was granted; a refusal throws at the await above.
    FightUtil.changed();
    return reply;
  }
}
