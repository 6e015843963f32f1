import { GameConfig } from '@/data/GameConfig';
import { Language } from '@/data/Language';
import { NetClient } from '@/qj/net/NetClient';
import { LoginOver, Refusal } from '@/qj/net/Refusal';
import { insist } from '@/qj/util/insist';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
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
  private fail: (text: string) => void = () => {};
  private patience?: ReturnType<typeof setTimeout>;

  constructor(private readonly say: (stage: string) => void) {}

  async run() {
    const manager = AccountManager.ins();
    if (!manager.account) await SdkLoginHelper.login();
    // The list may be as old as the page.
    await manager.loadServers();
    const server = manager.getLoginServer()!;
    refuseClosed(server);
    await LoadManager.it.loadGame();
    await this.connect(server);
    await this.orRefused(this.login(server));
    manager.rememberPlayed(server);
  }

  private async connect({ address }: ServerRecord) {
    const url = new URL(address || '/', GameConfig.partitionUrl);
    url.protocol = GameConfig.isWss ? 'wss:' : 'ws:';
    if (!(await NetClient.it.connect(url.href))) throw new LoginFault(Language.a7);
    this.say(Language.p9a);
  }

  private async login({ id }: ServerRecord) {
    this.say(Language.p9b);
    const askGender = async () => {
      clearTimeout(this.patience);
      const gender = await (await insist(() => import('@/game/view/login/ChooseGenderView'))).askGender();
      this.expectAnswer();
      return gender;
    };
    await LoginGameProxy.re.login(clientRecord(AccountManager.ins().account!, id), askGender);
    this.say(Language.p9c);
    this.expectAnswer();
    await LoginGameProxy.re.askForModels();
  }

  /** Ends when the server refuses a step, goes away, or never answers as a server would. */
  private async orRefused(login: Promise<void>) {
    const failed = new Promise<never>((_, reject) => {
      this.fail = text => reject(new LoginFault(text));
    });
    NetClient.it.onLink = state => state === 'ended' && this.fail(Language.p1011);
    this.expectAnswer();
    try {
      await Promise.race([login, failed]);
    } catch (fault) {
      if (fault instanceof LoginOver) throw new LoginFault(Language.p1011);
      if (!(fault instanceof Refusal)) throw fault;
      // Its signature may have run out.
      AccountManager.ins().account = undefined;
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
