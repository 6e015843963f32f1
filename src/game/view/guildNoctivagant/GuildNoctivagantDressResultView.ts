/*
 * Shows how a submitted look was judged: the model in its clothes, the verdict, the score and the
 * label that fits the reward. The reply to the dress request comes in as the window's args, and
 * GuildNoctivagantProxy adds the player's best score of the night. The button ends in
 * onBtnClose(), which closes the window first and then shows the reward.
 */
import type { net } from '@gen/net';
import { GuildNoctivagantDressResultViewUI } from '@gen/ui/guildNoctivagant/GuildNoctivagantDressResultViewUI';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { VERDICTS } from '@/game/view/dress/item/DressVerdict';
import { showReward } from '@/game/view/item/showReward';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildNoctivagantProxy } from './GuildNoctivagantProxy';
import { lastNight, occasionOf } from './nightRules';

/** How the player looked under the lanterns, and what the guild thinks of it. */
export class GuildNoctivagantDressResultView extends BaseMediator<
  GuildNoctivagantDressResultViewUI,
  net.CmdGuildNoctivagantDressRspMsg
> {
  static readonly NAME = 'GuildNoctivagantDressResultView';
  static readonly cnNAME = '';

  init() {
    this.setViewComponent(new GuildNoctivagantDressResultViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    const { info, score, rank, reward } = this.getArgs();
    const { look, star } = info!;
    DressHelper.putModelWithClothes(ui.boxModel, look!.clothingRefId);
    ui.lbTitle.text = VERDICTS[star]!;
    // The guild remembers the best look of the night.
    const best = GuildNoctivagantProxy.re.own?.score ?? score;
    // A 70 after a 90 shows 70 with 最高还是90分 and no place; a score that equals the best shows its
    // rank.
    ui.lbRank.text = score < best ? `${score}分  最高还是${best}分` : `${score}分  全会第${rank}`;
    // lastNight() keeps to the night that has begun, even if it ends before this window opens.
    ui.verdict.setData(info!, occasionOf(lastNight().startTime).target);
    // The reward is empty when the look has earned nothing new, so there is nothing to accept.
    ui.btnNext.label = reward.length ? '收下' : '继续逛';
    ui.btnNext.onClick(() => this.onBtnClose());
  }

  /** The phone's back key takes the reward, too. */
  override onBtnClose() {
    super.onBtnClose();
    showReward(this.getArgs().reward);
  }
}
