/*
 * Presents the lifelong privilege card: its one-time gifts, its daily gifts, a spoken line and the
 * buttons. What does not change while the view is open is filled once in onInitUI from the card's
 * table row, while draw sets the line and the buttons from whether the player owns the card. Both
 * read the row through one getter, so they work from the same card type.
 */
import { CmdCode, net } from '@gen/net';
import { RechargeLifelongPrivilegeViewUI } from '@gen/ui/recharge/RechargeLifelongPrivilegeViewUI';
import { eMonthCardType, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { DesignationRefMgr } from '@/data/ref/DesignationRefMgr';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { PlayerTitleDetailView } from '@/game/view/identity/PlayerTitleDetailView';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ActivityProxy } from '@/game/view/monthCard/ActivityProxy';
import { drawCardButtons } from '@/game/view/monthCard/cardButtons';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';

const { lifePrivilege } = eMonthCardType;
/** After it was bought, another one each day. */
const THANKS = [
  '阿七：新添一条规矩，写了名字的碗，不外借。',
  '林小满：你的碗比别人深半勺。别说出去。',
  '裴惊鸿：名字写在碗底。吃完才看得见。',
];

/** The bowl with the player's name: a designation, a frame for his head, and something every day. */
export class RechargeLifelongPrivilegeView extends BaseSubMediator<RechargeLifelongPrivilegeViewUI> {
  static readonly NAME = 'RechargeLifelongPrivilegeView';
  static readonly fnId = eOpenRefId.LifelongPrivilege;

  init() {
    this.setViewComponent(new RechargeLifelongPrivilegeViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.MonthlyCardInfo, CmdCode.MonthlyCardBc, CmdCode.MonthlyCardDailyReward];
  }

  override onInitUI() {
    const { ui, row } = this;
    const gifts = ItemUtils.design2itemList(row.reward);
    // The order in the table matters: the title has to come first and the frame second. Both are
    // read further down as if present, so a shorter reward list would fail there.
    const [title, frame] = gifts;
    // A player without an avatar entry gets head 0, still inside the frame that is on offer.
    const head = GlobalData.player.playerPersonality.find(({ type }) => type === net.CmdPlayerPersonalityType.avatar);
    ui.head.setDataById(head?.refId ?? 0, frame!.itemRefId);
    ui.title.setData(title!.itemRefId);
    bindView(ui.title, PlayerTitleDetailView, () => DesignationRefMgr.it.getDesignationRefById(title!.itemRefId)!);
    ui.listNow.array = gifts;
    ui.listDaily.array = ItemUtils.design2itemList(row.dailyReward);
  }

  override draw() {
    const { ui, row } = this;
    const isOwned = ActivityProxy.re.isMonthCardEnable(lifePrivilege);
    // Owners get a line picked by the count of whole server days: day 20000 gives 20000 % 3 = 2,
    // the third one. It stays the same however often draw runs within that day.
    ui.lbLine.text = isOwned
      ? THANKS[Math.floor(TimerUtils.serverTime / TimerUtils.oneDayMilliseconds) % THANKS.length]!
      : row.line;
    drawCardButtons(ui, lifePrivilege, () => this.onBtnClose());
  }

  private get row() {
    return MonthlyCardRefMgr.it.getMonthlyCardRefById(lifePrivilege)!;
  }
}
