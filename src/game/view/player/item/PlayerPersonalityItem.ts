/*
 * Shows one designation in a list and lets the player change it. The owner calls setData for the
 * item and updateState for the button; until the latter is called the state is missing and a press
 * does nothing. The item doesn't change its own state after a request, so the owner has to call
 * updateState again.
 */
import { CmdCode, net } from '@gen/net';
import type { DesignationRef } from '@gen/refs';
import { PlayerPersonalityItemUI } from '@gen/ui/player/item/PlayerPersonalityItemUI';
import { Language } from '@/data/Language';
import { PlayerProxy } from '@/data/PlayerProxy';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TitleState } from '@/game/view/identity/titles';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';

const { designation } = net.CmdPlayerPersonalityType;
const { missing, held, worn, active } = TitleState;

/** A designation as an item, with the button that activates it, puts it on or takes it off. */
export class PlayerPersonalityItem extends PlayerPersonalityItemUI {
  refId = -1;
  private state = missing;

  constructor() {
    super();
    this.btn.onClick(({ target }) => this.act(target));
  }

  setData({ designationRefId }: DesignationRef) {
    this.refId = designationRefId;
    this.uiItem.setData(new ItemVO(designationRefId));
    this.uiItem.setLabNum('');
    this.uiItem.showTipsEnable = false;
  }

  updateState(state: TitleState) {
    this.state = state;
    const isActive = state === worn || state === active;
    // Worn and active differ in label and colour of the button but share the green text. Held and
    // missing share a label, and only the skin tells them apart.
    this.btn.label = state === worn ? Language.p626 : state === active ? Language.p627 : Language.p625;
    this.btn.skin = state === missing ? 'btn-grey' : state === worn ? 'btn-blue' : 'btn-yellow';
    this.imgUse.visible = state === worn;
    this.lbState.text = isActive ? Language.p286 : state === held ? Language.p287 : '';
    this.lbState.color = isActive ? '#57A74F' : '#EA4D49';
  }

  select(chosen: boolean) {
    this.imgSelect.visible = chosen;
  }

  private async act(target: UIComponent) {
    // Both are copied before the first await, so new data set meanwhile can't change what is sent.
    const { refId, state } = this;
    if (refId <= 0 || state === missing) return;
    if (state === held) {
      if (PlayerProxy.re.getDesignationInfo(refId)?.active) return UIHelper.showTips(Language.p1010);
      BeMgr.it.bindCode(target, CmdCode.ActiveDesignation);
      await PlayerProxy.re.requestActiveDesignation(refId);
    }
    // A held one arrives here after its activation and is put on in the same press. Taking off
    // sends 0 in place of an id.
    BeMgr.it.bindCode(target, CmdCode.ChangePlayerPersonality);
    await PlayerProxy.re.requestChangePlayerPersonality(designation, state === worn ? 0 : refId);
  }
}
