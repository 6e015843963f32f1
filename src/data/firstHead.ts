import { net } from '@gen/net';

/** The head that a new player bears: that of the figure he has chosen. */
export const firstHead = (gender: net.CmdGenderEnum) => (gender === net.CmdGenderEnum.MALE ? 2 : 1);
