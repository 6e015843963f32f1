/*
 * Places an egg for each pet among the drawn items and hatches them on timers, from the lowest
 * order to the highest. The last egg, a tap or the wish for stillness leads to finish, which
 * settles what is still closed and sets isDone. That flag gives a tap its meaning: before it the
 * tap finishes the show, after it the tap closes the window. The caller's seen callback runs in
 * finalClose.
 */
import { PetLotteryResultViewUI } from '@gen/ui/pet/PetLotteryResultViewUI';
import { eOpenRefId } from '@/data/constants';
import { PetRefMgr } from '@/data/ref/PetRefMgr';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { wantsStillness } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { Sound } from '@/sound/Sound';
import { Hatchling } from './item/Hatchling';

const ALONE = { x: 375, y: 680, scale: 1.5 };
/** Rows of ten eggs. */
const ROWS = [3, 4, 3];
const ACROSS = 180;
const DOWN = 300;
const SMALL = 0.56;
const NEXT_MS = 260;
const TURN_ROUND_MS = 30_000;

type Args = [items: ItemVO[], seen: () => void];

/** The moment in which eggs hatch, one after the other, the rarest last. A tap skips to the end, the next one goes on. */
export class PetLotteryResultView extends BaseMediator<PetLotteryResultViewUI, Args> {
  static readonly NAME = 'PetLotteryResultView';
  static readonly fnId = eOpenRefId.pet;

  private eggs: Hatchling[] = [];
  private isDone = false;

  private get petRefIds() {
    // Drawn items that are not pets get no egg; a pet drawn twice keeps both.
    return this.getArgs()[0].flatMap(({ itemRefId }) => (PetRefMgr.it.getPetRefById(itemRefId) ? [itemRefId] : []));
  }

  init() {
    this._atlasNames = ['pet'];
    this._pictures = this.petRefIds.map(id => `ui/pet/${id}.png`);
    this.setViewComponent(new PetLotteryResultViewUI());
  }

  override onInitUI() {
    const { ui, petRefIds } = this;
    ui.imgRays.origin.set(ui.imgRays.width / 2, ui.imgRays.height / 2);
    ui.lbLine.visible = false;
    // Several pets share the ten places of rows, so there may be no more than ten of them.
    const places = petRefIds.length === 1 ? [ALONE] : rows();
    this.eggs = petRefIds.map((id, i) => {
      const egg = ui.boxEggs.addChild(new Hatchling(id));
      const { x, y, scale } = places[i]!;
      egg.position.set(x, y);
      egg.scale.set(scale);
      return egg;
    });
    ui.onClick(() => this.onBtnClose());
    if (wantsStillness()) return this.finish();
    ui.timer.frameLoop(elapsed => {
      ui.imgRays.rotation += (elapsed / TURN_ROUND_MS) * 2 * Math.PI;
    });
    // A copy is sorted, so the eggs keep their places on the screen. With ten eggs the last one
    // starts after 9 × 260 = 2340 ms.
    const order = [...this.eggs].sort((a, b) => a.order - b.order);
    for (const [i, egg] of order.entries())
      ui.timer.once(i * NEXT_MS, () =>
        egg.hatch(() => Sound.play('eggCracks'), i === order.length - 1 ? this.finish : undefined),
      );
  }

  /** Nobody leaves before he knows who has hatched. */
  override onBtnClose() {
    if (this.isDone) super.onBtnClose();
    else this.finish();
  }

  /**
   * An arrow function, because it is handed to hatch without its object. Both a tap and the last
   * egg may call it, so the first call wins and the sound plays once.
   */
  private readonly finish = () => {
    if (this.isDone) return;
    const { ui, petRefIds } = this;
    this.isDone = true;
    ui.lbSkip.text = '点击屏幕继续';
    for (const egg of this.eggs) if (!egg.isHatched) egg.settle();
    Sound.play('petHappy');
    if (petRefIds.length > 1) return;
    ui.lbLine.text = PetRefMgr.it.getPetRefById(petRefIds[0]!)!.hatched;
    ui.lbLine.visible = true;
  };

  override finalClose() {
    this.getArgs()[1]();
  }
}

/**
 * Centres each row on x = 375: three eggs stand at 195, 375 and 555, four at 105, 285, 465 and
 * 645. The rows lie at y = 270, 570 and 870.
 */
const rows = () =>
  ROWS.flatMap((count, row) =>
    Array.from({ length: count }, (_, i) => ({
      x: 375 + (i - (count - 1) / 2) * ACROSS,
      y: 270 + row * DOWN,
      scale: SMALL,
    })),
  );
