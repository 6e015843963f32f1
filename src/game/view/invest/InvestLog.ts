/*
 * Splits the log that InvestProxy holds over four tabs. Turning to a tab asks the server anew and
 * meanwhile draws what is already there; the InvestLog notification then draws again. A raid push
 * draws nothing by itself, it only asks for a fresh log.
 */
import { CmdCode, net } from '@gen/net';
import { InvestLogUI } from '@gen/ui/invest/InvestLogUI';
import { Language } from '@/data/Language';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { InvestProxy } from './InvestProxy';
import { RPInvestPath } from './investCtrl';

const { attackWon, attackLost, defenceWon, defenceLost } = net.CmdInvestLogKind;
const OWN = 0;
const BATTLES = [attackWon, attackLost, defenceWon, defenceLost];

/** What happened on the islands: everybody's battles, the player's, who is after him, and his teams' days. */
export class InvestLog extends BaseTabMediator<InvestLogUI> {
  static readonly NAME = 'InvestLog';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestLogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestLog, CmdCode.InvestRaidBc];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === CmdCode.InvestRaidBc) this.look();
    else this.draw();
  }

  /** News wait with a badge until the player turns to his own battles. */
  private look() {
    // The argument is keepsNews. On tab 2 it is true and the reply leaves hasNews as it was; on
    // tab 0 it is false and the reply clears it.
    InvestProxy.re.sendInvestLog(this.tab.selectedIndex !== OWN);
  }

  override addTabItems() {
    // The order must match the lists and the tips in draw, which go by the same index, and OWN,
    // which is the first.
    for (const label of [Language.m154, Language.m155, Language.m156, Language.m153]) this.tab.addItem(label);
    RPMgr.setNode(this.tab.items[OWN]!, RPInvestPath.log);
  }

  override onInitUI() {
    const { boxEmpty } = this.ui;
    boxEmpty.lbEmpty.text = Language.m167;
    boxEmpty.lbEmptyHint.text = '岛上风平浪静，正好做生意';
    super.onInitUI();
  }

  override onTabChanged() {
    this.look();
    this.draw();
  }

  override draw() {
    const { ui } = this;
    const { own = [], enemies = [], server = [] } = InvestProxy.re.log ?? {};
    const isBattle = ({ kind }: net.CmdInvestLogEntry) => BATTLES.includes(kind);
    ui.listMy.array = own.filter(isBattle);
    ui.listEnemy.array = enemies;
    // Whatever isn't one of the four battle kinds lands here, so an entry of a new kind still
    // shows up.
    ui.listRecord.array = own.filter(entry => !isBattle(entry));
    ui.listServer.array = server;
    const lists = [ui.listMy, ui.listEnemy, ui.listRecord, ui.listServer];
    for (const [i, list] of lists.entries()) list.visible = i === this.tab.selectedIndex;
    ui.lbTip.text =
      [Language.m168, Language.m169, '队伍出海、回港，都记在这里', Language.m168][this.tab.selectedIndex] ?? '';
    // Stays hidden until a log has come, so that a request still under way doesn't look like an
    // empty log.
    ui.boxEmpty.visible = !!InvestProxy.re.log && !lists[this.tab.selectedIndex]?.array.length;
  }
}
