/*
 * Lets the player put together clothes and partners, shows what they are worth and saves them. The
 * edits live as a draft in BuildingStarNewProxy, which the team dialog and this one both reach,
 * and nothing is sent before save. draw reads clothing, talents and worth from that draft, or from
 * the saved scheme where there is none. Closing asks first if the draft differs from what is
 * saved.
 */
import { BuildingNewStarSchemeDialogUI } from '@gen/ui/buildingNewStar/BuildingNewStarSchemeDialogUI';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarBackstageSelectDialog } from './BuildingNewStarBackstageSelectDialog';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { RPStarPath } from './buildingNewStarCtrl';
import { dressForDrama } from './dressForDrama';
import { percentText, styleNames } from './seasonText';
import { TEAM, wantedPersonalities } from './starRules';

/** What the player goes into the audition with: clothes, and people backstage. */
export class BuildingNewStarSchemeDialog extends BaseMediator<BuildingNewStarSchemeDialogUI> {
  static readonly NAME = 'BuildingNewStarSchemeDialog';

  /** Who goes back meanwhile is not asked again. What the server refuses then waits here until he comes back. */
  private isToSave = false;

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingNewStarSchemeDialogUI());
  }

  override listNotificationInterests() {
    return [NotifyName.DIALOG_CLOSE];
  }

  override onInitUI() {
    const { ui } = this;
    ui.lbStyles.text = styleNames();
    ui.listCharacter.array = wantedPersonalities(BuildingStarNewProxy.re.drama);
    ui.btnDress.onClick(() => this.dress());
    const openTeam = () => ViewMgr.it.push(BuildingNewStarBackstageSelectDialog);
    ui.btnTeam.onClick(openTeam);
    ui.listPartner.onSelect = openTeam;
    ui.btnSave.onClick(() => this.save());
    RPMgr.setNode(ui.btnDress, RPStarPath.clothing);
    RPMgr.setNode(ui.btnTeam, RPStarPath.talent);
  }

  override draw() {
    const { ui } = this;
    const { clothing, talents, draftWorth } = BuildingStarNewProxy.re;
    ui.lbNoClothes.visible = !clothing.length;
    // With no clothes the model is left alone and lbNoClothes stands in for it.
    if (clothing.length) DressHelper.putModelWithClothes(ui.boxModel, clothing);
    ui.lbClothing.text = `${draftWorth.clothingScore}`;
    ui.lbAdvice.text = clothing.length ? '两种风格的分数加在一起，越对味越高。' : '先换上一身，评委才看得见你。';
    // Empty places are filled with 0 so that the list has TEAM cells: with a TEAM of 3, talents
    // [7] become [7, 0, 0].
    ui.listPartner.array = Array.from({ length: TEAM }, (_, i) => talents[i] ?? 0);
    ui.lbPartner.text = percentText(draftWorth.partnerPercent);
    ui.lbTotal.text = `${draftWorth.totalScore}`;
  }

  private dress() {
    // The chosen clothes go into the draft alone, which sends no notification here, hence the draw
    // by hand.
    return dressForDrama(BuildingNewStarSchemeDialog.NAME, async clothing => {
      BuildingStarNewProxy.re.change({ clothing });
      this.draw();
    });
  }

  private async save() {
    const { re } = BuildingStarNewProxy;
    if (!re.clothing.length) return UIHelper.showTips(Language.x165);
    this.isToSave = true;
    // The flag drops on failure too. A refusal then skips the tip and the closing below, and the
    // draft survives, because the proxy forgets it only on a reply.
    await re.sendSaveScheme().finally(() => {
      this.isToSave = false;
    });
    UIHelper.showTips('方案存好了，上台吧');
    // The reply has cleared the draft by now, so isChanged is false and this closes without
    // asking.
    this.onBtnClose();
  }

  /** A team without clothes can't be saved yet: it waits here until he comes back. */
  override onBtnClose() {
    const { re } = BuildingStarNewProxy;
    if (this.isToSave || !re.isChanged || !re.clothing.length) return super.onBtnClose();
    const leave = () => {
      // The draft belongs to the proxy and outlives this dialog. Unless it is dropped, the
      // rejected changes would be back at the next opening.
      re.forgetDraft();
      super.onBtnClose();
    };
    UIHelper.showConfirmView(
      '方案改过了，要存下来吗？',
      () => this.save(),
      leave,
      null,
      null,
      Language.p327,
      Language.p328,
    );
  }
}
