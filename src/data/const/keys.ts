import { ownNames } from './ownNames';

/** Conditions of task rows. */
export const TASK_TYPE = ownNames(
  'listingInvestment',
  'listingTargetInvestment',
  'identityLevel',
  'unlockBuilding',
  'finishMainTask',
  'guildTargetLevel',
);

/** Names under which the server keeps a player's temp data. */
export const TEMP_DATA_KEY = ownNames(
  'ONE_BUY',
  'COLOURED_GLAZE_NEW',
  'WELFARE_RECHARGE_EGG_LOGIN',
  'ACTIVITY_PUMP_SELECT',
  'GLAZED_PAGODA_AUTO',
  'LIMIT_CONSUME_RANK_TEN',
  'KF_LIMIT_CONSUME_RANK_TEN',
  'VIP_CUSTOMER_SHOW',
  'INVEST_GIFT',
);

/** Saved flags that several modules read. A key with a suffix is written `name#suffix`. */
export const CommonName = ownNames(
  'PetLottery',
  'GuildFeastApply',
  'GuildFeastVote',
  'CollectWord',
  'TalentRecruit1',
  'TalentRecruit2',
  'WishTree1',
  'WishTree2',
  'WishTree3',
  'WishCardShop',
  'ArenaReport',
  'BargainOneKey',
  'SoulmateMH',
  'SoulmateClothes',
  'SoulmateNews',
  'SoulmateGift',
  'SoulmateEpilogue',
  'VipCustomerShow',
  'KFStallWeek',
);

/** Keys of player attributes. */
export const PlayerAttrType = {
  /** Renames made so far. */
  CHANGE_NAME_COUNT: '10000000',
} as const;

/** What the behaviour log writes before the id of a clicked thing. */
export const BeVoF4Type = {
  ITEM: '道具ID:',
  TASK: '任务ID:',
  TALENT: '伙伴ID:',
  VEHICLE: '座驾ID:',
  AVATAR: '头像ID:',
  AVATAR_FRAME: '头像框ID:',
  BUBBLE: '聊天气泡ID:',
} as const;
