/*
 * Shows one card enlarged, whether the player owns it or not, with a button that leads on from it.
 * The card's id comes from the arguments, but level and picture variant come from SoulmateProxy,
 * so both kinds of argument end up drawn the same way. onInitUI does all the drawing once, and for
 * a card marked as new it ends with turnOver, which plays the sound and the turning. The button
 * changes its meaning with the case: put the card away, read its story, or go and get it.
 */
import { SoulmateCardPreViewDialogUI } from '@gen/ui/soulmateMeet/SoulmateCardPreViewDialogUI';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { SoulmateCardLevelRefMgr } from '@/data/ref/SoulmateCardLevelRefMgr';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { Sound } from '@/sound/Sound';
import { SoulmateMeetCardBaseItem } from './item/SoulmateMeetCardBaseItem';
import type { SoulmateCardVO } from './SoulmateCards';
import type { SoulPreViewVO } from './SoulPreViewVO';

const SCALE = 1.1;
const TURN_MS = 320;
const RAYS_MS = 40_000;

/** A card alone, large enough to get lost in. One that has just come turns over. */
export class SoulmateCardPreViewDialog extends BaseMediator<
  SoulmateCardPreViewDialogUI,
  SoulmateCardVO | Pick<SoulPreViewVO, 'itemRefId'>
> {
  static readonly NAME = 'SoulmateCardPreViewDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new SoulmateCardPreViewDialogUI());
  }

  /**
   * Two shapes of argument arrive here: that of an owned card holds a cardRef, the other a bare
   * itemRefId. The test for the key tells them apart.
   */
  private get cardRefId() {
    const args = this.getArgs();
    return 'cardRef' in args ? args.cardRef.refId : args.itemRefId;
  }

  /**
   * Most arguments carry no such flag, and a missing one counts as false.
   */
  private get isNew() {
    return !!(this.getArgs() as Partial<SoulPreViewVO>).isNew;
  }

  override onInitUI() {
    const { ui, cardRefId } = this;
    const owned = SoulmateProxy.re.cards.get(cardRefId);
    const { soulmateRefId } = SoulmateCardRefMgr.it.getCardRefById(cardRefId)!;
    // A card that isn't owned is drawn as level 0 without the colour egg, and its gains below are
    // those of level 0.
    const { level = 0, colorEggFlag = false } = owned?.data ?? {};
    const card = ui.boxCard.addChild(new SoulmateMeetCardBaseItem());
    card.setData(cardRefId, colorEggFlag, level);
    card.scale.set(SCALE);
    card.live();

    ui.lbWho.text = `和${SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!.name}的一天`;
    const { minAtk, maxAtk, minHp, maxHp } = SoulmateCardLevelRefMgr.it.getSoulmateCardLevelRefById(cardRefId, level)!;
    ui.lbGain.text = `全体伙伴  攻击+${minAtk}~${maxAtk}  生命+${minHp}~${maxHp}`;
    // Whoever looks at it where the button would lead is there already.
    const next = owned ? ['SoulmateMeetCardDialog', 'SoulmateMeetCardInfoDialog'] : ['SoulmateMeetCardShopDialog'];
    // The last view in the list other than this one counts as the place the player came from. If
    // he taps an owned card in SoulmateMeetCardDialog, the button would lead nowhere new, so it
    // hides unless the card is new.
    const isThere = next.includes(ViewMgr.it.views.findLast(view => view !== this)?.getMediatorName() ?? '');
    const leadsOn = !isThere && OpenMgr.it.checkOpenId(eOpenRefId.soulmateCard);
    ui.btnGet.visible = leadsOn || this.isNew;
    ui.btnGet.label = this.isNew ? '收进相册' : owned ? '看剧情' : '去哪儿拿';
    ui.btnGet.onClick(event => {
      // Closing comes first in all three cases; for a new card it is all that the button does.
      this.onBtnClose(event);
      if (this.isNew) return;
      if (owned)
        openView(async () => (await import('./SoulmateMeetCardInfoDialog')).SoulmateMeetCardInfoDialog, cardRefId);
      else GetWayMgr.it.pushMediatorOfId(eGetWayType.SoulmateMeetCard, { cardRefId }, event);
    });
    if (this.isNew) this.turnOver(card);
  }

  private turnOver(card: SoulmateMeetCardBaseItem) {
    const { boxCard, imgRays } = this.ui;
    imgRays.visible = true;
    Sound.play('rareCard');
    // Those who want stillness still get the rays and the sound, but nothing below this line
    // moves.
    if (wantsStillness()) return;
    // The rays have to spin about their middle. Moving the pivot alone would shift the picture, so
    // x and y make up for it: at a width of 200 the pivot goes to 100 and x grows by 100.
    imgRays.pivot.set(imgRays.width / 2, imgRays.height / 2);
    imgRays.x += imgRays.width / 2;
    imgRays.y += imgRays.height / 2;
    imgRays.timer.frameLoop(elapsed => {
      // The angle follows the time passed, not the number of frames: 10,000 ms of the 40,000 make
      // a quarter turn.
      imgRays.rotation += (elapsed / RAYS_MS) * 2 * Math.PI;
    });
    const { width } = boxCard;
    // The card starts edge-on in the middle of the box. While it widens, x runs back to 0, so it
    // seems to open from its centre; for that both tweens need the same time and the same easing.
    card.scale.x = 0;
    card.x = width / 2;
    Tween.to(card, { x: 0 }, TURN_MS, Ease.quadOut);
    Tween.to(card.scale, { x: SCALE }, TURN_MS, Ease.quadOut, () => card.gleam());
  }
}
