/*
 * Describes to the common drawing code how a draw from one furniture room goes: which pool, how to
 * send it, what to play and where to lead a player who is short of tickets. The pool is read when
 * the stage is made, so the activity must be known by then.
 */
import { CmdCode, net } from '@gen/net';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { openView } from '@/game/view/common/openView';
import type { Stage } from '@/game/view/draw/drawOn';
import { StringUtil } from '@/qj/util/StringUtil';
import { FurnitureLotteryProxy } from './FurnitureLotteryProxy';
import type { FurnitureTimeRef } from './FurnitureLotteryVO';
import type { FurnitureRoom } from './item/FurnitureRoom';

/**
 * The dialog is loaded when it is first opened.
 */
const openGifts = (activityId: string, refId: number) =>
  openView(async () => (await import('./FurnitureLotteryGiftDialog')).FurnitureLotteryGiftDialog, [activityId, refId]);

/** A room from which one draws; who is short of tickets is led to the gift shop. */
export const furnitureStage = (
  { ActivityId, refId }: Pick<FurnitureTimeRef, 'ActivityId' | 'refId'>,
  room: () => FurnitureRoom | undefined,
): Stage => ({
  pool: FurnitureLotteryProxy.re.getFurnitureLotteryVO().getPool(ActivityId, refId),
  refId,
  activityId: ActivityId,
  code: CmdCode.FurnitureLottery,
  // Any cost type other than OnceSummon is sent as ten draws.
  send: costType =>
    FurnitureLotteryProxy.re.sendFurnitureLottery(ActivityId, refId, costType === net.WishTreeCostType.OnceSummon),
  // The room is asked for when the draw plays, not when the stage is made; without one, this ends
  // at once.
  play: async drawn => room()?.play(drawn),
  skipKey: UserLocalStore.Furniture_Ani_Skip,
  // The alert names the missing item and gets the way to the gift shop as a callback, so the shop
  // stays closed until that is called.
  onShort: ({ itemName }) =>
    openView(
      async () => (await import('./FurnitureCommonAlertDialog')).FurnitureCommonAlertDialog,
      [StringUtil.format(Language.x190, itemName), () => openGifts(ActivityId, refId)],
    ),
  dialog: async () => (await import('./FurnitureLotteryDressDetailDialog')).FurnitureLotteryDressDetailDialog,
});
