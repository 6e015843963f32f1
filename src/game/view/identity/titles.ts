/*
 * Derives a designation's state from the player's data: no info means missing, info without
 * activation held, and an activated one is worn or active by what the player wears.
 */
import { net } from '@gen/net';
import { PlayerProxy } from '@/data/PlayerProxy';

/** How far the player is with a designation. */
export enum TitleState {
  missing,
  held,
  worn,
  active,
}

export function stateOf(designationId: number) {
  const info = PlayerProxy.re.getDesignationInfo(designationId);
  if (!info) return TitleState.missing;
  if (!info.active) return TitleState.held;
  const isWorn = PlayerProxy.re.isWearPersonality(net.CmdPlayerPersonalityType.designation, designationId);
  return isWorn ? TitleState.worn : TitleState.active;
}
