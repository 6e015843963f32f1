/*
 * Holds the player's soulmates by id and keeps them current from three sources: the list asked for
 * at start and daily, server pushes, and replies to the player's own requests. Pushes change the
 * stored data first and are then passed on as notifications, so listeners that read back through
 * getInfo see the new state. Whatever bears on fighting strength also calls FightUtil.changed.
 * Level rises go through a queue, which whileAway holds back until its task has ended. Cards,
 * dates, letters and games are separate parts that are registered from here.
 */
import { CmdCode, type net } from '@gen/net';
import type { SoulmateRef } from '@gen/refs';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { openView } from '@/game/view/common/openView';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { SoulmateGames } from '@/game/view/soulmateGame/SoulmateGames';
import { SoulmateDates } from '@/game/view/soulmateHoney/SoulmateDates';
import { SoulmateCards, type SoulmateCardVO } from '@/game/view/soulmateMeet/SoulmateCards';
import { BaseProxy, DailyReqFn, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { visit } from '@/qj/util/visit';
import { SoulmateLetters } from './SoulmateLetters';
import { soulmateAttrs, soulmateIncomeRatio } from './soulmateRules';

/** One of the four; `info` is there once he is the player's soulmate. */
export interface SoulmateVO {
  ref: SoulmateRef;
  /**
   * Its absence is what marks him as not yet a soulmate, so check it before reading anything from
   * it.
   */
  info?: net.CmdSoulmateInfo;
  /** His meet cards that the player owns. */
  cardVO: SoulmateCardVO[];
}

/** The player's soulmates: who they are to him, and who is his favourite. */
export class SoulmateProxy extends BaseProxy {
  static readonly NAME = 'SoulmateProxy';
  static get re() {
    return proxy(SoulmateProxy);
  }

  readonly cards = new SoulmateCards();
  readonly dates = new SoulmateDates();
  readonly letters = new SoulmateLetters();
  /**
   * Handed over as a function because `infos` is initialised further down: it may be called later,
   * but not while SoulmateGames is being constructed.
   */
  readonly games = new SoulmateGames(soulmateRefId => this.getInfo(soulmateRefId));
  private readonly parts = [this.cards, this.dates, this.letters, this.games];
  private readonly infos = new Map<number, net.CmdSoulmateInfo>();
  /** 0 while none is chosen. */
  favoriteRefId = 0;
  nextRestoreEnergyTime = 0;
  /** Who has come closer, and was not celebrated yet. */
  private rises: net.CmdSoulmateIntimacyInfoBC[] = [];
  /**
   * True while whileAway runs its task; rises are then queued without opening a window.
   */
  private isAway = false;

  override onRegister() {
    for (const part of this.parts) part.onRegister();
    // The callback reads `friends` anew whenever it is called, so it needs no update itself, only
    // a call of FightUtil.changed when a level, a piece of clothing or the set of soulmates
    // changes.
    FightUtil.addSource('知己', () =>
      soulmateAttrs(this.friends.map(({ intimacy, clothingRefId }) => ({ level: intimacy!.level, clothingRefId }))),
    );
    NetClient.it.on(CmdCode.SoulmateUnlockBc, this, push => {
      this.hold(push.soulmate!);
      this.sendNotification(CmdCode.SoulmateUnlockBc, push);
    });
    NetClient.it.on(CmdCode.SoulmateIntimacyInfoBc, this, push => this.onIntimacy(push));
    NetClient.it.on(CmdCode.SoulmateSkillUnlockBc, this, push => {
      // Adds to the stored array in place; he must be in `infos` before his skills can be
      // unlocked.
      this.getInfo(push.soulmateRefId)!.skill.push(...push.skill);
      this.sendNotification(CmdCode.SoulmateSkillUnlockBc, push);
    });
  }

  override getInitReqFns() {
    return [
      this.cards.getInitReqFns(),
      new DailyReqFn(CmdCode.SoulmateList, ({ soulmate }) => {
        // The list replaces everything held, so an entry that the server no longer sends doesn't
        // linger.
        this.infos.clear();
        for (const info of soulmate) this.hold(info);
        // At midnight screens draw when this is there, too.
        return Promise.all(
          soulmate.flatMap(({ soulmateRefId: id }) => [this.letters.sendList(id), this.dates.sendChapterList(id)]),
        );
      }),
      new InitReqFn(CmdCode.SoulmateInfo, ({ favorite, nextRestoreEnergyTime }) => {
        // Without a favourite in the reply this falls back to 0, the same value as before any
        // choice.
        this.favoriteRefId = favorite?.soulmateRefId ?? 0;
        this.nextRestoreEnergyTime = nextRestoreEnergyTime;
      }),
    ];
  }

  /** All four, in the order of their table. */
  getSoulmateInfos(): SoulmateVO[] {
    return SoulmateRefMgr.it
      .getAllRefs()
      .map(ref => ({ ref, info: this.getInfo(ref.refId), cardVO: this.cards.of(ref.refId) }));
  }

  /** What the server knows of him; nothing until he is a soulmate. */
  getInfo(soulmateRefId: number) {
    return this.infos.get(soulmateRefId);
  }

  /**
   * A fresh array on each call: sorting or filtering it leaves the map alone, but the entries are
   * the stored objects themselves.
   */
  get friends() {
    return [...this.infos.values()];
  }

  /** What their skills add to a shop, in ten-thousandths. */
  getIncomeRatio(shop: number) {
    return soulmateIncomeRatio(
      this.friends.flatMap(({ skill }) => skill),
      shop,
    );
  }

  sendChooseFavorite(soulmateRefId: number) {
    return NetClient.it.ask(CmdCode.SoulmateChooseFavorite, { soulmateRefId }, reply => {
      // Taken from the reply and not from the argument, so the old favourite stays until the
      // server has answered.
      this.favoriteRefId = reply.soulmateRefId;
    });
  }

  sendShare(soulmateRefId: number, channel: net.ChatChannel, together: boolean) {
    return NetClient.it.askOnce(CmdCode.SoulmateShare, { soulmateRefId, channel, together });
  }

  sendGift(soulmateRefId: number, giftRefId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.SoulmateSendGift, { soulmateRefId, giftRefId, count });
  }

  sendDailyTouch(soulmateRefId: number) {
    return NetClient.it.askOnce(CmdCode.SoulmateDailyTouch, { soulmateRefId }, () => {
      this.getInfo(soulmateRefId)!.dailyTouch = true;
    });
  }

  sendRandomDialog(oneClick: boolean) {
    return NetClient.it.askOnce(CmdCode.SoulmateRandomDialog, { oneClick });
  }

  sendSkillLevelUp(soulmateRefId: number, skillRefId: number) {
    return NetClient.it.askOnce(CmdCode.SoulmateSkillLevelUp, { soulmateRefId, skillRefId }, reply => {
      const { skill } = this.getInfo(soulmateRefId)!;
      // Replaces the entry at its old place, so the order of the skills stays. The skill has to be
      // among the known ones already.
      skill[skill.findIndex(known => known.skillRefId === skillRefId)] = reply.skill!;
    });
  }

  sendChangeClothing(soulmateRefId: number, clothingRefId: number) {
    return NetClient.it.ask(CmdCode.SoulmateChangeClothing, { soulmateRefId, clothingRefId }, reply => {
      this.getInfo(soulmateRefId)!.clothingRefId = reply.clothingRefId;
      // Clothing is part of what soulmateAttrs gets, so a change of clothes can change the
      // attributes.
      FightUtil.changed();
    });
  }

  /** Who has come closer meanwhile is celebrated afterwards. */
  async whileAway(task: () => Promise<unknown>) {
    // Taken before the task and asked after it. If the visit is over by then, no window opens and
    // the rises stay in the queue.
    const { isOver } = visit();
    this.isAway = true;
    try {
      await task();
    } finally {
      // In `finally`, so a failed task can't leave the flag set and hold back every later
      // celebration; the error still reaches the caller.
      this.isAway = false;
      if (!isOver()) this.celebrate();
    }
  }

  private onIntimacy(push: net.CmdSoulmateIntimacyInfoBC) {
    const { soulmateRefId, intimacy } = push;
    this.getInfo(soulmateRefId)!.intimacy = intimacy;
    this.sendNotification(CmdCode.SoulmateIntimacyInfoBc, push);
    // Gains within a level end here: from 3 to 3 only the notification goes out, while from 3 to 4
    // strength is updated and the rise is queued. The fight source reads the level and not the
    // points, so nothing is missed.
    if (intimacy!.level <= intimacy!.oldLevel) return;
    FightUtil.changed();
    this.rises.push(push);
    if (!this.isAway) this.celebrate();
  }

  /** Each window opens the next one as it closes. */
  private celebrate() {
    // Opens one window at most. With two rises waiting, the first is shown and the second stays
    // queued until takeRise is called again.
    const push = this.takeRise();
    if (push) openView(async () => (await import('./SoulmateIntimacyUpDialog')).SoulmateIntimacyUpDialog, push);
  }

  takeRise() {
    // Removes the oldest rise, so each is handed out once; undefined when none is left, which ends
    // the chain.
    return this.rises.shift();
  }

  private hold(info: net.CmdSoulmateInfo) {
    // Keyed by id, so a second entry for the same soulmate replaces the first as a whole.
    this.infos.set(info.soulmateRefId, info);
    FightUtil.changed();
  }
}
