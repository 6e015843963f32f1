import type { net } from '@gen/net';
import { StallShopInfoItemUI } from '@gen/ui/stall/item/StallShopInfoItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Ease, Tween } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { openStall } from '../openStall';
import { StallProxy } from '../StallProxy';
import { keeperPicture, stallPictures } from '../stallPictures';
import { incomeAt, type Pitch } from '../stallRules';

/** A stall as a street shows it. */
export interface PitchVO {
  pitch: Pitch;
  /** Nobody below 1. */
  playerId: number;
  playerName: string;
  playerPersonality: net.ICmdPlayerPersonality[];
  /** Where he belongs: his guild, or his town. */
  note: string;
  /** What is left of its guards, from 0 to 1. */
  life: number;
  isOwn: boolean;
  /** Nobody may attack before it. */
  safeUntil: number;
  /** Then the next one has his turn. */
  endTime: number;
}

const SHAKES = [4, -4, 4, -4, 0];
const SHAKE_MS = 60;
const FOOT = 150;
/** The nearer a stall of the street stands, the larger it is. */
const sizeAt = (y: number) => 0.6 + ((y - 300) / 950) ** 2;

/** A stall with its keeper. The node stands in the middle of its foot. */
export class StallShopInfoItem extends StallShopInfoItemUI {
  constructor() {
    super();
    this.boxStall.origin.set(FOOT, 300);
  }

  set size(size: number) {
    this.boxStall.scale.set(size);
  }

  setData(stall: PitchVO) {
    const { pitch, playerId, life, isOwn, safeUntil, ...vo } = stall;
    this.size = sizeAt(this.y);
    this.dress(pitch, playerId > 0 ? vo.playerPersonality : undefined);
    const isHeld = playerId > 0;
    this.imgSafe.visible = isHeld && safeUntil > TimerUtils.serverTime;
    this.imgPlate.skin = isOwn ? 'card-hot' : 'card';
    this.lbName.text = isHeld ? vo.playerName : '空摊';
    const enmity = isOwn ? '' : StallProxy.re.getEnmity(playerId);
    this.imgEnmity.visible = !!enmity;
    this.lbEnmity.text = enmity;
    this.lbNote.text = isOwn ? '我的摊' : isHeld ? vo.note : '';
    this.barLife.visible = isHeld;
    this.barLife.value = life;
    this.barLife.fillSkin = life < 0.5 ? 'bar-yellow' : 'bar-green';
    this.lbIncome.text = `${incomeAt(pitch, TimerUtils.serverTime)}/${Language.p159}`;
    for (const part of [this.boxStall, this.boxPlate]) UIHelper.bindClick(part, () => this.choose(stall));
  }

  /** Only the stall and who keeps it. */
  dress({ id, level }: Pitch, worn?: readonly net.ICmdPlayerPersonality[]) {
    const { back, front } = stallPictures(id, level);
    this.imgBack.skin = back;
    this.imgFront.skin = front;
    this.imgKeeper.visible = !!worn;
    if (worn) this.imgKeeper.skin = keeperPicture(worn);
  }

  /** Somebody is at it. */
  shake([by, ...rest] = SHAKES) {
    if (by !== undefined) Tween.to(this.boxStall, { x: by - FOOT }, SHAKE_MS, Ease.quadInOut, () => this.shake(rest));
  }

  protected choose({ pitch }: PitchVO): unknown {
    return openStall(pitch.id);
  }
}
