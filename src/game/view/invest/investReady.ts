import type { net } from '@gen/net';
import { Language } from '@/data/Language';
import { dutyOf } from '../talent/talentDuty';
import { InvestProxy } from './InvestProxy';
import { TEAM_SIZE } from './investRules';

export const isShort = ({ talents }: net.ICmdInvestTeam) => (talents?.length ?? 0) < TEAM_SIZE;

/** Why a team can't leave the pier; nothing for who can. */
export function obstacleOf(team: net.ICmdInvestTeam) {
  if (InvestProxy.re.getPointInfoVOById(team.id!)) return Language.m191;
  if (isShort(team)) return '还缺人';
  return team.talents!.map(({ talentId }) => dutyOf(talentId!)).find(Boolean) ?? '';
}

export const isReady = (team: net.ICmdInvestTeam) => !obstacleOf(team);

/** A place at which somebody could still join; nothing where all teams are complete. */
export const openSlot = () => InvestProxy.re.teamSlots.find(isShort);
