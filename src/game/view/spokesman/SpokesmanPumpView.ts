import { CmdCode, type net } from '@gen/net';
import { SpokesmanPumpViewUI } from '@gen/ui/spokesman/SpokesmanPumpViewUI';
import { SpokesmanDrawRefMgr } from '@/data/ref/SpokesmanDrawRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemBox } from '@/game/view/item/item/ItemBox';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SpokesmanProxy } from './SpokesmanProxy';

/** The lots lie round the button, from the upper left on. */
const PLACES = [
  [0, 0],
  [1, 0],
  [2, 0],
  [2, 1],
  [2, 2],
  [1, 2],
  [0, 2],
  [0, 1],
] as const;
const STEP = 172;
const ROUNDS = 3;
const RUN_MS = 2600;
const REST_MS = 500;
const EDGE = 14;

/** Pays respects to the spokesman; a light runs round and stops at what comes back. */
export class SpokesmanPumpView extends BaseMediator<SpokesmanPumpViewUI> {
  static readonly NAME = 'SpokesmanPumpView';

  /** Won, and not shown yet. */
  private reward: readonly net.ICmdItemVO[] = [];
  private place = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new SpokesmanPumpViewUI());
  }

  override onInitUI() {
    const { lbText, boxLots, btnDraw, imgLight } = this.ui;
    lbText.text = `向${SpokesmanProxy.re.infoVO.current!.nickname}致意，抽一份谢礼`;
    SpokesmanDrawRefMgr.it.getRefs().forEach(({ reward }, i) => {
      const [column, row] = PLACES[i]!;
      const box = boxLots.addChild(Object.assign(new ItemBox(), { x: column * STEP, y: row * STEP }));
      box.setData(ItemUtils.design2itemList(reward)[0]!);
    });
    imgLight.visible = false;
    btnDraw.onClick(() => this.drawLot());
  }

  /** Whoever doesn't want to wait has won all the same. */
  override onClose() {
    Tween.clear(this);
    showReward(this.reward);
  }

  /** Lots that the light has passed. */
  get passed() {
    return this.place;
  }
  set passed(value: number) {
    this.place = value;
    const { imgLight, boxLots } = this.ui;
    const lot = boxLots.children[Math.floor(value) % PLACES.length]!;
    Object.assign(imgLight, { x: boxLots.x + lot.x - EDGE, y: boxLots.y + lot.y - EDGE });
  }

  private async drawLot() {
    const { btnDraw, imgLight, timer } = this.ui;
    btnDraw.disabled = true;
    BeMgr.it.bindCode(btnDraw, CmdCode.SpokesmanWorship);
    try {
      const { reward, drawRefId } = await SpokesmanProxy.re.sendSpokesmanWorship();
      this.reward = reward;
      if (this.isShut) return this.onClose();
      const won = SpokesmanDrawRefMgr.it.getRefs().findIndex(({ refId }) => refId === drawRefId);
      imgLight.visible = true;
      Tween.to(this as { passed: number }, { passed: ROUNDS * PLACES.length + won }, RUN_MS, Ease.cubicOut, () =>
        timer.once(REST_MS, () => this.onBtnClose()),
      );
    } catch (fault) {
      btnDraw.disabled = false;
      throw fault;
    }
  }
}
