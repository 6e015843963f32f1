/*
 * Fills one card of the opponent list and lets it slide in. The player's own rank decides which of
 * the two buttons is shown, so the arena's data must have arrived before `setData` runs. Filling
 * and entering are separate, so a card can get new data without moving.
 */
import type { net } from '@gen/net';
import { ArenaEnemyItemUI } from '@gen/ui/arena/item/ArenaEnemyItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { Ease, Tween } from '@/qj/engine';
import { ArenaProxy } from '../ArenaProxy';
import { divisionIcon, incomeItemOf } from '../arenaRanks';
import { challenge, sweep } from '../challenge';

const EVERY_MS = 40;
const SLIDE_MS = 500;

/** Somebody to challenge, or to sweep if he stands lower. */
export class ArenaEnemyItem extends ArenaEnemyItemUI {
  setData(one: net.CmdArenaPlayerVO, isRecommended: boolean) {
    const rank = one.currRank!;
    const income = incomeItemOf(rank);
    this.imgCard.skin = isRecommended ? 'card-hot' : 'card';
    this.imgRecommended.visible = isRecommended;
    this.head.setData(one.playerPersonality);
    // Ids of 0 or below have no player details to open, so the head gets no handler.
    this.head.onClick(one.playerId > 0 ? () => FriendUtil.showPlayerDetailView(one.playerId) : null);
    this.imgDivision.skin = divisionIcon(rank);
    this.lbRank.text = `${rank}${Language.p219}`;
    this.lbName.text = one.nickname!;
    this.lbPower.text = Language.y50 + MathUtil.brief(one.power!);
    this.imgIncome.skin = income?.getItemIcon() ?? '';
    this.lbIncome.text = income ? `${income.count}/${Language.p149}` : '';
    // A greater number is a lower place: at rank 120, an opponent at 150 can be swept, while one
    // at 100 must be challenged. An equal rank counts as a challenge too.
    const isLower = ArenaProxy.re.vo!.currRank! < rank;
    this.btnSweep.visible = isLower;
    this.btnChallenge.visible = !isLower;
    this.btnChallenge.skin = isRecommended ? 'btn-yellow' : 'btn-blue';
    this.btnSweep.onClick(event => sweep(one.playerId, event));
    this.btnChallenge.onClick(event => challenge(one.playerId, event));
  }

  /** Slides in as the one of that index; -1 stands where it belongs. */
  enter(index: number) {
    const { box } = this;
    // A slide or delay left from an earlier entrance would go on moving the box, so both are
    // dropped before it is placed.
    Tween.clear(box);
    this.clearTimers();
    box.x = index < 0 ? 0 : -this.width;
    box.alpha = index < 0 ? 1 : 0;
    // Cards follow each other 40 ms apart: index 3 waits 120 ms, unseen and one width to the left,
    // and stands still after 620 ms.
    if (index >= 0) this.timer.once(EVERY_MS * index, () => Tween.to(box, { x: 0, alpha: 1 }, SLIDE_MS, Ease.quadOut));
  }
}
