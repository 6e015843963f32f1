/*
 * Sends the festival's four changes to the server, one command each, and returns the promise of
 * the reply. Nothing is stored here; callers use the reply.
 */
import { CmdCode } from '@gen/net';
import { NetClient } from '@/qj/net/NetClient';

// The festival's state comes with that of all activities; these ask for changes.

export const takeCharge = (activityId: string, refId: number) =>
  NetClient.it.askOnce(CmdCode.SevenHappyTakeChargeReward, { activityId, refId: `${refId}` });

/**
 * This message calls its id taskRefId and sends it as a number, while takeCharge sends refId as a
 * string.
 */
export const takeTask = (activityId: string, taskRefId: number) =>
  NetClient.it.askOnce(CmdCode.SevenHappyTakeTaskReward, { activityId, taskRefId });

export const buyGift = (activityId: string, refId: number, count: number) =>
  NetClient.it.askOnce(CmdCode.SevenHappyBuyShopItem, { activityId, refId, count });

export const exchange = (activityId: string, refId: number, count: number) =>
  NetClient.it.askOnce(CmdCode.SevenHappyExchange, { activityId, refId, count });
