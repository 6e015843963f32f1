/*
 * Turns the item that a draw yields into a talent with a count of fragments.
 */
import type { net } from '@gen/net';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { talentOf } from '@/game/view/talent/talentGrowth';

/** What one draw has brought. */
export interface Drawn {
  talentRefId: number;
  /** 0 for somebody new. */
  fragments: number;
}

/**
 * The id decides: one that names a talent is somebody new, any other is taken as his fragments.
 * Where 1012 names no talent, 8 of it become talent 12 with 8 fragments.
 */
export const readDrawn = ({ itemRefId, count }: Pick<net.CmdItemVO, 'itemRefId' | 'count'>): Drawn =>
  TalentRefMgr.it.getTalentRefById(itemRefId)
    ? { talentRefId: itemRefId, fragments: 0 }
    : { talentRefId: talentOf(itemRefId), fragments: count };

export const orderOf = ({ talentRefId }: Drawn) => TalentRefMgr.it.getTalentRefById(talentRefId)!.order;
