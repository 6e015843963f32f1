import { GameConfig } from '@/data/GameConfig';
import { Language } from '@/data/Language';
import { NetClient } from '@/qj/net/NetClient';
import { LoginOver, Refusal } from '@/qj/net/Refusal';
import { insist } from '@/qj/util/insist';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { visit } from '@/qj/util/visit';
import { AccountManager } from './AccountManager';
import { clientRecord } from './clientRecord';
import { LoadManager } from './LoadManager';
import { LoginFault } from './LoginFault';
import { LoginGameProxy } from './LoginGameProxy';
import { SdkLoginHelper } from './SdkLoginHelper';
import { eServerState, type ServerRecord } from './services';

const PATIENCE_MS = 20_000;

/** The steps from the account to the chosen server. Whatever fails ends it with a LoginFault. */
export class LoginProcedure {
  private readonly during = visit().during;
  private fail: (text: string) => void = () => {};
  private patience?: ReturnType<typeof setTimeout>;

  constructor(private readonly say: (stage: string) => void) {}

  async run() {
    const { during } = this;
    const manager = AccountManager.ins();
    // All at once: on a slow line each answer takes seconds. The list may be as old as the page, but is mostly right.
    const expected = manager.getLoginServer();
    const line = expected?.state === eServerState.good ? connect(expected) : undefined;
    const servers = manager.loadServers();
    for (const work of [line, servers]) work?.catch(() => {});
    // Its signature is good for a day, and the page may be older.
    await during(SdkLoginHelper.login());
    this.say(Language.p6);
    await during(servers);
    this.say(Language.p6);
    const server = manager.getLoginServer()!;
    refuseClosed(server);
    await during(LoadManager.it.loadGame());
    // That line may lead elsewhere, or have broken since.
    const isThere = server.address === expected?.address && (await during(line)) && NetClient.it.isOnline;
    if (!isThere && !(await during(connect(server)))) throw new LoginFault(Language.a7);
    this.say(Language.p9a);
    await this.orRefused(this.login(server));
    manager.rememberPlayed(server);
  }

  private async login({ id, role }: ServerRecord) {
    this.say(Language.p9b);
    const loadChoice = () => insist(() => import('@/game/view/login/ChooseGenderView'));
    // Who seems to be new will soon be asked.
    if (!role) loadChoice().catch(() => {});
    const askGender = async () => {
      clearTimeout(this.patience);
      const { askGender } = await this.during(loadChoice());
      const gender = await this.during(askGender());
      this.expectAnswer();
      return gender;
    };
    const entered = () => {
      this.say(Language.p9c);
      this.expectAnswer();
    };
    const client = clientRecord(AccountManager.ins().account!, id);
    await LoginGameProxy.re.login(client, { isKnown: !!role, askGender, entered });
  }

  /** Ends when the server refuses a step, goes away, or never answers as a server would. */
  private async orRefused(login: Promise<void>) {
    const failed = new Promise<never>((_, reject) => {
      this.fail = text => reject(new LoginFault(text));
    });
    NetClient.it.onLink = state => state === 'ended' && this.fail(Language.p1011);
    this.expectAnswer();
    try {
      await this.during(Promise.race([login, failed]));
    } catch (fault) {
      if (fault instanceof LoginOver) throw new LoginFault(Language.p1011);
      if (!(fault instanceof Refusal)) throw fault;
      throw new LoginFault();
    } finally {
      clearTimeout(this.patience);
    }
  }

  private expectAnswer() {
    clearTimeout(this.patience);
    this.patience = setTimeout(() => this.fail(Language.p1011), PATIENCE_MS);
  }
}

async function connect({ address }: ServerRecord) {
  const url = new URL(address || '/', GameConfig.partitionUrl);
  url.protocol = GameConfig.isWss ? 'wss:' : 'ws:';
  return NetClient.it.connect(url.href);
}

/** What the list says about a server saves the way to its door. */
function refuseClosed({ state, openTime }: ServerRecord) {
  const opening = TimerUtils.timeFormat(openTime, 'MM-dd hh:mm');
  const words: Record<eServerState, string> = {
    [eServerState.good]: '',
    [eServerState.soon]: StringUtil.format(Language.p519p, opening),
    [eServerState.maintained]: Language.p511,
    [eServerState.full]: Language.p521,
    [eServerState.closed]: Language.p520,
  };
  const fault = words[state] ?? Language.p516;
  if (fault) throw new LoginFault(fault);
}
