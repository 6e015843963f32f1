/*
 * Lets the player put together the team that works backstage. The choice is kept in this dialog
 * and reaches the proxy only on saving, so closing without saving drops it. Each change passes
 * through send, which replaces the choice and redraws list, count and bonus together.
 */
import { BuildingNewStarBackstageSelectDialogUI } from '@gen/ui/buildingNewStar/BuildingNewStarBackstageSelectDialogUI';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { percentText } from './seasonText';
import { TEAM, wantedPersonalities } from './starRules';

/**
 * With fewer than this many the player is asked before saving.
 */
const FEW = 3;

/** Who works backstage. */
export class BuildingNewStarBackstageSelectDialog extends BaseMediator<BuildingNewStarBackstageSelectDialogUI> {
  static readonly NAME = 'BuildingNewStarBackstageSelectDialog';

  /**
   * Begins as the proxy's own list and is replaced, not altered, so the saved team stays as it is
   * until save.
   */
  private sent: readonly number[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingNewStarBackstageSelectDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    this.sent = re.talents;
    ui.listCharacter.array = wantedPersonalities(re.drama);
    ui.list.renderHandler = (cell, _, talentRefId: number) =>
      cell.setData(talentRefId, this.sent.includes(talentRefId));
    ui.list.onSelect = (_, talentRefId) => this.choose(talentRefId);
    // Replaces the whole choice with the first of the sorted partners; whoever has fewer talents
    // than TEAM gets them all.
    ui.btnBest.onClick(() => this.send(this.partners.slice(0, TEAM)));
    ui.btnSave.onClick(() => this.save());
  }

  /** Who helps most comes first. */
  private get partners() {
    const { re } = BuildingStarNewProxy;
    return TalentProxy.re.getTalentRefIds().sort((a, b) => re.bonusOf(b) - re.bonusOf(a));
  }

  private choose(talentRefId: number) {
    // One filter answers two questions. If the list became shorter, the talent was in it and is
    // now out; this comes before the check for room, so a full team can still be reduced.
    // Otherwise the talent is new and needs a free place.
    const others = this.sent.filter(id => id !== talentRefId);
    if (others.length < this.sent.length) return this.send(others);
    if (others.length >= TEAM) return UIHelper.showTips(Language.x163);
    this.send([...others, talentRefId]);
  }

  private send(talents: readonly number[]) {
    this.sent = talents;
    this.draw();
  }

  override draw() {
    const { ui, sent } = this;
    ui.list.array = this.partners;
    ui.lbCount.text = `${sent.length}/${TEAM}`;
    ui.lbBonus.text = percentText(sent.reduce((sum, id) => sum + BuildingStarNewProxy.re.bonusOf(id), 0));
  }

  private save() {
    const keep = () => {
      BuildingStarNewProxy.re.change({ talents: this.sent });
      this.onBtnClose();
    };
    // With 0 to 2 chosen, keep is left to the confirmation; from 3 on it runs at once.
    if (this.sent.length < FEW) UIHelper.showConfirmView(Language.x164, keep);
    else keep();
  }

  /**
   * The name goes along so that listeners can tell which dialog has closed. In save the change is
   * handed over before the closing begins.
   */
  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, BuildingNewStarBackstageSelectDialog.NAME);
  }
}
