/*
 * Changes a player's figure and, unless he wears an earned head, his avatar with it.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { firstHead } from '@/data/firstHead';
import { type Door, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';

const { FEMALE, MALE } = net.CmdGenderEnum;

const door: Door = { fnId: eOpenRefId.change, looks: [] };

export const change = feature(door, {
  /** A head that was earned stays on; the first one follows the figure. */
  ChangeFigure(player, { gender }) {
    if (gender !== FEMALE && gender !== MALE) refuse(ResultCode.badRequest);
    const type = net.CmdPlayerPersonalityType.avatar;
    const worn = player.playerPersonality.find(one => one.type === type);
    // Earned means that it is neither figure's first head; with nothing worn this is undefined,
    // and the first head is given.
    const isEarned = worn && ![FEMALE, MALE].some(figure => firstHead(figure) === worn.refId);
    const avatar = isEarned ? worn : { type, refId: firstHead(gender) };
    player.gender = gender;
    // Swaps the avatar entry alone; entries of other types stay as they were.
    player.playerPersonality = [...player.playerPersonality.filter(one => one !== worn), avatar];
    return { gender, avatar };
  },
});
