import { GameConfig } from '@/data/GameConfig';
import { SdkUtils } from '@/data/SdkUtils';
import { replaceShieldWorld, visible } from '@/data/shieldWords';
import { Http } from '@/qj/engine/Http';
import { isMiniGame } from '@/qj/engine/platform';
import { bbLog } from '@/qj/util/LogMgr';
import { StringUtil } from '@/qj/util/StringUtil';

interface Verdict {
  /** The text may be sent. */
  result: boolean;
  /** The text to send; after a refusal the banned words in it are masked. */
  msg: string;
}

/** Checks what players write for others to read. */
export class InputMgr {
  /** The account that writes, as the word-check service knows it; set by the login. */
  static openId = '';
  /** Whether the host asks for its own check of words. */
  static usesService = isMiniGame;

  static async msgSecCheck(text: string): Promise<Verdict> {
    const words = StringUtil.trim(visible(text));
    const refused = { result: false, msg: words };
    if (InputMgr.usesService && GameConfig.wordCheckUrl) {
      const param = { productCode: SdkUtils.productCode, openId: InputMgr.openId, words };
      try {
        const reply = await Http.post<{ code: number; content: number | string } | null>(
          GameConfig.wordCheckUrl,
          param,
        );
        if (reply?.code !== 200 || String(reply.content) !== '0') return refused;
      } catch (reason) {
        bbLog.error(`InputMgr.msgSecCheck exception, msg=${text} param=${JSON.stringify(param)} reason=${reason}`);
        return refused;
      }
    }
    return InputMgr.replaceShieldWorld(true, words);
  }

  /** Masks every banned word. `verdict` is the answer for a clean text. */
  static replaceShieldWorld(verdict: boolean, text: string): Verdict {
    return replaceShieldWorld(verdict, text);
  }

  static isHaveEmoji(text: string) {
    return /[\u{1F300}-\u{1F3FF}\u{1F400}-\u{1F64F}\u{1F680}-\u{1F6FF}]/u.test(text);
  }
}
