/*
 * Runs the searches for a missing ingredient and draws their page. Choosing a place sends a
 * request through FeastProxy, plays its outcome in a dialog, hands over the reward and redraws.
 * The day's search count is read anew from FeastProxy for each drawing and each search, while the
 * page itself keeps just the text of the last outcome.
 */
import { CmdCode } from '@gen/net';
import type { FeastPlaceRef } from '@gen/refs';
import { SubSearchUI } from '@gen/ui/feast/SubSearchUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { showReward } from '@/game/view/item/showReward';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { visit } from '@/qj/util/visit';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FeastAniDialog } from '../FeastAniDialog';
import { FeastProxy } from '../FeastProxy';
import { CREW, placesOf, SEARCHES } from '../feastRules';
import type { FeastGarden } from '../item/FeastGarden';
import { PlunderDialog } from '../PlunderDialog';

const tired = () =>
  DynamicActivityProxy.re.goesOnTomorrow(FeastProxy.re.info!.activityId)
    ? '今天找累了，明天再去'
    : '找累了，坐下吧。花瓣今天还能换东西';

/** The page of what the soup lacks: all over the town something may lie about. */
export class SubSearch extends SubSearchUI {
  garden!: FeastGarden;
  private ending = '';

  constructor() {
    super();
    // Reads met at the moment of the click, so the dialog gets whoever is current then.
    UIHelper.bindClick(this.btnMet, () => ViewMgr.it.push(PlunderDialog, FeastProxy.re.met!));
    this.list.renderHandler = (cell, _, row: FeastPlaceRef) => cell.show(row);
    this.list.onSelect = (_, row) => this.search(row);
  }

  show() {
    const { info } = FeastProxy.re;
    const { searches } = FeastProxy.re.getState().day;
    const left = SEARCHES - searches;
    const guests = TalentProxy.re.talentInfoVOs.map(({ talentRefId }) => talentRefId);
    // Takes the last CREW talents, or all of them when there are fewer.
    this.garden.show(guests.slice(-CREW));
    this.lbText.text = this.ending || '少一味料。全城找找，顺便认认路。';
    this.lbCount.text = left ? `今天还能找${left}回` : tired();
    const { met } = FeastProxy.re;
    this.btnMet.visible = !!met;
    this.btnMet.label = met ? `${met.name}那桌还香着` : '';
    // The count and the button exclude each other: one shows while somebody is met, the other
    // while nobody is.
    this.lbCount.visible = !met;
    this.list.array = placesOf(info!, TimerUtils.serverTime, searches);
  }

  private get isSeen() {
    return this.visible && !this.destroyed;
  }

  private async search(place: FeastPlaceRef) {
    const { refId, name, found, nothing } = place;
    // Rows can still be chosen when the day's searches are used up, so the limit is checked again
    // before anything is sent.
    if (FeastProxy.re.getState().day.searches >= SEARCHES) return UIHelper.showTips(tired());
    BeMgr.it.bindCode(this.list, CmdCode.FeastSearch);
    const { isFound, reward, met } = await FeastProxy.re.sendFeastSearch(refId);
    const look = (done: () => void) => ViewMgr.it.push(FeastAniDialog, { place, isFound, done });
    // The promise resolves when the dialog calls done, so result and reward wait for the
    // animation. It is skipped if the page was hidden or destroyed before the reply came.
    if (this.isSeen) await visit().during(new Promise<void>(look));
    // Kept in a field even if the page is hidden by now, so that the next show() can tell it.
    this.ending = isFound ? `${name}：找着了${found}！` : `${name}：${nothing}`;
    showReward(reward);
    if (met) ViewMgr.it.push(PlunderDialog, met);
    if (this.isSeen) this.show();
  }
}
