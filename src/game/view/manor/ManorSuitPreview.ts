/*
 * Shows one suit as a list with owned counts and as furniture laid out in an area, together with
 * the reward for completing it. List and stage are built once; when a reward is taken, only the
 * reward part is drawn again, from the state that ManorProxy holds.
 */
import { CmdCode } from '@gen/net';
import type { ManorSuitRef } from '@gen/refs';
import { ManorSuitPreviewUI } from '@gen/ui/manor/ManorSuitPreviewUI';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { ManorRewardRefMgr } from '@/data/ref/ManorRewardRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorArea } from './ManorArea';
import { ManorProxy } from './ManorProxy';
import { areasOf, settle, suitFurniture } from './manorRules';
import { takeReward } from './takeReward';

const SCALE = 0.76;
const TOP = 56;

/** A whole suit as it looks in the manor, and the reward for having it. */
export class ManorSuitPreview extends BaseMediator<ManorSuitPreviewUI, ManorSuitRef> {
  static readonly NAME = 'ManorSuitPreview';

  init() {
    this.toDialog();
    this.setViewComponent(new ManorSuitPreviewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ManorTakeReward];
  }

  override handleNotification() {
    this.drawReward();
  }

  override onInitUI() {
    const { lbRatio, list, btnTake } = this.ui;
    const { id, name, ratio } = this.getArgs();
    this.setTitle(`${name}套装`);
    lbRatio.text = `集齐后店铺收益+${ratio / 100}%`;
    list.renderHandler = ({ cell }, _, refId: number) => cell.setData(refId, ItemProxy.re.getCount(refId));
    list.array = suitFurniture(id).map(({ refId }) => refId);
    btnTake.onClick(event => takeReward(this.reward, event));
    this.drawStage();
    this.drawReward();
  }

  private get reward() {
    // Each suit shown here needs a reward entry, as `drawReward` fails without one.
    return ManorRewardRefMgr.it.getRewardOfSuit(this.getArgs().id)!;
  }

  private drawStage() {
    const { boxStage } = this.ui;
    const pieces = suitFurniture(this.getArgs().id);
    // The last piece decides, and of its areas the last one is taken: if it may stand in 1, 2 and
    // 3, the suit is shown in area 3.
    const [areaId] = areasOf(pieces.at(-1)!.areaRange).slice(-1);
    const area = boxStage.addChild(new ManorArea(ManorAreaRefMgr.it.getRef(areaId!)!));
    // The preview shows the area open, whether or not the player has unlocked it.
    area.lock(false);
    area.scale.set(SCALE);
    area.position.set(boxStage.width / 2, TOP);
    area.draw(
      settle(
        areaId!,
        pieces.map(({ refId }) => refId),
      ),
    );
  }

  private drawReward() {
    const { reward1, reward2, btnTake } = this.ui;
    const { refId, reward, count, suitId } = this.reward;
    const items = ItemUtils.design2itemList(reward);
    reward1.setData(items[0]!);
    reward2.setData(items[1]!);
    const taken = ManorProxy.re.hasReward(refId);
    // With a count of 8, owning 7 kinds leaves the button grey and 8 turn it green. Once taken, it
    // is grey again.
    const canTake = !taken && ManorProxy.re.countCollected(suitId) >= count;
    btnTake.skin = canTake ? 'btn-green' : 'btn-grey';
    btnTake.label = taken ? '已领取' : '领取套装奖励';
    // Only a taken reward disables the button. For an incomplete suit it is merely grey, and a tap
    // still reaches `takeReward`.
    btnTake.disabled = taken;
  }
}
