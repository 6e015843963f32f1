import { openView } from '@/game/view/common/openView';

export interface AdResult {
  isAdReady: number;
  /** 1 when the ad was watched to its end. */
  success: number;
}

interface PlatformMessage {
  type: string;
  [field: string]: unknown;
}

/** What the host of the client offers. This is the one for browsers; others take its place in `instance`. */
export class SdkPlatform {
  static instance = new SdkPlatform();

  /** Tells the host of an event. A browser does not care. */
  sendMessageToPlatform(_message: PlatformMessage, callback: (answer?: unknown) => void) {
    callback();
  }

  /** Shows an ad: a browser has only those for the city itself. Hosts may answer with a JSON text. */
  watchAD(callback: (result: AdResult | string) => void) {
    openView(async () => (await import('@/game/view/ad/HouseAdView')).HouseAdView, callback);
  }

  /** Hands a link on to friends. Whether the player did so. */
  async share(title: string, text: string, url: string) {
    try {
      if (navigator.share) await navigator.share({ title, text, url });
      else await navigator.clipboard.writeText(`${text} ${url}`);
      return true;
    } catch {
      return false;
    }
  }
}
