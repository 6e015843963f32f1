/*
 * Shows a stall of the city and lets the player attack it. The info is fetched in prepare, and the
 * getters give it the shape that StallSiegeBase also gets from the shared market, so prepare has
 * to be done before they are read. An attack waits for its reply, closes the view and then shows
 * the battle.
 */
import { CmdCode, type net } from '@gen/net';
import { StallDetailsViewUI } from '@gen/ui/stall/StallDetailsViewUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { KFStallPointVO } from './KFStallMgr';
import { StallProxy } from './StallProxy';
import { StallSiegeBase } from './StallSiegeBase';
import { showStallBattle } from './showStallBattle';
import { pitchOf } from './stallRules';

/** A stall of the city that the player would like to have. */
export class StallDetailsView extends StallSiegeBase<number> {
  static readonly NAME = 'StallDetailsView';

  private info!: net.StallInfo;

  override async prepare() {
    this.info = await StallProxy.re.sendStallInfo(this.getArgs());
  }

  init() {
    this.setViewComponent(new StallDetailsViewUI());
  }

  protected get pitch() {
    return pitchOf(this.getArgs());
  }

  protected get point() {
    const { talentRefId, life, reward, playerId, ...info } = this.info;
    // With nobody there, there is no point at all, as opposed to a point without a holder.
    if (!playerId) return undefined;
    // Ids and life are parallel lists, matched by position. Life is taken as hp out of 100, so 40
    // becomes hp 40 of 100.
    const talents = talentRefId.map((id, i) => ({ talentRefId: id, hp: life[i]!, maxHp: 100 }));
    // A KFStallPointVO holds its rewards as a list, so the single one is wrapped. A new object is
    // made at each read; changes made to it are lost.
    return Object.assign(new KFStallPointVO(), info, { playerId, talents, reward: reward ? [reward] : [] });
  }

  protected override get endTime() {
    return this.info.endTime;
  }

  protected get share() {
    return GameUtil.getConstantRefNumber('successLootPercent');
  }

  protected get holder() {
    return this.info.playerName || '空摊';
  }

  protected readonly isNear = true;

  /** Where nobody stands it costs nothing. */
  protected get cost() {
    return this.info.playerId ? GameUtil.getConstantRefValue('stallPowerConsume') : '';
  }

  protected showHolder() {
    FriendUtil.showPlayerDetailView(this.info.playerId);
  }

  protected start(event: ClickEvent) {
    const { guildId } = this.info;
    // A stall of the player's own guild is attacked only after he confirms. The first check
    // matters: two people without a guild would otherwise pass for members of the same one.
    if (guildId && guildId === GlobalData.player.guildId)
      return UIHelper.showConfirmView(Language.y212, () => this.attack(event));
    return this.attack(event);
  }

  private async attack({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.StallBattle);
    // If the request fails, the lines below don't run and the view stays open.
    const { reward, ...reply } = await StallProxy.re.sendStallBattle(this.getArgs(), this.slots);
    this.onBtnClose();
    // A reward with a count of 0 becomes an empty list.
    showStallBattle({ ...reply, reward: reward?.count ? [reward] : [] });
  }
}
