import { CmdCode, net } from '@gen/net';
import { SpokesmanGiveRedBagViewUI } from '@gen/ui/spokesman/SpokesmanGiveRedBagViewUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { fitDialog } from '@/game/view/common/fitDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendListType, FriendProxy } from '@/game/view/friend/FriendProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Button } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SpokesmanProxy } from './SpokesmanProxy';

const { everybody, guild } = net.CmdSpokesmanBagKind;
const TEXTS = {
  [everybody]: { ask: Language.zz61, done: Language.zz86, given: Language.zz57 },
  [guild]: { ask: Language.zz62, done: Language.zz87, given: Language.zz58 },
};
type Public = keyof typeof TEXTS;
/** Where the city's stands, with the guild's beside it or without. */
const [BESIDE, ALONE] = [40, 190];

/** The spokesman is generous: to the city, to his guild, to his friends. */
export class SpokesmanGiveRedBagView extends BaseMediator<SpokesmanGiveRedBagViewUI> {
  static readonly NAME = 'SpokesmanGiveRedBagView';

  init() {
    this.toDialog();
    this.setViewComponent(new SpokesmanGiveRedBagViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SpokesmanRedPackage, CmdCode.SpokesmanGiveBag, CmdCode.FriendList];
  }

  override onInitUI() {
    const { btnCity, btnGuild, boxEmpty } = this.ui;
    boxEmpty.lbEmpty.text = '还没有好友';
    boxEmpty.lbEmptyHint.text = '交到朋友，红包才有去处';
    btnCity.onClick(() => this.give(btnCity, everybody));
    btnGuild.onClick(() => this.give(btnGuild, guild));
  }

  override draw() {
    const { ui } = this;
    const { given, dailyRPCount, friendId } = SpokesmanProxy.re.infoVO;
    ui.btnCity.skin = given.includes(everybody) ? 'btn-grey' : 'btn-red';
    ui.btnGuild.skin = given.includes(guild) ? 'btn-grey' : 'btn-red';
    ui.btnGuild.visible = GlobalData.player.guildId > 0;
    ui.btnCity.x = ui.btnGuild.visible ? BESIDE : ALONE;
    ui.lbLeft.text = `${Language.zz52}：今天还能送${dailyRPCount}个`;
    ui.list.array = FriendProxy.re
      .getList(FriendListType.Friend)
      .map(friend => ({ ...friend, rpIsSend: friendId.includes(friend.playerId) }));
    ui.boxEmpty.visible = !ui.list.array.length;
    fitDialog(ui, ui.list);
  }

  private give(button: Button, kind: Public) {
    const { ask, done, given } = TEXTS[kind];
    if (SpokesmanProxy.re.infoVO.given.includes(kind)) return UIHelper.showTips(given);
    return UIHelper.showConfirmView(ask, async () => {
      BeMgr.it.bindCode(button, CmdCode.SpokesmanGiveBag);
      await SpokesmanProxy.re.sendSpokesmanGiveBag(kind);
      UIHelper.showTips(done);
    });
  }
}
