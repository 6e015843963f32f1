/*
 * Shows the pet a talent wears and a list of pets to replace it, and passes the chosen id to the
 * callback in its arguments instead of sending the wear request itself. The checkbox decides
 * whether pets of other talents are listed, and its state is kept in UserLocalStore. Each draw
 * reads the worn pet and the list from PetProxy afresh and rebuilds the rows, so no pet data is
 * stored here. A click on a row ends in choose, which takes the pet, shows a tip or asks first.
 * Taking a pet off is the one change requested directly.
 */
import { CmdCode } from '@gen/net';
import { PetListViewUI } from '@gen/ui/pet/PetListViewUI';
import { eAttributeType, eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { GameUtil } from '@/game/view/common/GameUtil';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type Button, Label } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { PetListItem } from './item/PetListItem';
import type { PetInfoVO } from './PetInfoVO';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';

const { operate, minAtk, minHp } = eAttributeType;
const WAYS = [Way.PET_LOTTERY, Way.SilkRoad];
const ROW = 132;
const GAP = 10;
const BEFORE_TITLE = 24;
const AFTER_TITLE = 18;
const TITLE = 36;

type Args = [talentRefId: number, choose: (uniqueId: number) => void, isFirst?: boolean];

/** Chooses the pet that a talent wears. */
export class PetListView extends BaseMediator<PetListViewUI, Args> {
  static readonly NAME = 'PetListView';
  static readonly fnId = eOpenRefId.pet;

  /**
   * In drawn order, so an index counts the free and own pets first and then those of others; the
   * title between them is not counted. An index past the end gives undefined.
   */
  private rows: PetListItem[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new PetListViewUI());
  }

  override listNotificationInterests() {
    // Each of these can change which pets are held or who wears them.
    return [CmdCode.PetAddBc, CmdCode.PetWear, CmdCode.PetSell];
  }

  override onInitUI() {
    const { ui } = this;
    ui.checkAll.selected = UserLocalStore.getPetSelect();
    ui.checkAll.onChange = () => {
      UserLocalStore.setPetSelect(ui.checkAll.selected);
      this.draw();
    };
    UIHelper.bindClick(ui.btnOff, ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.PetWear);
      // The worn pet is looked up at the click, not when the handler is bound, so it is the
      // current one; there must be one by then.
      PetProxy.re.sendWear(this.worn!.uniqueId, 0);
    });
    ui.listWays.renderHandler = (cell: Button, _, way: Way) => {
      cell.label = GetAwayRefMgr.it.getGetAwayRefById(way)!.name;
      UIHelper.bindClick(cell, event => {
        // The window stays open when the way could not be entered.
        if (GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event)) this.onBtnClose();
      });
    };
    ui.listWays.array = WAYS;
  }

  private get talentRefId() {
    return this.getArgs()[0];
  }

  private get worn() {
    // Searches anew at each read, which is why draw and drawRows take it once into a local.
    return PetProxy.re.getPetInfoByTalentId(this.talentRefId);
  }

  getPetEquipBtn(index: number) {
    return this.rows[index];
  }

  override draw() {
    const { ui, talentRefId, worn } = this;
    const { re } = PetProxy;
    ui.boxCurrent.visible = !!worn;
    ui.lbNone.visible = !worn;
    if (worn) this.drawWorn(worn);
    const pets = ui.checkAll.selected ? re.getPetList(talentRefId) : re.getUnclaimedPetList();
    ui.boxEmpty.visible = !pets.length;
    ui.panel.visible = !!pets.length;
    this.drawRows([...pets].sort(PetUtil.getCommonSortResult));
  }

  private drawWorn(pet: PetInfoVO) {
    const { ui } = this;
    const { itemRefId, level, ref } = pet;
    const attrs = PetUtil.getPetAttribution(itemRefId, pet).calculateSelfRatio();
    const text = (type: eAttributeType) =>
      `${PetUtil.getPetAttrChineseName(type)} ${PetUtil.getPetAttrShowStr(attrs.getAttrVOByType(type))}`;
    ui.imgQuality.skin = PathUtil.getItemQualityBg(ref.order);
    ui.imgIcon.skin = new ItemVO(itemRefId).getItemIcon();
    ui.lbName.text = ref.name;
    ui.lbName.color = GameUtil.getOrderColor(ref.order);
    ui.lbLevel.text = `Lv.${level}`;
    ui.lbOwner.text = Language.Lang.lb38 + TalentProxy.re.getTalentInfoVO(pet.talentRefId)!.ref.name;
    ui.lbPower.text = `${Language.p411} ${MathUtil.brief(PetUtil.getPetPower(itemRefId, pet))}`;
    ui.lbOperate.text = text(operate);
    ui.lbAtk.text = text(minAtk);
    ui.lbHp.text = text(minHp);
  }

  /** Those who are free, then those whom another talent would have to give away. */
  private drawRows(pets: PetInfoVO[]) {
    const { panel } = this.ui;
    const { talentRefId, worn } = this;
    // Rows are not reused: the old ones and the title are detached and destroyed before new ones
    // are built.
    for (const child of panel.removeChildren()) child.destroy();
    this.rows = [];
    const power = worn && PetUtil.getPetPower(worn.itemRefId, worn);
    // A free pet has talentRefId 0 and the talent's own pet has his id; both belong to the first
    // group.
    const isOthers = (pet: PetInfoVO) => pet.talentRefId > 0 && pet.talentRefId !== talentRefId;
    let y = 0;
    const add = (pet: PetInfoVO, compared?: number) => {
      const row = panel.addChild(new PetListItem());
      row.setData(pet, compared);
      row.y = y;
      y += ROW + GAP;
      // Compares objects, not ids. This holds because the list and worn come from the same map
      // within one draw; PetProxy puts a new object in place when a pet changes.
      const isOwn = pet === worn;
      row.btnEquip.skin = isOwn ? 'btn-grey' : 'btn-yellow';
      row.lbBtnName.text = isOwn ? Language.p987 : this.getArgs()[2] ? Language.p803 : Language.p802;
      UIHelper.bindClick(row.btnEquip, ({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.PetWear);
        this.choose(pet);
      });
      this.rows.push(row);
    };
    // Rows of this group get the worn pet's power to compare with, or undefined when nothing is
    // worn; the rows of others below get none.
    for (const pet of pets) if (!isOthers(pet)) add(pet, power);
    const others = pets.filter(isOthers);
    if (!others.length) return;
    // With two rows above, y is 2 × (132 + 10) = 284; the title then stands at 284 + 24 = 308 and
    // the first row below it at 308 + 36 + 18 = 362.
    y += BEFORE_TITLE;
    const title = { style: 'rowTitle', text: '别的伙伴佩戴着', y, width: panel.width, height: TITLE, align: 'center' };
    panel.addChild(Object.assign(new Label(), title));
    y += TITLE + AFTER_TITLE;
    for (const pet of others) add(pet);
  }

  /**
   * A free pet is taken at once. One that this talent already wears gives a tip and leaves the
   * window open. One worn by another is taken only through the callback of the question, so
   * refusing changes nothing.
   */
  private choose({ uniqueId }: PetInfoVO) {
    const owner = PetProxy.re.getPetOwner(uniqueId);
    const take = () => {
      this.getArgs()[1](uniqueId);
      this.onBtnClose();
    };
    if (!owner) return take();
    if (owner.talentRefId === this.talentRefId) return UIHelper.showTips(Language.c40 + Language.t39);
    UIHelper.showConfirmView(`它现在跟着${owner.ref.name}，要换过来吗？`, take);
  }
}
