/*
 * Draws one task row and claims its reward. The look follows from three things: whether the goal
 * is reached, whether the reward is gone, and whether the player's name entitles him to it.
 */
import { CmdCode, net } from '@gen/net';
import { GuildNameItemUI } from '@gen/ui/guildName/item/GuildNameItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { GuildNameProxy } from '../GuildNameProxy';
import type { GuildNameTaskVO } from '../GuildNameTaskVO';

const { Accepted, Achieved, Finished } = net.TaskState;
const PICTURES = 5;
/**
 * The -1 is what getStatus gives once the activity is closed, so such a row looks just like a
 * claimed one.
 */
const CLAIMED = [Finished, -1];

/** Something that the guild reaches together. */
export class GuildNameItem extends GuildNameItemUI {
  setData(task: GuildNameTaskVO) {
    const { refId, name, count, reward } = task.getRef();
    // Taken from the progress alone, so a row that missed its goal still shows as unfinished after
    // closing.
    const isGoing = task.getTaskState() === Accepted;
    const status = task.getStatus();
    const isClaimed = CLAIMED.includes(status);
    const isWorthy = GuildNameProxy.re.isWorthy(task);
    const isReady = status === Achieved && isWorthy;
    this.lbTaskDesc.text = name;
    // The pictures repeat after five rows: refId 7 gives 7 % 5 + 1 = 3, so the file ends in 03.
    this.imgIcon.skin = `ui/guildName/assemble_img_textbottom_0${(refId % PICTURES) + 1}.png`;
    this.lblFinish.visible = !isGoing;
    this.lblFinish.text = isClaimed || isWorthy ? '已达成' : '改名可领';
    this.lbTaskProgress.text = MathUtil.briefOf(task.getTaskProgress(), count);
    this.lbTaskProgress.color = isGoing ? '#fd5858' : '#3c9244';
    this.imgReceive.visible = isClaimed;
    this.btn.visible = !isClaimed;
    this.btn.skin = isReady ? 'btn-green' : 'btn-grey';
    this.btn.label = isReady ? Language.p200 : Language.p905;
    this.imgCard.skin = isClaimed ? 'card-off' : isReady ? 'card-hot' : 'card';
    this.btn.onClick(event => this.claim(task, event));
    RPMgr.setIcon(isReady, this.btn);
    this.listReward.array = ItemUtils.design2itemList(reward);
  }

  private async claim(task: GuildNameTaskVO, { target }: ClickEvent) {
    // A name without the prefix gets a tip and no request is sent. The button stays tappable while
    // grey so that the player learns the reason.
    if (!GuildNameProxy.re.isWorthy(task)) return UIHelper.showTips(Language.c96);
    BeMgr.it.bindCode(target, CmdCode.DyGuildNameReward);
    showReward((await GuildNameProxy.re.sendDyGuildNameReward(task.getRef().refId)).reward);
  }
}
