/*
 * Lists the requests for words that others have sent in one activity, whose id is the argument.
 * askServer sends for them, and draw builds the page from what the proxy holds. The lists getter
 * sorts, parts and cuts them, and the refuse button uses it too, so both go by the same count of
 * open requests.
 */
import { CmdCode, net } from '@gen/net';
import { CollectWordApplySubUI } from '@gen/ui/collectWord/CollectWordApplySubUI';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { CollectWordProxy } from '../CollectWordProxy';

const { Type_Not_Handle } = net.CmdCollectWordApplyType;

/** What others ask of the player: first what waits for an answer, each part from the newest on. */
export class CollectWordApplySub extends BaseSubMediator<CollectWordApplySubUI, string> {
  static readonly NAME = 'CollectWordApplySub';

  init() {
    this.setViewComponent(new CollectWordApplySubUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.CollectWordApplyInfo,
      CmdCode.CollectWordApplyBc,
      CmdCode.CollectWordApplyRefuse,
      CmdCode.CollectWordGive,
      CmdCode.ItemBc,
    ];
  }

  override onInitUI() {
    const activityId = this.getArgs();
    this.ui.list.renderHandler = (cell, index, apply) => {
      cell.setData(apply, index);
      cell.update(activityId);
    };
    this.ui.btnRefuse.onClick(({ target }) => {
      // With no open request nothing is sent; draw shows the button grey in that case.
      if (!this.lists[0].length) return;
      BeMgr.it.bindCode(target, CmdCode.CollectWordApplyRefuse);
      CollectWordProxy.re.sendCollectWordApplyRefuse(activityId);
    });
  }

  override askServer() {
    CollectWordProxy.re.sendCollectWordApplyInfo(this.getArgs());
  }

  private get lists() {
    const { askApplyCount } = CollectWordProxy.re.getRefMgr(this.getArgs()).getConfigRef();
    // toSorted makes a new array, so the order in the proxy stays untouched.
    const all = CollectWordProxy.re.getApplyInfos(this.getArgs()).toSorted((a, b) => b.time - a.time);
    // The limit holds for each part on its own: with askApplyCount at 20, 3 open and 25 answered
    // requests give 3 and 20 rows.
    const take = (isOpen: boolean) =>
      all.filter(({ state }) => (state === Type_Not_Handle) === isOpen).slice(0, askApplyCount);
    return [take(true), take(false), askApplyCount] as const;
  }

  override draw() {
    const { list, boxEmpty, lbProgress, btnRefuse } = this.ui;
    const [open, answered, most] = this.lists;
    list.array = [...open, ...answered];
    boxEmpty.visible = !list.array.length;
    lbProgress.text = `${open.length}/${most}`;
    btnRefuse.skin = open.length ? 'btn-white' : 'btn-grey';
  }
}
