import { net } from '@gen/net';
import { ChooseGenderViewUI } from '@gen/ui/login/ChooseGenderViewUI';
import { Gender } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';

type Chosen = (gender: net.CmdGenderEnum) => void;

/** The player says who he is. */
export class ChooseGenderView extends BaseMediator<ChooseGenderViewUI, Chosen> {
  static readonly NAME = 'ChooseGenderView';

  private gender = net.CmdGenderEnum.FEMALE;

  init() {
    this.toDialog(true, false);
    this.setViewComponent(new ChooseGenderViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { FEMALE, MALE } = net.CmdGenderEnum;
    ui.btnClose.visible = false;
    ui.lbFemale.text = Gender[FEMALE]!;
    ui.lbMale.text = Gender[MALE]!;
    ui.btnFemale.onClick(() => this.choose(FEMALE));
    ui.btnMale.onClick(() => this.choose(MALE));
    ui.btnConfirm.onClick(() => {
      this.onBtnClose();
      this.getArgs()(this.gender);
    });
    const { playerId, gender } = GlobalData.player;
    this.choose(playerId ? gender : FEMALE);
  }

  private choose(gender: net.CmdGenderEnum) {
    this.gender = gender;
    this.ui.btnFemale.selected = gender === net.CmdGenderEnum.FEMALE;
    this.ui.btnMale.selected = gender === net.CmdGenderEnum.MALE;
  }
}

export const askGender = () => new Promise<net.CmdGenderEnum>(chosen => ViewMgr.it.push(ChooseGenderView, chosen));
