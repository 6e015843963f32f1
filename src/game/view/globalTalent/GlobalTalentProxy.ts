/*
 * Keeps the player's talents and cities in two maps by refId. Two list requests fill the maps,
 * broadcasts and the replies to requests patch them, and the views read them through the getters.
 * A broadcast is passed on as a notification only after the maps are up to date, so a listener
 * that redraws finds the new values.
 */
import { CmdCode, type net } from '@gen/net';
import { openView } from '@/game/view/common/openView';
import { BaseProxy, DailyReqFn, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** People of renown in other cities: who they are to the player, and how the cities fare. */
export class GlobalTalentProxy extends BaseProxy {
  static readonly NAME = 'GlobalTalentProxy';
  static get re() {
    return proxy(GlobalTalentProxy);
  }

  private readonly talents = new Map<number, net.CmdGlobalTalentVO>();
  private readonly cities = new Map<number, net.CmdGlobalTalentCity>();

  override onRegister() {
    NetClient.it.on(CmdCode.GlobalTalentUnlockBc, this, push => {
      this.holdTalents(push.talents);
      this.sendNotification(CmdCode.GlobalTalentUnlockBc, push);
    });
    NetClient.it.on(CmdCode.GlobalTalentCityUnlockBc, this, push => {
      this.holdCities(push.cities);
      this.sendNotification(CmdCode.GlobalTalentCityUnlockBc, push);
    });
    NetClient.it.on(CmdCode.GlobalTalentCityLevelUpBc, this, push => {
      this.holdCities([push.city!]);
      // Only levelVO is replaced, so visits and focus stay; each talent named here must be held
      // already.
      for (const levelVO of push.talentLevels) Object.assign(this.talents.get(levelVO.refId)!, { levelVO });
      this.sendNotification(CmdCode.GlobalTalentCityLevelUpBc, push);
      openView(async () => (await import('./GlobalTalentEffectView')).GlobalTalentEffectView, push);
    });
  }

  override getInitReqFns() {
    return [
      new DailyReqFn(CmdCode.GlobalTalentList, ({ talents }) => {
        // Cleared first, so that a talent missing from the new list doesn't linger.
        this.talents.clear();
        this.holdTalents(talents);
      }),
      new InitReqFn(CmdCode.GlobalTalentCityList, ({ cities }) => {
        this.cities.clear();
        this.holdCities(cities);
      }),
    ];
  }

  getTalent(refId: number) {
    return this.talents.get(refId);
  }

  /**
   * The array is new at each call, but the talents in it are the held objects themselves.
   */
  getTalentList() {
    return [...this.talents.values()];
  }

  /** Nothing while the city is closed to the player. */
  getCity(refId: number) {
    return this.cities.get(refId);
  }

  sendGlobalTalentGift(refId: number) {
    return NetClient.it.askOnce(CmdCode.GlobalTalentGift, { refId }, reply => {
      this.holdTalents(reply.talents);
      // This reply may come without a city; the held one stays then.
      if (reply.city) this.holdCities([reply.city]);
    });
  }

  sendGlobalTalentBuyGiftStrength(refId: number) {
    return NetClient.it.askOnce(CmdCode.GlobalTalentBuyGiftStrength, { refId }, reply => {
      this.getTalent(refId)!.giftVO = reply.giftVO;
    });
  }

  /** A walk through a city. */
  sendOpera(refId: number) {
    return NetClient.it.askOnce(CmdCode.GlobalTalentOpera, { refId }, reply => this.holdCities([reply.city!]));
  }

  sendFocus(refId: number, focus: boolean) {
    return NetClient.it.ask(CmdCode.GlobalTalentFocus, { refId, focus }, reply => {
      // What the server answers is kept, not what was asked for.
      this.getTalent(refId)!.focus = reply.focus;
    });
  }

  /**
   * The level is added to the talent's own list once the server confirms it, so the talent must be
   * held.
   */
  sendLevelReward(refId: number, level: number) {
    return NetClient.it.askOnce(CmdCode.GlobalTalentLevelReward, { refId, level }, reply =>
      this.getTalent(refId)!.rewardLevels.push(reply.level),
    );
  }

  private holdTalents(talents: net.CmdGlobalTalentVO[]) {
    // A known refId gets the new object in its old position in the list, and talents not named
    // stay as they are.
    for (const talent of talents) this.talents.set(talent.refId, talent);
  }

  private holdCities(cities: net.CmdGlobalTalentCity[]) {
    for (const city of cities) this.cities.set(city.refId, city);
  }
}
