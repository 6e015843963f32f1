import { net } from '@gen/net';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildFeastProxy } from './GuildFeastProxy';

const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task, Guild_Feast_End } = net.CmdGuildFeastStatus;
const PHASES: Partial<Record<net.CmdGuildFeastStatus, string>> = {
  [Guild_Feast_Apply]: '报名',
  [Guild_Feast_Vote]: '投票',
  [Guild_Feast_Task]: '筹备',
  [Guild_Feast_End]: '散席',
};

/** How far the feast is, in a word: on its evening the hour at which it begins. */
export function feastFact() {
  const feast = GuildFeastProxy.re.getGuildFeastVO();
  if (!feast) return '';
  if (GuildFeastProxy.re.isFeasting) return '开席';
  return PHASES[feast.status] ?? TimerUtils.timeFormat(feast.info.startTime, 'hh:mm');
}
