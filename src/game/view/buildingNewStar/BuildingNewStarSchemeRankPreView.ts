/*
 * Shows the clothes, partners and worth of another player's scheme, whose player id is the
 * argument. The scheme comes from the server, but its scores are worked out here with judgeScheme.
 */
import { BuildingNewStarSchemePreViewUI } from '@gen/ui/buildingNewStar/BuildingNewStarSchemePreViewUI';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { percentText } from './seasonText';
import { judgeScheme } from './starRules';

/** What somebody else went into the audition with. */
export class BuildingNewStarSchemeRankPreView extends BaseMediator<BuildingNewStarSchemePreViewUI, number> {
  static readonly NAME = 'BuildingNewStarSchemeRankPreView';

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingNewStarSchemePreViewUI());
  }

  override async askServer() {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    const { playerName, scheme } = await re.askScheme(this.getArgs());
    // Whoever closes the dialog before the answer comes leaves no UI to fill.
    if (this.isShut) return;
    // Judged against the drama now on in the proxy, by the same rules as the player's own scheme,
    // so the two totals can be compared.
    const { clothingScore, partnerPercent, totalScore } = judgeScheme(scheme, re.drama);
    DressHelper.putModelWithClothes(ui.boxModel, scheme.clothingRefId);
    ui.lbName.text = playerName;
    ui.lbTotal.text = `${totalScore}`;
    ui.lbClothing.text = `${clothingScore}`;
    ui.lbPartner.text = percentText(partnerPercent);
    ui.listClothing.array = scheme.clothingRefId;
    ui.listPartner.array = scheme.partner;
  }
}
