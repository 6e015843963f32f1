/*
 * Shows whether the marketing points are enough for a celebration, and holds one or as many as
 * they pay for. Opening the dialog fixes the labels and the number of times, while a click checks
 * the points again before anything is sent. The results of all rounds are gathered into one
 * CelebrationView, and then the dialog closes.
 */
import { CmdCode } from '@gen/net';
import { ActivityDialogUI } from '@gen/ui/building/ActivityDialogUI';
import { CGuideUid, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MarketingActivityOrderRefMgr } from '@/data/ref/MarketingActivityOrderRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingProxy } from './BuildingProxy';
import { CelebrationView } from './CelebrationView';
import { celebrationRange } from './celebrationRange';
import { CELEBRATION_COST } from './operations';

const { MARKETING_POINT } = eCURRENCY_INITIAL_TYPE;
/** Where the button for one stands while there is one for all. */
const BESIDE = { x: 40, width: 280 };
/**
 * Read from the bag at each call, so start sees the points of the moment and not those of the
 * opening.
 */
const pointsHeld = () => ItemUtils.getResItemNum(MARKETING_POINT);

/** Starts a celebration of the whole city. */
export class ActivityDialog extends BaseMediator<ActivityDialogUI> {
  static readonly NAME = 'ActivityDialog';
  static readonly fnId = eOpenRefId.marketing;

  init() {
    this.toDialog();
    this.setViewComponent(new ActivityDialogUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid11, () => this.ui.btnActivity);
  }

  override onInitUI() {
    const { btnActivity, btnAll, imgRedPoint, labActivityNum, lbHint } = this.ui;
    const points = pointsHeld();
    const isReady = points >= CELEBRATION_COST;
    btnActivity.skin = isReady ? 'btn-yellow' : 'btn-blue';
    btnActivity.label = isReady ? Language.p985 + Language.p933 : Language.p342 + Language.p548;
    imgRedPoint.visible = isReady;
    // While there is a shop, each minute brings a point.
    lbHint.text = isReady
      ? `攒到${CELEBRATION_COST}点就够办一场，不用等满`
      : `每分钟攒1点，再过${CELEBRATION_COST - points}分钟就能办一场`;
    labActivityNum.text = `${points}/${GameUtil.getConstantRefValue('maxMarketingPoint')}`;
    UIHelper.bindClick(btnActivity, event => this.start(event, 1));
    // Whole celebrations only: at a cost of 10, 35 points would pay for 3 and leave 5.
    const times = Math.floor(points / CELEBRATION_COST);
    // With one celebration or none, the single button does the same, so the second stays hidden.
    btnAll.visible = times > 1;
    btnAll.label = `连办${times}场`;
    UIHelper.bindClick(btnAll, event => this.start(event, times));
    // Makes room for the second button; otherwise the single one keeps the place it has in the
    // layout.
    if (btnAll.visible) Object.assign(btnActivity, { x: BESIDE.x, width: BESIDE.width });
    this.drawRange();
  }

  private drawRange() {
    const { lbSep, uiScore1, uiScore2 } = this.ui;
    // The range depends on the player's VIP level as well as on the table.
    const [least, most] = celebrationRange(MarketingActivityOrderRefMgr.it.getAllRefs(), GlobalData.player.vipLevel);
    uiScore1.setMin(least);
    uiScore2.setMax(most);
    // Centres the separator in the gap between the two scores. If the first ends at 160, the
    // second begins at 200 and the separator is 20 wide, x is 170, with 10 free on either side.
    lbSep.x = (uiScore1.x + uiScore1.width + uiScore2.x - lbSep.width) / 2;
  }

  /** However many celebrations it is: there is one party, and all that they bring is counted together. */
  private async start({ target }: ClickEvent, times: number) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.marketing)) return;
    // Too few points lead to the ways of getting them, and nothing is sent.
    if (pointsHeld() < CELEBRATION_COST) {
      UIHelper.showTips(Language.p269);
      BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(target));
      return UIHelper.showItemGetWay(new ItemVO(MARKETING_POINT, CELEBRATION_COST), ActivityDialog.NAME);
    }
    BeMgr.it.bindCode(target, CmdCode.StartActivity);
    const items: ItemVO[] = [];
    let best = 0;
    // One request after another, each awaited. If one fails, the method ends there, with no party
    // shown and the dialog still open.
    for (let i = 0; i < times; i++) {
      const { reward, score } = await BuildingProxy.re.sendStartActivity();
      ItemUtils.addItem(items, ItemUtils.server2itemList(reward));
      // Only the highest score is kept, as the party bears a single name.
      best = Math.max(best, score);
    }
    // The score is also the refId of its row in the table, which gives the name.
    const { name } = MarketingActivityOrderRefMgr.it.getAllRefs().find(({ refId }) => refId === best)!;
    // Several rounds show their number and the best name, a single one just its name.
    ViewMgr.it.push(CelebrationView, [times > 1 ? `${times}场，最好的${name}` : name, items]);
    // Until now it kept away what waits for the player to be at home, such as a new level.
    this.onBtnClose();
  }
}
