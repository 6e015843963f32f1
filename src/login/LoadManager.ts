import { Language } from '@/data/Language';
import { RefTableMgr, type TableFile } from '@/data/ref/RefTableMgr';
import { Fonts, Res } from '@/qj/engine';
import { insist } from '@/qj/util/insist';
import { LoginLog } from '@/qj/util/LogMgr';
import { LoginFault } from './LoginFault';

export const readTable = (name: string) => Res.loadJson<TableFile>(`ref/${name}.json`);

/** Brings what the login screen can do without, while the player looks at it. */
export class LoadManager {
  static readonly it = new LoadManager();

  /** From 0 to 1, and what is under way. */
  progress = 0;
  stage = '';
  /** Called whenever one of them changes. */
  onProgress: () => void = () => {};

  private legal?: Promise<unknown>;
  private game?: Promise<void>;

  /** The legal texts, which are shown before anything else, and the face for running text. */
  async loadLegal() {
    RefTableMgr.it.readFile = readTable;
    this.legal ??= Promise.all([RefTableMgr.it.loadFile('preRef'), Fonts.load({ fz: 'font/fz.woff2' })]);
    try {
      await this.legal;
    } catch (fault) {
      this.legal = undefined;
      throw fault;
    }
  }

  /** The characters of the game's own texts that the login screen has no use for. */
  loadGameCharacters() {
    return Fonts.load({ 'hky-game': 'font/hky-game.woff2', 'fz-game': 'font/fz-game.woff2' });
  }

  /** Starts or goes on: whoever needs the game waits here. */
  async loadGame() {
    this.game ??= this.load();
    try {
      await this.game;
    } catch (fault) {
      LoginLog.error(fault);
      this.game = undefined;
      throw new LoginFault(Language.p1);
    }
  }

  private async load() {
    this.report(0, Language.p8);
    const { loadGame } = await insist(() => import('@/boot/game'));
    await loadGame((progress, stage) => this.report(progress, stage));
  }

  private report(progress: number, stage: string) {
    this.progress = progress;
    this.stage = stage;
    this.onProgress();
  }
}
