/*
 * Draws one entry of the list and sends the like for it. setData shows either the like button or,
 * for an entry liked today, a label that counts to the next day; like() sends the request and,
 * when it succeeds, lets a heart rise over the outfit.
 */
import type { net } from '@gen/net';
import { FashionEntryItemUI } from '@gen/ui/fashionCompetition/item/FashionEntryItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Ease, Image, Tween } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FashionCompetitionProxy } from '../FashionCompetitionProxy';

const RISE = 120;
const RISE_MS = 900;

/** An outfit that can be liked, once a day. */
export class FashionEntryItem extends FashionEntryItemUI {
  setData(entry: net.CmdFashionEntry) {
    const { re } = FashionCompetitionProxy;
    const isLiked = re.isLiked(entry.playerId);
    this.outfit.setData(entry);
    this.btnLike.visible = !isLiked;
    this.btnLike.label = Language.fc08;
    // A grey button still takes clicks; like() then explains with a tip.
    this.btnLike.skin = re.canLike ? 'btn-green' : 'btn-grey';
    this.btnLike.onClick(() => this.like(entry.playerId));
    this.lbAgain.visible = isLiked;
    this.lbAgain.onClick(() => UIHelper.showTips(Language.fc12));
    if (isLiked) this.lbAgain.setData(TimerUtils.getNowZeroPoint() + TimerUtils.oneDayMilliseconds, Language.fc20);
  }

  private async like(playerId: number) {
    if (!FashionCompetitionProxy.re.canLike) return UIHelper.showTips(Language.fc16);
    await FashionCompetitionProxy.re.sendLike(playerId);
    // The cell may be gone by the time the reply comes, and then no heart must be added to it.
    if (this.destroyed) return;
    const heart = this.addChild(new Image());
    heart.skin = 'icon/red-heart';
    Object.assign(heart, { x: 87, y: 320, width: 56, height: 56 });
    // The heart fades while it rises from y 320 to 200, and destroys itself at the end so that
    // none are left in the cell.
    Tween.to(heart, { y: heart.y - RISE, alpha: 0 }, RISE_MS, Ease.quadOut, () => heart.destroy());
  }
}
