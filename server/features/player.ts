/*
 * Holds what a player keeps about himself: his name, his count of renames, and two records of
 * texts that the client saves and reads back. A new name passes the word checks and the test for a
 * taken name before it is paid for, counted and handed to the guilds. Both records go through one
 * save function, which limits their size.
 */
import { toAttr } from '@/data/attrs';
import { PlayerAttrType } from '@/data/constants';
import { PlayerProxy } from '@/data/PlayerProxy';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { checkText } from '../checkText';
import { FOR_ALL, feature } from '../feature';
import { isNameTaken } from '../guildName/names';
import { rename } from '../guilds';
import type { Player } from '../Player';
import { attrsOf } from '../player/announce';
import { ResultCode, refuse } from '../refuse';
import { writeEmail } from './email';

const SAVED_AT_MOST = 100_000;

const state = {
  renames: 0,
  /** Values that the client keeps here, as texts by name. */
  tempData: {} as Record<string, string>,
  savedFlags: {} as Record<string, string>,
};

/**
 * Merged into Player below, so a field added to state is known on the player without a second
 * declaration.
 */
type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const constant = (id: string) => ConstantRefMgr.it.getConstantRefById(id)!.value;

/** For all texts by which players name something. */
export function checkWords(text: string) {
  // Measured by getUtf8len rather than by text.length, and both limits are inclusive.
  const length = StringUtil.getUtf8len(text);
  const fits =
    length >= Number(constant('PLAYER_NICKNAME_MIN_LEN')) && length <= Number(constant('PLAYER_NICKNAME_MAX_LEN'));
  if (!fits) refuse(ResultCode.nameLength);
  if (StringUtil.isSpecialChar(text)) refuse(ResultCode.nameLetters);
  checkText(text, ResultCode.nameForbidden);
}

function checkName(player: Player, name: string) {
  checkWords(name);
  if (isNameTaken(player, name)) refuse(ResultCode.nameTaken);
}

function save(values: Record<string, string>, name: string, value: string) {
  values[name] = value;
  // The limit is on the whole record as JSON, names and quotes included, not on the single value.
  if (JSON.stringify(values).length > SAVED_AT_MOST) refuse(ResultCode.tooMuchSaved);
}

export const player = feature(FOR_ALL, state, {
  PlayerGetAttrs: player => ({
    attr: [...attrsOf(player), toAttr(PlayerAttrType.CHANGE_NAME_COUNT, player.renames)],
    playerPersonality: player.playerPersonality,
  }),

  PlayerRename(player, { newNickname }) {
    checkName(player, newNickname);
    // The count is compared before it rises: with 1 free rename, the first finds 0 and costs
    // nothing, the second finds 1 and is paid.
    if (player.renames >= PlayerProxy.FREE_RENAME_COUNT) player.pay(constant('PLAYER_RENAME_COST'));
    player.renames++;
    rename(player, newNickname);
    writeEmail(player, '改名之后', { name: newNickname });
    return { newNickname };
  },

  PlayerAppendInfoList: player => ({
    info: Object.entries(player.savedFlags).map(([key, value]) => ({ key, value })),
  }),

  PlayerAppendInfoSave(player, { info }) {
    save(player.savedFlags, info.key, info.value);
  },

  PlayerSaveTempData(player, { data }) {
    save(player.tempData, data.dataName, data.data);
  },

  PlayerGetTempData(player, { dataName }) {
    // A plain object inherits names such as "constructor"; hasOwn keeps those from being read as
    // saved data. An unknown name gives an empty text.
    const data = Object.hasOwn(player.tempData, dataName) ? player.tempData[dataName]! : '';
    return { data: { playerId: player.playerId, dataName, data } };
  },
});
