/*
 * Draws the page of one feast, whose id comes with the page's arguments. The feast, its texts and
 * its tables are looked up through ObservatoryProxy on each use instead of being kept here.
 * onInitUI sets what holds for the whole visit, draw refills what guests and time change, and take
 * sends the join and shows the reward from its reply.
 */
import { CmdCode } from '@gen/net';
import { ObservatoryFeastUI } from '@gen/ui/observatory/ObservatoryFeastUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { showReward } from '@/game/view/item/showReward';
import { speak } from '@/game/view/talent/liveliness';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ObservatoryFeastPage } from './ObservatoryFeastPage';
import { ObservatoryProxy } from './ObservatoryProxy';
import { ObservatoryUtils } from './ObservatoryUtils';

/** At the table of one feast: the host in his new suit, who has come, and a present for each guest. */
export class ObservatoryFeast extends ObservatoryFeastPage<
  ObservatoryFeastUI,
  { activityId: string; feastId: number }
> {
  static readonly NAME = 'ObservatoryFeast';

  init() {
    this.setViewComponent(new ObservatoryFeastUI());
  }

  /**
   * Replies put new objects into the proxy's list, so a reference kept in a field would go on
   * showing old guests. Undefined once the list lacks the feast.
   */
  private get feast() {
    return ObservatoryProxy.re.getFeast(this.getArgs().feastId);
  }

  private get refs() {
    return ObservatoryProxy.re.getRefMgr(this.getArgs().activityId);
  }

  private get words() {
    return this.refs.getRef('observatoryFeastRef', this.feast!.wordsRefId)!;
  }

  override onInitUI() {
    const { ui, words } = this;
    const { male, playerDesc } = this.feast!;
    const { suitIds, skin } = this.refs.getConfigRef();
    this.fitItemsTopHeight = [ui.boxScene];
    this.setTitle(words.name);
    ui.imgMap.skin = ObservatoryUtils.getMap(skin);
    DressHelper.putModelWithSuit(ui.boxHost, suitIds[male ? 1 : 0]);
    const isOwn = playerDesc.playerId === GlobalData.player.playerId;
    speak(ui.boxSpeech, ui.lbSpeech, isOwn ? words.host : words.door);
    // The callback redraws so that the words and the gift button follow isOpening again without a
    // message from the server.
    ui.lbTime.setData(this.feast!.getEndTime(), '还有 {0}', () => {
      ui.lbTime.text = Language.p181;
      this.draw();
    });
    ui.btnGift.onClick(event => this.take(event));
  }

  override draw() {
    const { ui, feast } = this;
    if (!feast) return;
    const { words } = this;
    ui.lbGuests.text = `${feast.playerDesc.nickname}请客  来了${feast.guest.length}位`;
    // A new array with the last guest first; the feast's own order stays.
    ui.listGuest.array = feast.guest.toReversed();
    ui.lbWords.text = feast.isOpening() ? words.guest : words.last;
    ui.btnGift.visible = feast.canReward && feast.isOpening();
  }

  private async take({ target }: ClickEvent) {
    const { activityId, feastId } = this.getArgs();
    // Time can run out between the last draw and the click, so it is tested again; a feast that is
    // gone gets the same tip.
    if (!this.feast?.isOpening()) return UIHelper.showTips(Language.m112);
    BeMgr.it.bindCode(target, CmdCode.ObservatoryFeastJoin);
    showReward((await ObservatoryProxy.re.sendFeastJoin(activityId, feastId)).reward);
  }
}
