import { CmdCode } from '@gen/net';

/** Whoever shows what shops earn, or have room for, draws himself again at each of these. */
export const SHOP_CHANGES = [
  CmdCode.PlayerBc,
  CmdCode.IndustryInfoBc,
  CmdCode.IndustryInfoCanUnlockBc,
  CmdCode.UnlockIndustry,
  CmdCode.IndustryRecruitment,
  CmdCode.IndustryTalentOpera,
  CmdCode.BuildingLevelUp,
  CmdCode.ResetIndustry,
  CmdCode.BuildingFurnitureUnlock,
  CmdCode.DecorateOpera,
];
