/*
 * Turns ids and players from the investment game into names, image paths and pin colours. The
 * methods keep no state; they read the reference tables and, to tell friend from stranger,
 * `GlobalData.player`.
 */
import { net } from '@gen/net';
import { PLAIN_FRAME } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { InvestCityRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { StringUtil } from '@/qj/util/StringUtil';

/**
 * Grades count from 1; the empty entry fills index 0.
 */
const GRADES = ['', Language.m140, Language.m141, Language.m142];
const OTHERS = ['blue', 'violet'];
const FIRST_HEAD = 1;

type Worn = Pick<net.ICmdInvestPlayer, 'playerPersonality'>;

/**
 * Gives 0 when the player wears nothing of this type, which `headSkin` replaces by the first head.
 */
const worn = (player: Worn, type: net.CmdPlayerPersonalityType) =>
  player.playerPersonality?.find(one => one.type === type)?.refId ?? 0;

/** How teams, points and their holders are shown. */
export class InvestUtils {
  /** Teams are known by the numbers of their places. */
  static getTeamIndex(id: number) {
    return id;
  }

  static teamName(id: number) {
    return StringUtil.format(Language.m132, InvestUtils.getTeamIndex(id));
  }

  static gradeName(pointId: number) {
    return GRADES[InvestPointRefMgr.it.getRef(pointId)!.grade]!;
  }

  /** The town's name and the point's. */
  static pointName(pointId: number) {
    const { cityId, name } = InvestPointRefMgr.it.getRef(pointId)!;
    return `${InvestCityRefMgr.it.getRef(cityId)!.name}·${name}`;
  }

  static headSkin(player: Worn) {
    return PathUtil.getHeadImgUrl(worn(player, net.CmdPlayerPersonalityType.avatar) || FIRST_HEAD);
  }

  static frameSkin(player: Worn) {
    const frame = worn(player, net.CmdPlayerPersonalityType.avatarFrame);
    // An id up to and including `PLAIN_FRAME` gives an empty path instead of a frame.
    return frame > PLAIN_FRAME ? PathUtil.getHeadFrameUrl(frame) : '';
  }

  static isMine = (player?: net.ICmdInvestPlayer | null) => player?.playerId === GlobalData.player.playerId;
  static isFriend = (player?: net.ICmdInvestPlayer | null) => !!player && player.guildId === GlobalData.player.guildId;

  /** The player's own points are coral, his guild's green; other guilds keep a colour each. */
  static pinSkin(holder?: net.ICmdInvestPlayer | null) {
    if (!holder) return 'invest/pin-free';
    // Asked before `isFriend`, which is also true of the player himself when he holds a point for
    // his guild.
    if (InvestUtils.isMine(holder)) return 'invest/pin-own';
    // Guild 7 gives 7 % 2 = 1, violet; guild 8 gives 0, blue. A guild keeps its colour, but two
    // guilds can share one.
    return `invest/pin-${InvestUtils.isFriend(holder) ? 'guild' : OTHERS[holder.guildId! % OTHERS.length]}`;
  }
}
