/*
 * A panel that turns input and taps into command lines for the game server. Everything goes
 * through send, whether typed, the restart of the guide or the grant of an item. The tabs and the
 * item list share the order of KINDS: the index of a tab picks the kind by which the items are
 * filtered.
 */
import { CmdCode } from '@gen/net';
import { GmViewUI } from '@gen/ui/gm/GmViewUI';
import { GameConfig } from '@/data/GameConfig';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import type { CommonRewardItemBox } from '@/game/view/common/item/CommonRewardItemBox';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { ItemVO } from '@/game/view/item/ItemVO';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Item kinds by their numbers; 0 shows every item. */
const KINDS: [kind: number, name: string][] = [
  [0, '全部'],
  [1, '道具'],
  [4, '座驾'],
  [5, '服装'],
  [10, '人才'],
  [15, '家具'],
  [20, '套装'],
  [24, '灵宠'],
  [30, '装备'],
  [999, '其他'],
];
/**
 * Stands for every type that has no tab of its own.
 */
const OTHERS = 999;
/** Names are longer here than those of rewards. */
const NAME = { x: -20, width: 168 };

/**
 * The first word is the command and the rest its arguments: "item 5 2" sends item with ["5", "2"].
 * The tip comes after the answer, so a rejected command shows none.
 */
const send = async (line: string) => {
  const [command = '', ...arg] = line.trim().split(/\s+/);
  await NetClient.it.send(CmdCode.GMCommand, { command, arg });
  UIHelper.showTips(line);
};

/** For testers: sends commands to the game server, and grants items. */
export class GmView extends BaseMediator<GmViewUI> {
  static readonly NAME = 'GmView';

  init() {
    this.setViewComponent(new GmViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    // With nothing typed, the prompt itself is sent as the command.
    ui.btnSend.onClick(() => send(ui.inputCommand.text || ui.inputCommand.prompt));
    ui.btnGuide.onClick(() => this.teachAgain());
    const showClock = () => {
      const config = JSON.stringify(GameConfig.gameConfigInfo);
      ui.lbClock.text = `${TimerUtils.timeFormat(TimerUtils.serverTime)}　${config}`;
    };
    // Drawn once by hand, as the loop waits a second before its first turn.
    showClock();
    ui.timer.loop(1000, showClock);
    ui.listKind.renderHandler = (cell, index, kind) => cell.setData(kind, index === ui.listKind.selectedIndex);
    ui.listKind.onSelect = index => this.show(index);
    ui.listKind.array = KINDS.map(([, name]) => name);
    ui.list.renderHandler = (cell, _index, item) => this.drawItem(cell, item);
    this.show(0);
  }

  /**
   * The guide starts only after the server has answered and this view is closed. If the command
   * fails, neither happens.
   */
  private async teachAgain() {
    await send('guide 0');
    this.onBtnClose();
    GuideNewProxy.re.start();
  }

  private show(index: number) {
    const { listKind, list } = this.ui;
    const [kind] = KINDS[index]!;
    listKind.selectedIndex = index;
    // Kind 0 lets everything through. A type 7, which has no tab, becomes 999 and is found under
    // 其他.
    const items = ItemRefMgr.it.getItemRefs().filter(({ type }) => !kind || kindOf(type) === kind);
    list.array = items.map(({ refId }) => new ItemVO(refId));
    list.scrollTo(0);
  }

  private drawItem(cell: CommonRewardItemBox, item: ItemVO) {
    cell.setData(item);
    // Has to follow setData, to clear the number that it may have set.
    cell.box.setLabNum('');
    Object.assign(cell.lbName, NAME);
    // The count is read at the tap, so a later change still applies; an empty field grants 1.
    cell.box.onClick(() => send(`item ${item.itemRefId} ${this.ui.inputCount.text || 1}`));
  }
}

/**
 * Type 0 is itself in KINDS, so such items appear only under 全部.
 */
const kindOf = (type: number) => (KINDS.some(([kind]) => kind === type) ? type : OTHERS);
