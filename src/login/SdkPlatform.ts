import { GameConfig } from '@/data/GameConfig';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { PlatformSdkHelper } from '@/login/PlatformSdkHelper';
import { LocalStorage } from '@/qj/engine/LocalStorage';

export interface AdResult {
  isAdReady: number;
  /** 1 when the ad was watched to its end. */
  success: number;
}

interface PlatformMessage {
  type: string;
  [field: string]: unknown;
}

export interface Payment {
  gameOrderId: string;
  name: string;
  /** In yuan. */
  price: number;
  vipExp: number;
}

/** The account of this browser, and the guest that it had before anybody gave a name. */
const TOKEN = 'Login_Token';
const GUEST_TOKEN = 'Login_Guest_Token';
const DEVICE = 'Login_Device';
const PLAYER_GROUP = '星光小城掌柜群';

/** What the host of the client offers. This is the one for browsers; others take its place in `instance`. */
export class SdkPlatform {
  static instance = new SdkPlatform();

  /** The token of whoever played here last. */
  getLoginToken() {
    return LocalStorage.getItem(TOKEN) || LocalStorage.getItem(GUEST_TOKEN) || '';
  }

  keepLogin(token: string, isGuest: boolean) {
    LocalStorage.setItem(isGuest ? GUEST_TOKEN : TOKEN, token);
  }

  /** What shows the login service that its account was used here before; it outlives a logout. */
  get device() {
    return LocalStorage.getItem(DEVICE) ?? '';
  }

  set device(mark: string) {
    LocalStorage.setItem(DEVICE, mark);
  }

  logout() {
    LocalStorage.removeItem(TOKEN);
  }

  forgetGuest() {
    LocalStorage.removeItem(GUEST_TOKEN);
  }

  /** Tells the host of an event. A browser does not care. */
  sendMessageToPlatform(_message: PlatformMessage, callback: (answer?: unknown) => void) {
    callback();
  }

  /** Shows an ad: a browser has only those for the city itself. Hosts may answer with a JSON text. */
  async watchAD(callback: (result: AdResult | string) => void) {
    if (!(await PlatformSdkHelper.call(`${GameConfig.serviceUrl}adBegin`))) {
      return callback({ isAdReady: 0, success: 0 });
    }
    const finish = async ({ isAdReady, success }: AdResult) => {
      const counted = success && (await PlatformSdkHelper.call(`${GameConfig.serviceUrl}adEnd`));
      callback({ isAdReady, success: counted ? 1 : 0 });
    };
    openView(async () => (await import('@/game/view/ad/HouseAdView')).HouseAdView, finish);
  }

  /** Asks for the money of an order. The goods come from the game server. */
  pay(payment: Payment) {
    openView(async () => (await import('@/game/view/recharge/PracticePayView')).PracticePayView, payment);
  }

  /** Whether the host has messages, and the player has not refused them. Browsers of Android know the word only. */
  get canSubscribe() {
    return 'Notification' in globalThis && Notification.permission !== 'denied' && !/Android/.test(navigator.userAgent);
  }

  /** Lets the host send the player messages about a topic. Whether he agreed. */
  async subscribe(topic: string) {
    if (!this.canSubscribe || (await Notification.requestPermission()) !== 'granted') return false;
    return !!(await PlatformSdkHelper.call(`${GameConfig.serviceUrl}subscribe`, { topic }));
  }

  /** Calls somebody who has agreed to it and looks elsewhere. */
  notify(title: string, body: string) {
    if (!this.canSubscribe || Notification.permission !== 'granted' || !document.hidden) return;
    new Notification(title, { body, tag: title });
  }

  /** Hands a link on to friends. Whether the player did so. */
  async share(title: string, text: string, url: string) {
    try {
      if (!navigator.share) return await this.copy(`${text} ${url}`);
      await navigator.share({ title, text, url });
      return true;
    } catch {
      return false;
    }
  }

  async copy(text: string) {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return copyByHand(text);
    }
  }

  /** Leads to the players' group: by its name, which chat programs find. */
  async joinGroup() {
    if (await this.copy(PLAYER_GROUP)) UIHelper.showTips(`群名称“${PLAYER_GROUP}”已复制，在聊天软件中搜索即可加入`);
  }
}

/** Pages without a secure address have no clipboard of their own. */
function copyByHand(text: string) {
  const field = document.body.appendChild(document.createElement('textarea'));
  field.value = text;
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  return copied;
}
