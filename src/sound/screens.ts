/*
 * Tables that choose a sound by key: MUSIC and ENTRANCES by the name of a screen, DEEDS by a
 * command code. SoundMediator reads the first two when a screen opens and the third when a
 * notification arrives. A screen may stand in both of its tables, and then its music and its
 * entrance both start. A missing key is normal: the music stays as it is, or the plain window
 * sound is used.
 */
import { CmdCode } from '@gen/net';
import { isEvening } from '@/data/isEvening';
import type { EffectName } from './effects';
import type { PieceName } from './music';

/**
 * The hour is asked when the screen opens, not when the module loads; a city that stays open into
 * the evening keeps its piece until it asks again.
 */
const cityMusic = (): PieceName => (isEvening() ? 'cityEvening' : 'cityDay');

/** The music of a place, by its screen's NAME. Screens that are not listed leave on what plays. */
export const MUSIC: Record<string, () => PieceName> = {
  MainCityView: cityMusic,
  IndustryMain: () => 'shop',
  ManorMain: () => 'storyCalm',
  PetDetailView: () => 'homeGarden',
  // If this opens above ManorMain, closing it brings 'storyCalm' back, which goes on from the
  // phrase it had scheduled last.
  ManorGuildFeastView: () => 'feast',
  GuildPublicityMain: () => 'storyMerry',
  BargainBattleView: () => 'shop',
  // Fixed at any hour, unlike the city's own music.
  BuildingNewStarMainView: () => 'cityEvening',
  BuildingNewStarTheatreStageView: () => 'storyCalm',
  SoulmateDialog: () => 'soulmates',
  // Loading and fight name the same piece, and the player ignores a request for what already
  // plays. The music therefore runs through without a break if FightView opens before this screen
  // closes.
  FightLoadingView: () => 'battle',
  FightView: () => 'battle',
  SoulmateHoneyClubDialog: () => 'soulmates',
};

/** Screens that appear with more than the rustle of a window. */
export const ENTRANCES: Record<string, EffectName> = {
  ItemRewardDialog: 'reward',
  OfflineRewardView: 'reward',
  FunctionOpenedView: 'levelUp',
  GuildLevelUpDialog: 'levelUp',
  PetInjectSucView: 'levelUp',
  PetBreakSucView: 'levelUp',
  BuildingExtensionSucDialog: 'levelUp',
  BuildingBuySucDialog: 'shopOpened',
  TalentFurtherSucDialog: 'levelUp',
  TalentGetDialogView: 'rareCard',
  SoulmateUnlockDialog: 'rareCard',
  SoulmateIntimacyUpDialog: 'levelUp',
  IdentityPromoteDialog: 'levelUp',
  IdentityGradingPromoteDialog: 'levelUp',
  ItemFlowerGiveDialog: 'flowers',
  IndustrySettle: 'celebrationEnd',
  FightWinView: 'victory',
  FightLoseView: 'defeat',
  DressClothingSuitDialog: 'reward',
  ArenaSucDialog: 'victory',
  BargainFinishDialog: 'reward',
  BuildingNewStarSucDialog: 'victory',
  BuildingNewStarLoseDialog: 'defeat',
  BuildingStarPlaySuccess: 'victory',
  BuildingStarPlayFail: 'defeat',
  BuildingNewStarPlayEndDialog: 'reward',
  BuildingStarCoffeeTablePromoteDialog: 'levelUp',
  ArenaLoseDialog: 'defeat',
  ArenaWeekDialog: 'reward',
};

/** What a player hears when the server has done what he asked for. */
export const DEEDS: Record<string, EffectName> = {
  [CmdCode.ClickHouse]: 'coin',
  [CmdCode.ShopPurchaseItem]: 'purchase',
  [CmdCode.IndustryRecruitment]: 'hire',
  [CmdCode.IndustryGiveFlower]: 'flowers',
  [CmdCode.SoulmateStageBattle]: 'flowers',
  [CmdCode.SoulmateCardLevelUnlock]: 'purchase',
  [CmdCode.BuildingFurnitureSet]: 'furniture',
  [CmdCode.ManorPlace]: 'furniture',
  [CmdCode.TalentLevelUp]: 'taskDone',
  [CmdCode.SoulmateSendGift]: 'heart',
  [CmdCode.SoulmateDailyTouch]: 'heart',
  [CmdCode.SoulmateSkillLevelUp]: 'taskDone',
  [CmdCode.TalentBookLevelUpAll]: 'taskDone',
  [CmdCode.GuildSkillLevelUp]: 'levelUp',
  [CmdCode.TalentPotentialUp]: 'blowLight',
  [CmdCode.UnlockDecorate]: 'furniture',
  [CmdCode.ClothingSuitLevelUp]: 'furniture',
  [CmdCode.ClothingSuitStageUp]: 'levelUp',
  [CmdCode.FashionCompetitionJoin]: 'levelUp',
  [CmdCode.FashionCompetitionLike]: 'flowers',
  [CmdCode.DesignWorkshopMake]: 'furniture',
  [CmdCode.BargainSelectTrick]: 'coin',
  [CmdCode.GuildFeastDonate]: 'purchase',
  [CmdCode.GuildFeastFireworks]: 'celebrationStart',
  [CmdCode.TaskReward]: 'taskDone',
  [CmdCode.StartActivity]: 'celebrationStart',
  [CmdCode.FashionShowTakeSuit]: 'furniture',
  [CmdCode.FashionShowStart]: 'celebrationStart',
  [CmdCode.FashionShowLike]: 'flowers',
};
