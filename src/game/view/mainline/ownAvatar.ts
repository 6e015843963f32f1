import { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';

const FIRST = 1;

/** The head that the player has chosen; his figure has the same number. */
export function ownAvatar() {
  const { avatar } = net.CmdPlayerPersonalityType;
  return GlobalData.player.playerPersonality.find(({ type }) => type === avatar)?.refId || FIRST;
}
