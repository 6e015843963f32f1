import { GameConfig } from '@/data/GameConfig';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { Http } from '@/qj/engine/Http';
import { LocalStorage } from '@/qj/engine/LocalStorage';
import { LoginFault } from './LoginFault';
import { SdkPlatform } from './SdkPlatform';
import { type Account, eServerState, type ServerRecord, UserType } from './services';

/** The account, and the servers on which it can play. */
export class AccountManager {
  static readonly strKeyServerId = 'serverid';
  private static one?: AccountManager;

  static ins() {
    AccountManager.one ??= new AccountManager();
    return AccountManager.one;
  }

  account?: Account;
  servers: ServerRecord[] = [];

  get isTester() {
    return this.account?.userType === UserType.tester;
  }

  getAccountInfo() {
    return { wxOpenId: this.account?.openId ?? '' };
  }

  getServerById(id: number) {
    return this.servers.find(server => server.id === id);
  }

  /** The server that the player chose, last time or now; a newcomer gets a recommended one. */
  getLoginServer() {
    const { servers } = this;
    const open = servers.filter(({ state }) => state === eServerState.good);
    return (
      this.getServerById(Number(LocalStorage.getItem(AccountManager.strKeyServerId))) ??
      open.find(({ role }) => role) ??
      open.find(({ commend }) => commend) ??
      open[0] ??
      servers[0]
    );
  }

  choose({ id }: ServerRecord) {
    LocalStorage.setItem(AccountManager.strKeyServerId, String(id));
  }

  /** Servers that were played on from this device, the last one first. */
  get playedServers() {
    const ids = UserLocalStore.get(UserLocalStore.Login_Server_Id_List).split(',').map(Number);
    return ids.map(id => this.getServerById(id)).filter(server => !!server);
  }

  rememberPlayed(server: ServerRecord) {
    this.choose(server);
    const others = this.playedServers.filter(({ id }) => id !== server.id);
    const ids = [server, ...others].map(({ id }) => id);
    UserLocalStore.set(UserLocalStore.Login_Server_Id_List, ids.join(','));
  }

  async loadServers() {
    const servers = await Http.post(GameConfig.partitionUrl, { token: SdkPlatform.instance.getLoginToken() }).catch(
      () => null,
    );
    if (!Array.isArray(servers) || !servers.every(isServer)) throw new LoginFault(Language.p516);
    if (!servers.length) throw new LoginFault(Language.b35);
    this.servers = servers;
  }
}

const isServer = (record?: Partial<ServerRecord>) => typeof record?.id === 'number' && typeof record.name === 'string';
