/*
 * Frames the page on which the guild is praised: it sets up the window, puts the rules behind the
 * help button and has GuildPublicityProxy fetch the current state.
 */
import { GuildPublicityMainUI } from '@gen/ui/guildPublicity/GuildPublicityMainUI';
import { eOpenRefId } from '@/data/constants';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GuildMediator } from '@/game/view/guild/GuildMediator';
import { GuildPublicityProxy } from './GuildPublicityProxy';

/**
 * The text states costs, gains and hours in words, so it has to be changed together with the rules
 * it describes.
 */
const HELP =
  '一、宣传<br>上街喊一圈，花1次宣传次数，商会经验、商会贡献和路人的心意都有。次数会慢慢恢复。<br><br>二、合作<br>先在商会频道喊一声，有人答应就能同去。两个人出门，来听的人翻倍，贡献也翻倍，伙伴也有一份。<br><br>三、夜市<br>周二、周四、周六晚上七点到九点，全城都在街上，收到的东西翻倍。';

/** The street in which the guild is praised. */
export class GuildPublicityMain extends GuildMediator<GuildPublicityMainUI> {
  static readonly NAME = 'GuildPublicityMain';
  static readonly fnId = eOpenRefId.guildPublicity;

  override _atlasNames = ['folk'];

  init() {
    this.setViewComponent(new GuildPublicityMainUI());
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.visible = true;
    ui.btnTips.onClick(() => UIHelper.showDescView('商会宣传', HELP));
  }

  override askServer() {
    // The reply is kept in the proxy's info, from which GuildPublicityView draws.
    GuildPublicityProxy.re.sendGuildPublicityInfoReq();
  }
}
