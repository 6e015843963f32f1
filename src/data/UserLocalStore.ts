import { beginSeen } from '@/qj/engine/ahead';
import { LocalStorage } from '@/qj/engine/LocalStorage';
import { GlobalData } from './GlobalData';

/** Preferences and markers that matter on one device only. What must follow the player is a saved flag. */
export class UserLocalStore {
  static readonly SELF_MONSTER_KEY = 'SelfMonster';
  static readonly MUSIC_KEY = 'MusicKey';
  static readonly SOUND_KEY = 'SoundKey';
  static readonly UPGRADE_CHOICE_KEY = 'UPGRADE_CHOICE_KEY';
  static readonly CHALLENGE_RANK_NEW = 'CHALLENGE_RANK_NEW';
  static readonly Shop_Get_Info_Time = 'Shop_Get_Info_Time';
  static readonly Wish_Ani_Skip = 'Wish_Ani_Skip';
  static readonly Talent_Select_Tag = 'Talent_Select_Tag';
  static readonly Talent_Level_Steps = 'Talent_Level_Steps';
  static readonly Mainline_Skip_Event_Show = 'Mainline_Skip_Event_Show';
  static readonly Login_Server_Id_List = 'Login_Server_Id_List';
  static readonly Check_Easy_Pass_Exchange = 'Check_Easy_Pass_Exchange';
  static readonly Dialog_Option_Record = 'Dialog_Option_Record';
  static readonly Dialog_Auto_Play = 'Dialog_Auto_Play';
  static readonly ZHAO_MU_STATE_TEN = 'ZHAO_MU_STATE_TEN';
  static readonly Fight_Speed = 'Fight_Speed';
  static readonly GUILD_PUBLICITY_ONE_KEY = 'GUILD_PUBLICITY_ONE_KEY';
  static readonly Mainline_Walk_Speed_Index = 'Mainline_Walk_Speed_Index';
  static readonly VEHICLE_SELECT = 'VEHICLE_SELECT';
  static readonly VEHICLE_CHOICE = 'VEHICLE_CHOICE';
  static readonly PET_SELECT = 'PET_SELECT';
  static readonly PET_LOTTERY_SKIP = 'PET_LOTTERY_SKIP';
  static readonly LimitCaravanDailyShow = 'LimitCaravanDailyShow';
  static readonly VehicleFirstGet = 'VehicleFirstGet';
  static readonly AgreeStatementFlag = 'AgreeStatementFlag';
  static readonly AgreeStatementCheckFlag = 'AgreeStatementCheckFlag';
  static readonly YYTD = 'YYTD';
  static readonly LimitLotty_Ani_Skip = 'LimitLotty_Ani_Skip';
  static readonly FirstGoto_Chapter = 'FirstGoto_Chapter';
  static readonly GET_INTO_GUIDE_NUM = 'GetInfoGuideNum';
  static readonly Furniture_Ani_Skip = 'Furniture_Ani_Skip';
  static readonly FurnitureLotteryNew = 'FurnitureLotteryNew';
  static readonly VehicleChoice = 'VehicleChoice';
  static readonly PetChoice = 'PetChoice';
  static readonly Spokesman_Term = 'Spokesman_Term';
  /** The activity of which the player was told as he came, and the day on which he was told of his welfare. */
  static readonly Activity_Told = 'Activity_Told';
  static readonly Welfare_Told_Day = 'Welfare_Told_Day';
  static readonly Welfare_Push_Told = 'Welfare_Push_Told';
  /** The draw whose prizes the player has not seen yet. */
  static readonly Draw_Begun = 'Draw_Begun';
  /** The levels of which the player has not been told yet. */
  static readonly Level_Rise = 'Level_Rise';
  static readonly Bargain_Skip = 'Bargain_Skip';
  static readonly Dressed_For = 'Dressed_For';
  /** Items that the player has been given before. */
  static readonly Seen_Items = 'Seen_Items';

  /** The text under a key, or the empty text. */
  static get(key: string) {
    return LocalStorage.getItem(storageKey(key)) ?? '';
  }

  static set(key: string, value: string | number | boolean) {
    beginSeen(() => LocalStorage.setItem(storageKey(key), String(value)));
  }

  /** A switch; off until it was set. */
  static isOn(key: string) {
    return UserLocalStore.get(key) === 'true';
  }

  /** Whether the pet list shows all pets, or only those that nobody wears. */
  static getPetSelect() {
    return UserLocalStore.isOn(UserLocalStore.PET_SELECT);
  }

  static setPetSelect(all: boolean) {
    UserLocalStore.set(UserLocalStore.PET_SELECT, all);
  }

  /** The pool that the player last looked at in a furniture lottery; 0 for none. */
  static getFurnitureLottery(activityId: string | number) {
    return Number(UserLocalStore.get(`${UserLocalStore.FurnitureLotteryNew}_${activityId}`));
  }

  static setGetFurnitureLottery(activityId: string | number, refId: number) {
    UserLocalStore.set(`${UserLocalStore.FurnitureLotteryNew}_${activityId}`, refId);
  }
}

/** Known before anybody has logged in. */
const OF_DEVICE = new Set<string>([
  UserLocalStore.MUSIC_KEY,
  UserLocalStore.SOUND_KEY,
  UserLocalStore.Login_Server_Id_List,
  UserLocalStore.AgreeStatementFlag,
  UserLocalStore.AgreeStatementCheckFlag,
]);

/** Two players of one device do not share their markers. */
const storageKey = (key: string) => (OF_DEVICE.has(key) ? key : `${key}_${GlobalData.player.playerId}`);
