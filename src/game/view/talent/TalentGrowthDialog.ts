import { CmdCode } from '@gen/net';
import { CommonConsumeItemScript } from '@/game/view/common/script/CommonConsumeItemScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Button, ClickEvent, Label, List, UIComponent, View } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { type Gain, gainsOf } from './gains';
import type { TalentAdditionItem } from './item/TalentAdditionItem';
import { showPowerUp } from './showPowerUp';
import type { Growth } from './TalentAttrUtil';
import { TalentProxy } from './TalentProxy';

/** The nodes of the prefab `TalentGrowth`. */
interface GrowthUI extends View {
  listGain: List<TalentAdditionItem, Gain>;
  boxCost: UIComponent;
  lbNote: Label;
  btnGrow: Button;
}

/** The next step of a way to grow. */
export interface GrowthStep {
  /** How he will have grown then. */
  changed: Partial<Growth>;
  cost: ItemVO;
  code: CmdCode;
  take(): Promise<unknown>;
}

/** A way in which one talent grows: what the next step brings, what it costs, and the step itself. */
export abstract class TalentGrowthDialog<UI extends GrowthUI> extends BaseMediator<UI, number> {
  /** What the button says. */
  protected abstract get verb(): string;

  /** Or why there is none now. */
  protected abstract get step(): GrowthStep | string;

  /** Where he stands. */
  protected abstract drawState(): void;

  /** The reply has come. */
  protected onTaken(_reply: unknown) {}

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    UIHelper.bindClick(this.ui.btnGrow, event => this.take(event));
  }

  protected get talent() {
    return TalentProxy.re.getTalentInfoVO(this.getArgs())!;
  }

  override draw() {
    const { listGain, boxCost, lbNote, btnGrow } = this.ui;
    const { step } = this;
    this.drawState();
    const isOpen = typeof step !== 'string';
    boxCost.visible = isOpen;
    lbNote.text = isOpen ? '' : step;
    btnGrow.skin = isOpen ? 'btn-yellow' : 'btn-grey';
    listGain.array = gainsOf(this.getArgs(), isOpen ? step.changed : undefined).slice(0, 4);
    btnGrow.label = this.verb;
    if (!isOpen) return;
    boxCost.getComponent(CommonConsumeItemScript)!.setData(step.cost);
    boxCost.find<Label>('lbPrefabNum')!.text = step.cost.heldOfCount;
  }

  private async take({ target }: ClickEvent) {
    const { step } = this;
    if (typeof step === 'string') return UIHelper.showTips(step);
    if (!ItemUtils.checkAndShowConsumeEnough([step.cost], this.getMediatorName())) return;
    BeMgr.it.bindCode(target, step.code);
    const reply = await showPowerUp(this.getArgs(), step.take);
    if (!this.isOpen) return;
    this.draw();
    this.onTaken(reply);
  }
}
