import { net } from '@gen/net';

const FIRST_AVATAR = 1;

/** The head that somebody shows, by what he wears. */
export const headOf = (worn: readonly net.ICmdPlayerPersonality[]) =>
  worn.find(({ type }) => type === net.CmdPlayerPersonalityType.avatar)?.refId || FIRST_AVATAR;
