import type { net } from '@gen/net';
import { FirstPlaceUI } from '@gen/ui/activityRank/FirstPlaceUI';
import { GlobalData } from '@/data/GlobalData';
import { PathUtil } from '@/data/PathUtil';
import { serverName } from '@/game/view/common/serverName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { headOf } from '@/game/view/race/headOf';
import { AccountManager } from '@/login/AccountManager';
import { Ease, type Image, Tween, wantsStillness } from '@/qj/engine';
import { type Host, hostSkin } from '../hosts';

const CLIMB_MS = 400;
const CHANGE_MS = 500;
const SPOKEN_MS = 4200;
const BESIDE = 190;
/** The tail of what somebody says is above his head, and his words leave today's leaf alone. */
const SPEECH = {
  lifter: { x: 402, widest: 340 },
  holder: { x: 500, widest: 260 },
  leader: { x: 728, widest: 340 },
};

/** The stool for whoever leads. One of the two holds it, the other one stands on crates and lifts tomorrow's leaf. */
export class FirstPlace extends FirstPlaceUI {
  /** 0 while nobody leads. */
  private leaderId?: number;
  private answer?: () => void;
  private lifter?: Host;

  /** What each of them says when somebody taps him. */
  setData(lifter: Host, holder: Host, says: (host: Host) => string) {
    const hasChanged = !!this.lifter && this.lifter !== lifter;
    this.lifter = lifter;
    this.imgLifter.skin = hostSkin('lift', lifter);
    this.imgHolder.skin = hostSkin('hold', holder);
    UIHelper.bindClick(this.imgLifter, () => this.say(says(lifter), 'lifter'));
    UIHelper.bindClick(this.imgHolder, () => this.say(says(holder), 'holder'));
    if (!hasChanged) return;
    // A new day: the stool is free again, and nobody answers what was said yesterday.
    this.answer = undefined;
    this.leaderId = 0;
    this.imgLeader.skin = '';
    if (!wantsStillness()) this.changePlaces();
  }

  /** The answer comes if nobody else says something meanwhile. */
  say(text: string, who: keyof typeof SPEECH, answer?: () => void) {
    this.answer = answer;
    const { speech, boxFirst } = this;
    const { x, widest } = SPEECH[who];
    speech.pointsRight = who === 'leader';
    speech.widest = widest;
    speech.say(text);
    speech.x = Math.min(x - (speech.pointsRight ? speech.width * 0.7 : 0), this.width - speech.width - 6);
    speech.y = 300 - speech.height;
    boxFirst.visible = false;
    this.timer.once(SPOKEN_MS, this.hush);
  }

  private readonly hush = () => {
    this.speech.visible = false;
    this.boxFirst.visible = true;
    this.answer?.();
  };

  /** Nobody yet: the cushion lies there alone. */
  lead(first?: net.ICmdRaceRunner) {
    const { imgLeader, lbFirst, lbScore } = this;
    lbFirst.text = `第一名 ${first?.name ?? '虚位以待'}`;
    lbScore.text = `积分 ${first?.score ?? 0}`;
    const id = first?.id ?? 0;
    if (id === this.leaderId) return;
    const isNew = this.leaderId !== undefined;
    const hadSomebody = !!this.leaderId;
    const wasMe = this.leaderId === GlobalData.player.playerId;
    this.leaderId = id;
    if (first) {
      const { name, serverId } = first;
      UIHelper.bindClick(imgLeader, () => FriendUtil.showPlayerDetail(id, serverId));
      if (wasMe) this.say(`${name}请你下来歇会儿。凳子没表态。`, 'holder');
      else if (isNew && serverId !== AccountManager.ins().getLoginServer()?.id)
        this.say(`外城也来比。${serverName(serverId)}的人还在路上，成绩先到了。`, 'holder');
    }
    const climb = () => {
      imgLeader.skin = first ? PathUtil.getFigureUrl(headOf(first.playerPersonality ?? [])) : '';
      if (isNew && first && !wantsStillness()) move(imgLeader, { x: BESIDE, y: 90 }, CLIMB_MS);
    };
    if (!hadSomebody || wantsStillness()) return climb();
    const { x, y } = imgLeader;
    Tween.to(imgLeader, { x: x + BESIDE, y: y + 90 }, CLIMB_MS, Ease.quadIn, () => {
      imgLeader.position.set(x, y);
      climb();
    });
  }

  private changePlaces() {
    const { imgLifter, imgHolder } = this;
    const [x, y] = [imgHolder.x - imgLifter.x, imgHolder.y - imgLifter.y];
    move(imgLifter, { x, y }, CHANGE_MS);
    move(imgHolder, { x: -x, y: -y }, CHANGE_MS);
  }
}

/** Comes to its place from beside it. */
function move(image: Image, from: { x: number; y: number }, ms: number) {
  const { x, y } = image;
  image.position.set(x + from.x, y + from.y);
  Tween.to(image, { x, y }, ms, Ease.backOut);
}
