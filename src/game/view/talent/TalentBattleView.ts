/*
 * Shows one partner on a sheet with two pages of its own, levels and skills, and tags that open
 * further dialogs. The partner shown is held in talentRefId, which show replaces when the player
 * swipes or taps an arrow; buttons bound once at the start read it through a closure and so follow
 * the change. The open page has no field but is read from the visibility of the skill list. Level,
 * ticks and player level together give a target level, on which the label, the gains, the price
 * and the command all rest.
 */
import { CmdCode, type net } from '@gen/net';
import { TalentBattleViewUI } from '@gen/ui/talent/TalentBattleViewUI';
import { CGuideUid, eAttributeType, eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { PathUtil } from '@/data/PathUtil';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TalentLevelRefMgr } from '@/data/ref/TalentGrowthRefs';
import { UserLocalStore } from '@/data/UserLocalStore';
import { bindView } from '@/game/view/common/bindView';
import { leadTo } from '@/game/view/common/leadTo';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { CommonConsumeItemScript } from '@/game/view/common/script/CommonConsumeItemScript';
import { NumberRollScript } from '@/game/view/common/script/NumberRollScript';
import { showIconLock, showTickLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { RPVehiclePath } from '@/game/view/vehicle/vehicleCtrl';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent, Finger, Label } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { type ViewClass, ViewMgr } from '@/qj/window/ViewMgr';
import { attrText, gainsOf } from './gains';
import { breathe, hop, speak } from './liveliness';
import { showPowerUp } from './showPowerUp';
import { TalentAureoleDialog } from './TalentAureoleDialog';
import { TalentBattleInfoDialog } from './TalentBattleInfoDialog';
import { TalentBookDialog } from './TalentBookDialog';
import { TalentFettersDialog } from './TalentFettersDialog';
import { TalentFurtherDialog } from './TalentFurtherDialog';
import { TalentPotentialView } from './TalentPotentialView';
import { TalentProxy } from './TalentProxy';
import { TalentRebuildDialog } from './TalentRebuildDialog';
import { TalentStudyDialog } from './TalentStudyDialog';
import { TalentTrainingDialog } from './TalentTrainingDialog';
import { RPTalentPath } from './talentCtrlFn';
import { topLevelOf } from './talentGrowth';

interface Tag {
  name: string;
  /** What opens; the first two are pages of the sheet itself. */
  dialog?: ViewClass;
  /**
   * Left out for tags that need no opening check; select then pushes the dialog straight away.
   */
  fnId?: number;
  badge?: (talentRefId: number) => string;
}

const LEVEL = 0;
const SKILLS = 1;
/**
 * The least sideways way of a finger that counts as a swipe.
 */
const SWIPE = 90;
const CLOSED_ALPHA = 0.45;
const { operate, maxAtk, maxHp } = eAttributeType;
const SKILL_TYPES = [0, 1, 2, 3, 4] as net.CmdTalentSkillType[];

/** One partner: who he is, what he can do, and every way in which he grows. */
export class TalentBattleView extends BaseMediator<TalentBattleViewUI, number> {
  static readonly NAME = 'TalentBattleView';
  static readonly fnId = eOpenRefId.talent;

  /**
   * Starts from the argument and then goes its own way. After a swipe getArgs() still names the
   * partner the view was opened with, so code here must read this field.
   */
  private talentRefId = 0;
  /**
   * The order matters: LEVEL and SKILLS point at the first two entries, and select finds a tag by
   * its position, which is also what gets saved. New tags belong after those two.
   */
  private readonly tags: Tag[] = [
    { name: Language.w30, badge: RPTalentPath.level },
    { name: Language.w44 },
    { name: Language.w31, dialog: TalentFurtherDialog, badge: RPTalentPath.star },
    { name: Language.w34, dialog: TalentTrainingDialog, fnId: eOpenRefId.talentTraining, badge: RPTalentPath.training },
    { name: '研读', dialog: TalentStudyDialog },
    { name: '潜能', dialog: TalentPotentialView },
    { name: Language.w32, dialog: TalentAureoleDialog, fnId: eOpenRefId.talentAureole, badge: RPTalentPath.aureole },
  ];

