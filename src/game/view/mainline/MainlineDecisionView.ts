/*
 * Offers the two answers to an event on the road, each with its reward. A tap sends the choice,
 * opens the outcome and closes this dialog. The index 0 or 1 ties answer, reward, option and
 * result text together.
 */
import { CmdCode, net } from '@gen/net';
import { MainlineDecisionViewUI } from '@gen/ui/mainline/MainlineDecisionViewUI';
import { MainlineEventRefMgr } from '@/data/ref/MainlineEventRefMgr';
import { MainlineRewardRefMgr } from '@/data/ref/MainlineRewardRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { showOutcome } from './eventShow';
import { personPicture } from './item/MainlineRoad';
import { MainlineProxy } from './MainlineProxy';
import { strangerOf } from './people';

/** Something on the way that can be handled in two ways. */
export class MainlineDecisionView extends BaseMediator<MainlineDecisionViewUI> {
  static readonly NAME = 'MainlineDecisionView';

  init() {
    this.toDialog();
    this.setViewComponent(new MainlineDecisionViewUI());
  }

  override onInitUI() {
    const { imgPerson, lbInfo, list } = this.ui;
    const { place, eventId } = MainlineProxy.re;
    // Expects the chapter's events to be loaded, which the map does in its `load`.
    const event = MainlineEventRefMgr.it.getEventRefById(eventId)!;
    imgPerson.skin = personPicture(strangerOf(place, eventId));
    lbInfo.text = event.desc;
    // Kept in the order of the answers, so one index fits both. Three pieces of item 7 become [7,
    // 0, 3].
    const rewards = (['answer1', 'answer2'] as const).map(answer =>
      ItemUtils.design2itemList(MainlineRewardRefMgr.it.getReward(answer, place)).map(({ itemRefId, count }) => [
        itemRefId,
        0,
        count,
      ]),
    );
    const answers = [event.answer1, event.answer2];
    list.renderHandler = (cell, index) => cell.setData(index, answers[index]!, rewards[index]);
    list.onSelect = index => this.choose(index);
    list.array = [0, 1];
  }

  private async choose(index: number) {
    const { list } = this.ui;
    const { eventId } = MainlineProxy.re;
    // Looked up before the request, since the proxy may point to another event once the answer is
    // in.
    const event = MainlineEventRefMgr.it.getEventRefById(eventId)!;
    // Taken away before sending, so a second tap cannot send another choice.
    list.onSelect = null;
    BeMgr.it.bindCode(list, CmdCode.MainOptSelect);
    try {
      const items = await MainlineProxy.re.sendOptSelect(index ? net.CmdOptEnum.B : net.CmdOptEnum.A);
      showOutcome({ text: index ? event.result2 : event.result1, items });
    } finally {
      // Closes after a failure as well, so the removed handler never has to be put back.
      this.onBtnClose();
    }
  }
}
