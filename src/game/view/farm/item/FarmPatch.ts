import type { net } from '@gen/net';
import { FarmPatchUI } from '@gen/ui/farm/item/FarmPatchUI';
import { Tween, wantsStillness } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FarmSeedRefMgr } from '../FarmSeedRefMgr';
import { RIPE, stageOf } from '../farmRules';

const HOP = 10;
const HOP_MS = 140;
const HOP_EVERY_MS = 1400;
/** Crops change their looks so seldom that a look now and then will do. */
const GROW_MS = 5000;

/** A land and what grows on it; a basket stands by what is ripe. */
export class FarmPatch extends FarmPatchUI {
  private land?: net.ICmdFarmLandVO;

  constructor() {
    super();
    this.timer.loop(GROW_MS, this.grow);
    if (!wantsStillness()) this.timer.loop(HOP_EVERY_MS, this.hop);
  }

  /** Without a land, one that is still locked. */
  setData(land?: net.ICmdFarmLandVO) {
    this.land = land;
    this.grow();
  }

  readonly grow = () => {
    const { land } = this;
    const seed = FarmSeedRefMgr.it.getFarmSeedRefById(land?.seedRefId ?? 0);
    const stage = seed ? stageOf(seed, land!.harvestTime, TimerUtils.serverTime) : 0;
    this.imgSoil.skin = land ? 'home/land' : 'farm/locked';
    this.imgCrop.skin = seed ? `ui/farm/land/${seed.refId}-${stage}.png` : '';
    this.boxRipe.visible = stage === RIPE;
  };

  private readonly hop = () => {
    if (this.boxRipe.displayed) Tween.hop(this.boxRipe, HOP, HOP_MS);
  };
}
