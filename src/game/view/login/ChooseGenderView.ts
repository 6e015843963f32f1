/*
 * Asks for a gender and hands the answer to the argument, or nothing when the player turns back.
 * Two buttons set the choice, which is held in one field until the confirm button sends it.
 * Whether a player is already in the game decides how the dialog may be closed and what is chosen
 * at first. The promise at the end wraps all this for callers that want to await an answer.
 */
import { net } from '@gen/net';
import { ChooseGenderViewUI } from '@gen/ui/login/ChooseGenderViewUI';
import { Gender } from '@/data/constants';
import { firstHead } from '@/data/firstHead';
import { GlobalData } from '@/data/GlobalData';
import { PathUtil } from '@/data/PathUtil';
import { LoginFault } from '@/login/LoginFault';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';

const { FEMALE, MALE } = net.CmdGenderEnum;
const figure = (gender: net.CmdGenderEnum) => PathUtil.getFigureUrl(firstHead(gender));

/** Without one he has gone back. */
type Chosen = (gender?: net.CmdGenderEnum) => void;

/** The player says who he is. */
export class ChooseGenderView extends BaseMediator<ChooseGenderViewUI, Chosen> {
  static readonly NAME = 'ChooseGenderView';

  private gender: net.CmdGenderEnum = FEMALE;

  /** Who plays already may leave it at that. */
  private readonly canLeave = GlobalData.player.playerId > 0;

  init() {
    this.toDialog(!this.canLeave, this.canLeave);
    this.setViewComponent(new ChooseGenderViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    // Who has an account already finds it on the login screen.
    if (!this.canLeave) ui.btnClose.onClick(() => this.answer());
    ui.imgFemale.skin = figure(FEMALE);
    ui.imgMale.skin = figure(MALE);
    ui.lbFemale.text = Gender[FEMALE]!;
    ui.lbMale.text = Gender[MALE]!;
    ui.btnFemale.onClick(() => this.choose(FEMALE));
    ui.btnMale.onClick(() => this.choose(MALE));
    ui.btnConfirm.onClick(() => this.answer(this.gender));
    // Goes through choose, so the field and both buttons agree from the start.
    this.choose(this.canLeave ? GlobalData.player.gender : FEMALE);
  }

  /**
   * Closes first and calls back second, so the caller goes on with the dialog already dismissed.
   */
  private answer(gender?: net.CmdGenderEnum) {
    this.onBtnClose();
    this.getArgs()(gender);
  }

  private choose(gender: net.CmdGenderEnum) {
    this.gender = gender;
    this.ui.btnFemale.selected = gender === FEMALE;
    this.ui.btnMale.selected = gender === MALE;
  }
}

/**
 * Leaving rejects with a LoginFault, so a caller that awaits the gender stops there and can treat
 * it like other login faults. The test is for truth, so a gender of 0 would count as leaving.
 */
export const askGender = () =>
  new Promise<net.CmdGenderEnum>((choose, leave) =>
    ViewMgr.it.push(ChooseGenderView, gender => (gender ? choose(gender) : leave(new LoginFault('')))),
  );
