import { net } from '@gen/net';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { feature } from '../feature';
import { ResultCode, refuse } from '../refuse';

const state = {
  designations: [] as net.IDesignationInfo[],
  /** Obtained and not looked at yet. */
  newPersonality: [] as { type: net.CmdPlayerPersonalityType; newPersonality: number[] }[],
};

export const profile = feature(state, {
  DesignationList: player => ({ info: player.designations }),
  NewPlayerPersonality: player => ({ newPersonality: player.newPersonality }),

  /** Row 0 takes off what is worn. */
  ChangePlayerPersonality(player, { playerPersonality }) {
    const { type, refId } = playerPersonality;
    const held =
      type === net.CmdPlayerPersonalityType.designation
        ? player.designations.some(info => info.refId === refId && info.active)
        : player.count(refId) > 0;
    if (refId && !held) refuse(ResultCode.itemShort);
    const others = player.playerPersonality.filter(worn => worn.type !== type);
    player.playerPersonality = refId ? [...others, { type, refId }] : others;
    return { playerPersonality: { type, refId } };
  },

  ActiveDesignation(player, { refId }) {
    const info = player.designations.find(held => held.refId === refId);
    if (!info) refuse(ResultCode.itemShort);
    if (!info.active && info.days) info.overTime = player.now + info.days * TimerUtils.oneDayMilliseconds;
    info.active = true;
    return { info };
  },

  ClickNewPlayerPersonality(player, { personality }) {
    const seen = new Set(personality.flatMap(({ type, newPersonality }) => newPersonality.map(id => `${type}_${id}`)));
    player.newPersonality = player.newPersonality.map(({ type, newPersonality }) => ({
      type,
      newPersonality: newPersonality.filter(id => !seen.has(`${type}_${id}`)),
    }));
    return { newPersonality: player.newPersonality };
  },
});
