import { CmdCode, net } from '@gen/net';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Button, ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestProxy } from './InvestProxy';
import { InvestSelectTalent } from './InvestSelectTalent';
import { isReady, openSlot } from './investReady';

export async function collect({ target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.InvestCollect);
  const { reward } = await InvestProxy.re.sendInvestCollect();
  showReward(reward);
}

/** Writes on the button what its tap does next. It is grey while everybody is out. */
export function drawNextStep(button: Button, skin: string) {
  const { hasHarvest, teamSlots } = InvestProxy.re;
  const canSail = teamSlots.some(isReady);
  const canForm = !canSail && !!openSlot();
  button.label = hasHarvest ? '收取收益' : canForm ? '组建队伍' : '派驻队伍';
  button.skin = hasHarvest || canSail || canForm ? skin : 'btn-grey';
}

/** One tap for all teams: unloads what has come back, or sends who is at home to the best points that are free. */
export async function stationTeams(event: ClickEvent) {
  const { re } = InvestProxy;
  if (re.hasHarvest) return collect(event);
  if (re.getInvestInfoVO().state === net.InvestState.show) return UIHelper.showTips(Language.m195);
  if (!re.teamSlots.some(isReady)) {
    const slot = openSlot();
    return slot ? ViewMgr.it.push(InvestSelectTalent, slot) : UIHelper.showTips('四支队伍都有人在外忙着');
  }
  if (!re.freePoints.length) return UIHelper.showTips('没有空着的资源点，点地图上的人去清退');
  BeMgr.it.bindCode(event.target, CmdCode.InvestStationAll);
  const { stays } = await re.sendInvestStationAll();
  UIHelper.showTips(stays.length ? Language.m152 : '空着的资源点刚被占完');
}
