/*
 * Decides what a scene of a card allows and carries it out. Two counters on the card drive it:
 * `unlockedLevel` says how far scenes are paid for, `level` how far they are read. A tap leads
 * either to the confirm dialog and an unlock request, or to the dialogue, whose end raises the
 * level and fetches the reward.
 */
import { CmdCode } from '@gen/net';
import type { SoulmateCardLevelRef } from '@gen/refs';
import { eBackgroundMusic, eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { DialogueRefMgr } from '@/data/ref/DialogueRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent, UIComponent } from '@/qj/engine';
import type { SoulmateCardVO } from './SoulmateCards';

/**
 * With `unlockedLevel` 2 and `level` 1, scene 1 is read, scene 2 is open but unread, and scene 3
 * is locked.
 */
export const isLocked = ({ data }: SoulmateCardVO, { level }: SoulmateCardLevelRef) => data.unlockedLevel < level;
export const isRead = ({ data }: SoulmateCardVO, { level }: SoulmateCardLevelRef) => data.level >= level;

/** What a tap on a scene does: the next one is paid for, what is unlocked is read. */
export function openScene(card: SoulmateCardVO, scene: SoulmateCardLevelRef, { target }: ClickEvent) {
  return isLocked(card, scene) ? unlock(card, scene, target) : read(card, scene, target);
}

function unlock({ data }: SoulmateCardVO, { level, cost }: SoulmateCardLevelRef, target: UIComponent) {
  const [price] = ItemUtils.design2itemList(cost);
  // A tap does nothing for a scene without a price or more than one ahead: at level 1, scene 2
  // goes on and scene 3 stops here.
  if (!price || level > data.level + 1) return;
  BeMgr.it.bindView('SoulmateMeetConfirmDialog', BeTransVO.create(target));
  UIHelper.showSoulmateMeetConfirmDialog(price, () => {
    // Counted when the player confirms, because the dialog can be confirmed with too little; then
    // a tip appears and no request is sent.
    if (ItemUtils.getResItemNum(price.itemRefId) < price.count) {
      return UIHelper.showTips(price.itemName + Language.p169);
    }
    BeMgr.it.bindCode(target, CmdCode.SoulmateCardLevelUnlock);
    SoulmateProxy.re.cards.sendSoulmateCardLevelUnlock(data.cardRefId);
  });
}

/** Whoever has come to the end for the first time has grown closer, and gets what it brings. */
async function read(card: SoulmateCardVO, scene: SoulmateCardLevelRef, target: UIComponent) {
  BeMgr.it.bindView('NewPlotDialog', BeTransVO.create(target));
  await DialogueRefMgr.it.loadDialogueCardRef();
  const finish = async () => {
    // Asked again at the end of the dialogue, so that reading a known scene once more raises no
    // level and fetches no reward.
    if (isRead(card, scene)) return;
    const { cardRefId } = card.data;
    BeMgr.it.bindCode(target, CmdCode.SoulmateCardLevelUp);
    const { level } = await SoulmateProxy.re.cards.sendSoulmateCardLevelUp(cardRefId);
    // The reward is asked for the level the answer reports, and only after the level has gone up,
    // since an unread scene has none to give.
    takeSceneReward(cardRefId, level);
  };
  PlotUtil.openPlotDialogView1(scene.dialogGroupRefId, eBackgroundMusic.Soulmate, isRead(card, scene), finish);
}

export async function takeSceneReward(cardRefId: number, level: number) {
  showReward((await SoulmateProxy.re.cards.sendSoulmateCardLevelReward(cardRefId, level)).reward);
}

export const FILM = eCURRENCY_INITIAL_TYPE.MEET_FILM;
