/*
 * Shows groups of servers on one side and the servers of the chosen group on the other. The groups
 * are made once from AccountManager as the dialog opens, and each selection redraws from that same
 * array. Picking a server stores it there, calls the argument and closes.
 */
import { ServerListViewUI } from '@gen/ui/login/ServerListViewUI';
import { Language } from '@/data/Language';
import { AccountManager } from '@/login/AccountManager';
import type { ServerRecord } from '@/login/services';
import { BaseMediator } from '@/qj/window/BaseMediator';

const GROUP_SIZE = 10;

interface Group {
  name: string;
  servers: ServerRecord[];
}

/** Where the player chooses his city. The argument is called when he has. */
export class ServerListView extends BaseMediator<ServerListViewUI, () => void> {
  static readonly NAME = 'ServerListView';

  init() {
    this.toDialog();
    this.setViewComponent(new ServerListViewUI());
  }

  override onInitUI() {
    const { listServerItem, listServer } = this.ui;
    const groups = makeGroups();
    listServerItem.renderHandler = (cell, index, name) => cell.setData(name, index === listServerItem.selectedIndex);
    listServerItem.onSelect = index => this.show(groups, index);
    listServerItem.array = groups.map(({ name }) => name);
    listServer.onSelect = (_index, server) => {
      // Chosen before the argument is called, because the login screen's callback reads the login
      // server back to draw it.
      AccountManager.ins().choose(server);
      this.getArgs()();
      this.onBtnClose();
    };
    this.show(
      groups,
      groups.findIndex(({ servers }) => servers.length),
    );
  }

  private show(groups: Group[], index: number) {
    const { listServerItem, listServer, boxEmpty } = this.ui;
    const { servers } = groups[index]!;
    listServerItem.selectedIndex = index;
    // The first group holds the servers played on, so its cells are told so. The handler is
    // replaced on each change of group, before the new array goes in.
    listServer.renderHandler = (cell, _index, server) => cell.setData(server, index === 0);
    listServer.array = servers;
    listServer.scrollTo(0);
    boxEmpty.visible = !servers.length;
  }
}

/** Those played on, the recommended ones, then all by tens. */
function makeGroups(): Group[] {
  const { servers, playedServers } = AccountManager.ins();
  const groups: Group[] = [
    { name: Language.p2, servers: playedServers },
    { name: Language.p3, servers: servers.filter(({ commend }) => commend) },
  ];
  // A copy, since sort works in place and the list belongs to AccountManager.
  const byId = [...servers].sort((a, b) => a.id - b.id);
  // Runs until no id is left at or above the start of the range. Ids 3, 12 and 35 give 1-10, 11-20
  // and 31-40; 21-30 is empty and left out, and the loop ends at 41.
  for (let first = 1; byId.some(({ id }) => id >= first); first += GROUP_SIZE) {
    const last = first + GROUP_SIZE - 1;
    const members = byId.filter(({ id }) => id >= first && id <= last);
    if (members.length) groups.push({ name: `${first}-${last}${Language.x32}`, servers: members });
  }
  return groups;
}
