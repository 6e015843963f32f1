/*
 * Shows one pet with its wearer and three ways to grow, and the player's other kinds of pet around
 * it. `uniqueId` picks the pet and `page` the way of growing; draw() reads both and passes the
 * details to drawWearer() and drawStep(). Growing goes through the entry of STEPS for the page,
 * which describes the step and also carries it out in take(). Handlers such as stroke() and
 * reset() need a pet, and draw() hides their controls when there is none.
 */
import { CmdCode, net } from '@gen/net';
import { PetDetailViewUI } from '@gen/ui/pet/PetDetailViewUI';
import { CGuideUid, eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { bindView } from '@/game/view/common/bindView';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { drawHead } from '@/game/view/talent/drawHead';
import { utter } from '@/game/view/talent/liveliness';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { Sound } from '@/sound/Sound';
import { hatch } from './hatch';
import { PetBag } from './PetBag';
import { PetBookView } from './PetBookView';
import type { PetInfoVO } from './PetInfoVO';
import { PetListView } from './PetListView';
import { PetLotteryView } from './PetLotteryView';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';
import { isGrown } from './petRules';
import { breakStep, levelStep, MANY, soulStep } from './petSteps';
import { SelectTalentDialog } from './SelectTalentDialog';

/**
 * STEPS, CODES, `tabs` and the icons in grow() share one order: level, soul, break. `page` is an
 * index into all of them, so a new way of growing needs its entry at the same place in each.
 */
const STEPS = [levelStep, soulStep, breakStep];
const [LEVEL, SOUL] = [0, 1];
const CODES = [CmdCode.PetLevelUp, CmdCode.PetInject, CmdCode.PetBreak];

/** `forTalent` is whose pet it is, where the player comes from him. */
type Args = [uniqueId: number, forTalent?: number] | undefined;

/** The garden: one pet on its cushion, with all ways in which it grows, and the nest beside it. */
export class PetDetailView extends BaseMediator<PetDetailViewUI, Args> {
  static readonly NAME = 'PetDetailView';
  static readonly fnId = eOpenRefId.pet;

  private uniqueId = 0;
  private page = LEVEL;

  init() {
    // An id from the opener wins over the stored choice. If neither leads to a pet that the player
    // has, `pet` falls back on the first in the sorted list.
    this.uniqueId = this.getArgs()?.[0] ?? Number(UserLocalStore.get(UserLocalStore.PetChoice));
    this._atlasNames = ['pet', 'talent'];
    this.setViewComponent(new PetDetailViewUI());
  }

  override collectGuideNode() {
    // A player without pets sees the other button, so the guide has to point there. It is a
    // function because the answer can change while the window is open.
    this.setGuideUI(CGuideUid.uid162, () => (this.pet ? this.ui.btnHatch : this.ui.btnFirst));
  }

  override listNotificationInterests() {
    const { ItemBc, PetAddBc, PetLevelUp, PetInject, PetInjectUp, PetBreak, PetReset, PetSell, PetWear } = CmdCode;
    const pets = [PetAddBc, PetLevelUp, PetInject, PetInjectUp, PetBreak, PetReset, PetSell, PetWear];
    return [ItemBc, CmdCode.WishTree, ...pets];
  }

  private get pets() {
    return PetProxy.re.all.sort(PetUtil.getCommonSortResult);
  }

  /** The one that the player chose last, or the strongest. */
  private get pet(): PetInfoVO | undefined {
    return PetProxy.re.getPetInfoByUniqueId(this.uniqueId) ?? this.pets[0];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = PetProxy;
    this.fitItemsTopHeight = [ui.boxTop];
    showCurrencies(ui, [Item.PET_TICKET, Item.PetExp, Item.PetInjectCost]);
    bindView(ui.btnBook, PetBookView);
    bindView(ui.btnBag, PetBag);
    UIHelper.bindClick(ui.btnReset, event => this.reset(event));
    for (const button of [ui.btnHatch, ui.btnFirst]) UIHelper.bindClick(button, event => this.toNest(event));
    RPMgr.setNode(ui.btnBook, re.getRPPathLotteryBook());
    RPMgr.setNode(ui.btnHatch, re.getRPPathLotteryOne());
    for (const [page, button] of this.tabs.entries()) button.onClick(() => this.choose(page));
    UIHelper.bindClick(ui.btnWearer, () => this.change());
    UIHelper.bindClick(ui.btnGrow, event => this.grow(event, 1));
    UIHelper.bindClick(ui.btnMany, event => this.grow(event, MANY));
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView('灵宠园', HELP));
    ui.boxTouch.onClick(() => this.stroke());
    ui.imgBubble.scale.x = -1;
    ui.boxSpeech.visible = false;
    ui.listPets.renderHandler = (cell, _, pet: PetInfoVO) => cell.show(pet, pet === this.pet);
    ui.listPets.onSelect = (_, { uniqueId }) => {
      this.uniqueId = uniqueId;
      // The choice is stored, so the garden opens with this pet next time unless the opener names
      // another.
      UserLocalStore.set(UserLocalStore.PetChoice, uniqueId);
      this.draw();
    };
  }

  private toNest(event: ClickEvent) {
    // A free hatch happens at once from here; otherwise the nest's own window opens.
    if (PetProxy.re.hasPetFreeLottery()) hatch(net.WishTreeCostType.FreeSummon, event);
    else ViewMgr.it.push(PetLotteryView);
  }

  private get tabs() {
    const { btnLevel, btnSoul, btnBreak } = this.ui;
    return [btnLevel, btnSoul, btnBreak];
  }

  private choose(page: number) {
    this.page = page;
    this.draw();
  }

  override draw() {
    const { ui, pets, pet } = this;
    const { re } = PetProxy;
    const isFree = re.hasPetFreeLottery();
    ui.btnHatch.label = ui.btnFirst.label = isFree ? '免费孵化' : '去孵化';
    ui.boxPet.visible = ui.boxPlate.visible = ui.pet.visible = ui.boxTouch.visible = ui.btnHatch.visible = !!pet;
    ui.boxNone.visible = !pet;
    ui.btnReset.visible = !!pet;
    // Each other kind comes once, and the kind on the cushion not at all: with two of kind A,
    // three of B and an A shown, just one B gathers.
    const others = new Set(pets.filter(other => other.itemRefId !== pet?.itemRefId).map(other => other.itemRefId));
    ui.boxGarden.gather([...others]);
    // What follows needs a pet. The garden and both hatch buttons are already up to date here.
    if (!pet) return;
    // Holds on to a pet found by the fallback. Otherwise growth or a new pet could change the
    // sorting and swap the one on the cushion.
    this.uniqueId = pet.uniqueId;
    ui.pet.show(pet.itemRefId);
    ui.lbName.text = pet.ref.name;
    ui.stars.show(pet.breakLevel);
    ui.listPets.array = pets;
    this.drawWearer(pet);
    this.drawStep(pet);
  }

  private drawStep(pet: PetInfoVO) {
    const { ui } = this;
    for (const [page, button] of this.tabs.entries()) {
      button.selected = page === this.page;
      // The open page shows its own button, so a dot marks only the other tabs, where a step can
      // be paid for.
      RPMgr.setIcon(page !== this.page && STEPS[page]!(pet).isPayable, button);
    }
    const step = STEPS[this.page]!(pet);
    ui.listAttr.visible = this.page !== SOUL;
    ui.listSoul.visible = this.page === SOUL;
    // Souls have a list of their own; the other two pages share one.
    (this.page === SOUL ? ui.listSoul : ui.listAttr).array = step.gains;
    ui.lbHint.text = step.hint;
    ui.btnMany.visible = step.hasMany;
    ui.btnGrow.x = step.hasMany ? 408 : 254;
    // The right edge stays at 726: beside the second button this one is 318 wide, alone it is 472.
    ui.btnGrow.width = 726 - ui.btnGrow.x;
    ui.btnGrow.label = step.label;
    // The label moves up to leave room for the cost below it.
    ui.btnGrow.labelY = step.cost ? -22 : -4;
    ui.btnGrow.skin = step.isFull ? 'btn-grey' : 'btn-yellow';
    ui.boxCost.visible = !!step.cost;
    if (!step.cost) return;
    ui.imgCost.skin = step.cost.skin;
    ui.lbCost.text = step.cost.text;
  }

  private drawWearer({ talentRefId }: PetInfoVO) {
    const { ui } = this;
    const talent = drawHead(ui.imgWearer, ui.imgHead, talentRefId);
    ui.lbWearer.text = talent?.name ?? '还没主人';
    ui.lbWorn.text = talent ? Language.p802 : '找个伙伴';
  }

  private stroke() {
    const { ref } = this.pet!;
    const { pet } = this.ui;
    Sound.play('petHappy');
    // A sleeping pet has one answer; awake it says its description or its idle line, with equal
    // chances.
    this.say(pet.isAsleep ? '…嗯？你来啦。' : [ref.desc, ref.idle][Math.floor(Math.random() * 2)]!);
    pet.cheer();
  }

  private say(text: string) {
    utter(this.ui.boxSpeech, this.ui.lbSpeech, text);
  }

  private async grow({ target }: ClickEvent, times: number) {
    // Page and pet are taken before the wait, since the player may turn to another tab or pet
    // until the reply is there. The cheer then still fits what was fed.
    const { page } = this;
    const pet = this.pet!;
    BeMgr.it.bindCode(target, CODES[page]!);
    // Nothing is celebrated when take() reports no success, or when the window was closed
    // meanwhile.
    if (!(await STEPS[page]!(pet).take(times)) || !this.isOpen) return;
    if (page === LEVEL) {
      Sound.play('petHappy');
      this.say(pet.ref.fed);
    }
    // One icon for each page, in the order of STEPS.
    this.ui.pet.cheer(['icon/bone', 'icon/nazar-amulet', 'icon/glowing-star'][page]);
  }

  /** Whoever came from a partner chooses another pet for him, all others whom the pet goes with. */
  private change() {
    const { uniqueId, talentRefId } = this.pet!;
    // The shortcut needs a wearer who is also the partner that the player came from. Opened with
    // [12, 5], pet 12 worn by 5 leads to the list of pets; a pet worn by 7, or by nobody, leads to
    // the choice of a partner.
    if (!talentRefId || talentRefId !== this.getArgs()?.[1]) return ViewMgr.it.push(SelectTalentDialog, uniqueId);
    const wear = async (chosenId: number) => {
      await PetProxy.re.sendWear(chosenId, talentRefId);
      // The garden follows the partner: it now shows the pet he has just been given, not the one
      // he gave up.
      this.uniqueId = chosenId;
      if (this.isOpen) this.draw();
    };
    return ViewMgr.it.push(PetListView, [talentRefId, wear]);
  }

  private reset({ target }: ClickEvent) {
    const pet = this.pet!;
    const { petNotEnhanced, petResetTips } = Language.languagePet;
    // A pet that hasn't grown has nothing to give back, so no request is sent.
    if (!isGrown(pet)) return UIHelper.showTips(petNotEnhanced);
    // `pet` was read before the question, so the reset hits the one that was asked about.
    UIHelper.showConfirmView(petResetTips, async () => {
      BeMgr.it.bindCode(target, CmdCode.PetReset);
      showReward((await PetProxy.re.sendReset(pet.uniqueId)).reward);
    });
  }
}

/**
 * Standing below the class is fine, as it is read on a tap, long after the module has loaded.
 */
const HELP = [
  '一、强化：喂口粮，灵宠会长大。',
  '二、附灵：每颗附灵石随机提升一种属性；都满了，强化等级也够了，就能进阶。',
  '三、突破：同名的灵宠合在一起，添一颗星，所有属性提升8%。',
  '四、佩戴：每位伙伴带一只，每只也只跟一位伙伴。',
  '五、重置：口粮、附灵石和同名灵宠全部退回。',
].join('<br><br>');