  init() {
    this.talentRefId = this.getArgs();
    this.setViewComponent(new TalentBattleViewUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid153, () => this.ui.btnLevelUp);
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.PlayerBc, NotifyName.FIGHT_ATTR_CHANGE];
  }

  private get talent() {
    return TalentProxy.re.getTalentInfoVO(this.talentRefId)!;
  }

  override onInitUI() {
    const { ui } = this;
    ui.lbPower.addComponent(NumberRollScript).format = MathUtil.brief;
    // A function and not a value, because these buttons are bound once while the partner may
    // change under them.
    const id = () => this.talentRefId;
    bindView(ui.btnFetters, TalentFettersDialog, id);
    bindView(ui.btnRebuild, TalentRebuildDialog, id);
    bindView(ui.boxAttr, TalentBattleInfoDialog, id);
    showIconLock(ui.btnBook, OpenMgr.it.opensAt(eOpenRefId.talentBook));
    UIHelper.bindClick(ui.btnBook, event => {
      if (OpenMgr.it.checkTipsOpen(eOpenRefId.talentBook, event)) ViewMgr.it.push(TalentBookDialog);
    });
    leadTo(ui.btnVehicle, eGetWayType.VEHICLE_GARAGE, id);
    leadTo(ui.btnPet, eGetWayType.PetBag, id);
    UIHelper.bindClick(ui.btnOnBattle, event => this.switchBattle(event));
    UIHelper.bindClick(ui.btnLevelUp, event => this.levelUp(event));
    const steps = UserLocalStore.get(UserLocalStore.Talent_Level_Steps);
    // A remembered tick returns only if its function is open, and the saved text can match just
    // one of the two.
    ui.checkTen.selected = steps === '10' && OpenMgr.it.checkOpenId(eOpenRefId.talentTen);
    ui.checkHundred.selected = steps === '100' && OpenMgr.it.checkOpenId(eOpenRefId.talentHundred);
    ui.checkTen.onChange = () => this.choose(ui.checkTen, ui.checkHundred, eOpenRefId.talentTen);
    ui.checkHundred.onChange = () => this.choose(ui.checkHundred, ui.checkTen, eOpenRefId.talentHundred);
    ui.imgBubble.scale.x = -1;
    ui.boxFigure.mouseEnabled = true;
    ui.boxFigure.onClick(() => this.speak());
    ui.boxFigure.touchHandler = { up: finger => this.swipe(finger) };
    for (const [button, step] of [
      [ui.btnLeft, -1],
      [ui.btnRight, 1],
    ] as const) {
      button.visible = this.ids.length > 1;
      UIHelper.bindClick(button, () => this.step(step));
    }
    breathe(ui.imgTalent);
    // show comes before select: it sets the handler that renders the tags, and select then fills
    // their list.
    this.show(this.talentRefId);
    this.select(Number(UserLocalStore.get(UserLocalStore.Talent_Select_Tag)) || LEVEL);
  }

  /** Somebody else steps into the room. */
  private show(talentRefId: number) {
    const { ui } = this;
    this.talentRefId = talentRefId;
    const { ref } = this.talent;
    ui.titleName.text = ref.name;
    ui.lbTitle1.text = ref.title;
    ui.room.trade = ref.trade;
    PathUtil.getPaintingLargeBg(ref, true, ui.imgTalent);
    // The power jumps to the newcomer's number. draw, called at the end, then rolls to that same
    // number, so a roll has a way to go only when the power of the partner on view changes.
    ui.lbPower.getComponent(NumberRollScript)!.jumpTo(this.talent.power);
    this.speak(ref.line1);
    ui.listTag.renderHandler = (cell, index, { name, badge, fnId = 0 }: Tag) => {
      cell.setTitle(name);
      cell.alpha = OpenMgr.it.checkOpenId(fnId) ? 1 : CLOSED_ALPHA;
      cell.selected = index === this.page;
      cell.onSelect = () => this.select(index);
      if (badge) RPMgr.setNode(cell, badge(talentRefId));
    };
    RPMgr.setNode(ui.btnOnBattle, RPTalentPath.lineUp(talentRefId));
    RPMgr.setNode(ui.btnVehicle, RPVehiclePath.driver(talentRefId));
    this.draw();
  }

  private get page() {
    return this.ui.listSkill.visible ? SKILLS : LEVEL;
  }

  private select(index: number) {
    const { listSkill, boxLevel, listTag } = this.ui;
    const { dialog, fnId } = this.tags[index]!;
    // A tag with a dialog leaves the page as it is and is not saved, so the index saved here is
    // either 0 or 1.
    if (dialog) {
      if (!fnId || OpenMgr.it.checkTipsOpen(fnId)) ViewMgr.it.push(dialog, this.talentRefId);
    } else {
      listSkill.visible = index === SKILLS;
      boxLevel.visible = index === LEVEL;
      UserLocalStore.set(UserLocalStore.Talent_Select_Tag, String(index));
    }
    // Filled again even after a dialog tag, so that the mark goes back to the page that is really
    // visible.
    listTag.array = this.tags;
  }

  override draw() {
    const { ui, talent, talentRefId } = this;
    const total = FightUtil.getTalentAttrs(talentRefId);
    ui.stars.show(talent.star);
    ui.btnOnBattle.find<Label>('lbEntry')!.text = talent.onBattle ? Language.p757 : Language.p758;
    ui.lbPower.getComponent(NumberRollScript)!.rollTo(talent.power);
    ui.lbOperate.text = attrText(total, operate);
    ui.lbQualification.text = String(talent.qualification);
    ui.lbAtk.text = attrText(total, maxAtk);
    ui.lbHp.text = attrText(total, maxHp);
    ui.listSkill.array = SKILL_TYPES.map(skillType => ({ talentRefId, skillType }));
    this.drawLevel();
  }

  private get topLevel() {
    return topLevelOf(GlobalData.player.level);
  }

  /** As far as the ticks say, and no further than he may go. */
  private get targetLevel() {
    // At level 95 with the tick for ten and a cap of 100 this gives 100, not 105. At the cap it
    // equals the level, and a level above the cap gives a target below it, which cost and levelUp
    // both allow for.
    return Math.min(this.talent.level + this.steps, this.topLevel);
  }

  private get steps() {
    const { checkTen, checkHundred } = this.ui;
    return checkHundred.selected ? 100 : checkTen.selected ? 10 : 1;
  }

  private get cost() {
    const { level } = this.talent;
    // The upper end is held at the present level or above: at level 100 with a cap of 90 the range
    // is 100 to 100, not 100 to 90.
    return new ItemVO(
      eCURRENCY_INITIAL_TYPE.DOLLAR,
      TalentLevelRefMgr.it.getCost(level, Math.max(this.targetLevel, level)),
    );
  }

  private drawLevel() {
    const { ui, targetLevel, talentRefId } = this;
    const { level } = this.talent;
    const isFull = level >= this.topLevel;
    ui.lbLevel.text = isFull ? `${level}级` : `${level}级 › ${targetLevel}级`;
    ui.lbCap.text = `上限 ${this.topLevel}级`;
    showTickLock(ui.checkTen, eOpenRefId.talentTen);
    showTickLock(ui.checkHundred, eOpenRefId.talentHundred);
    // At the cap there is no next level to compare with, so undefined goes in. Of the gains, the
    // first four are shown.
    ui.listGain.array = gainsOf(talentRefId, isFull ? undefined : { level: targetLevel }).slice(0, 4);
    ui.btnLevelUp.skin = isFull ? 'btn-grey' : 'btn-yellow';
    ui.btnLevelUp.labelY = isFull ? -4 : -22;
    ui.boxCost.visible = !isFull;
    ui.boxCost.getComponent(CommonConsumeItemScript)!.setData(this.cost);
  }

  private choose(chosen: { selected: boolean }, other: { selected: boolean }, fnId: number) {
    // A tick on a closed function is taken back first, and only a tick that stands clears the
    // other. steps is read after both, so the saved number and the redrawn target agree with what
    // is ticked.
    if (chosen.selected && !OpenMgr.it.checkTipsOpen(fnId)) chosen.selected = false;
    if (chosen.selected) other.selected = false;
    UserLocalStore.set(UserLocalStore.Talent_Level_Steps, this.steps);
    this.drawLevel();
  }

  private async levelUp({ target }: ClickEvent) {
    const { targetLevel, talentRefId } = this;
    if (targetLevel <= this.talent.level) return UIHelper.showTips(Language.p763);
    if (!ItemUtils.checkAndShowConsumeEnough([this.cost])) return;
    BeMgr.it.bindCode(target, CmdCode.TalentLevelUp);
    await showPowerUp(talentRefId, () => TalentProxy.re.sendTalentLevelUp(talentRefId, targetLevel));
    // The view may have been closed during the wait.
    if (this.isOpen) hop(this.ui.imgTalent);
  }

  /** A full line-up makes room by letting its weakest member rest. */
  private switchBattle(event: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.talentFormation, event)) return;
    const { re } = TalentProxy;
    const { onBattle, ref } = this.talent;
    const lineUp = re.getTypeTalentInfoVOs1(true).sort((a, b) => a.power - b.power);
    BeMgr.it.bindCode(event.target, CmdCode.TalentOnBattle);
    const { maxTalentNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)!;
    // A member of the line-up can rest whether it is full or not, and with 4 of 5 places taken a
    // newcomer joins at once. The question below is for a newcomer to a full line-up.
    if (onBattle || lineUp.length < maxTalentNum) return re.sendTalentOnBattle(ref.refId, !onBattle);
    const [weakest] = lineUp;
    // The weakest leaves before the newcomer enters, since there is no place until then. If the
    // first command is rejected, the function ends there and the second is not sent.
    UIHelper.showConfirmView(`${Language.p267}，让${weakest!.ref.name}歇会儿，换${ref.name}上？`, async () => {
      await re.sendTalentOnBattle(weakest!.talentRefId, false);
      await re.sendTalentOnBattle(ref.refId, true);
    });
  }

  /**
   * Called without a text it alternates: if the first line is in the bubble the second follows,
   * otherwise the first. The default is worked out at each call from what the label says then.
   * show passes line1, so a newcomer begins with it.
   */
  private speak(
    text = this.ui.lbSpeech.text === this.talent.ref.line1 ? this.talent.ref.line2 : this.talent.ref.line1,
  ) {
    speak(this.ui.boxSpeech, this.ui.lbSpeech, text);
  }

  private swipe(finger: Finger) {
    const way = finger.x - finger.startX;
    // A way of -120, to the left, leads to the next partner and +120 to the one before; 60 on
    // either side does nothing.
    if (Math.abs(way) >= SWIPE) this.step(way < 0 ? 1 : -1);
  }

  /** All partners, the strongest first. */
  private get ids() {
    return TalentProxy.re.talentInfoVOs.sort((a, b) => b.power - a.power).map(talent => talent.talentRefId);
  }

  private step(way: 1 | -1) {
    const { ids } = this;
    // at() takes negative places, which closes the ring: of 4 partners, one back from place 0 is
    // -1, the last, and one on from place 3 is 4 % 4 = 0, the first. The order is read afresh,
    // because power may have changed since the last step.
    if (ids.length > 1) this.show(ids.at((ids.indexOf(this.talentRefId) + way) % ids.length)!);
  }
}
