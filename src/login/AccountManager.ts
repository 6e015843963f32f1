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
  /** The player's choice, last time or now. What another tab chooses is no concern of this one. */
  private serverId = Number(LocalStorage.getItem(AccountManager.strKeyServerId));
  servers: ServerRecord[] = [];

  get isTester() {
    return this.account?.userType === UserType.tester;
  }

  /** Shows the services who this is. */
  get token() {
    return this.account?.token ?? SdkPlatform.instance.getLoginToken();
  }

  getAccountInfo() {
    return { wxOpenId: this.account?.openId ?? '' };
  }

  getServerById(id: number) {
    return this.servers.find(server => server.id === id);
  }

  /** The server on which he plays, or will; a newcomer gets a recommended one. */
  getLoginServer() {
    const { servers } = this;
    const open = servers.filter(({ state }) => state === eServerState.good);
    return (
      this.getServerById(this.serverId) ??
      open.find(({ role }) => role) ??
      open.find(({ commend }) => commend) ??
      open[0] ??
      servers[0]
    );
  }

  choose({ id }: ServerRecord) {
    this.serverId = id;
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
    const servers = await Http.post(GameConfig.partitionUrl, { token: this.token }).catch(() => null);
    if (!Array.isArray(servers) || !servers.every(isServer)) throw new LoginFault(Language.p516);
    if (!servers.length) throw new LoginFault(Language.b35);
    this.servers = servers;
  }
}

const isServer = (record?: Partial<ServerRecord>) => typeof record?.id === 'number' && typeof record.name === 'string';
