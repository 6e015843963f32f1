/*
 * Shows either recommended players or search results, and sends friend requests to them. `kind`
 * says which of FriendProxy's two lists is meant; the buttons set it and ask the server, while the
 * box itself waits for its owner to call `refresh`. FriendAddView does so in its `draw`.
 */
import { CmdCode } from '@gen/net';
import { FriendAddBoxUI } from '@gen/ui/friend/FriendAddBoxUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GameMgr } from '@/login/GameMgr';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { FriendListType, FriendProxy } from './FriendProxy';

/** Finds new friends: whom the city recommends, or by name and id. */
export class FriendAddBox extends FriendAddBoxUI {
  private kind = FriendListType.Recommend;

  constructor() {
    super();
    // Searching for nothing brings back the recommendations, so clearing the field is the way out
    // of a search.
    this.btnSearch.onClick(event => (this.textInput.text ? this.search(event) : this.recommend(event)));
    this.textInput.button = this.btnSearch;
    this.btnRefresh.onClick(event => this.recommend(event));
    this.btnAutoAdd.onClick(event => this.applyToAll(event));
    this.btnCopy.onClick(async () => {
      if (await GameMgr.it.copyText2Clipboard(this.lbID.text)) UIHelper.showTips('编号已复制');
    });
  }

  refresh() {
    const players = FriendProxy.re.getList(this.kind);
    const isSearch = this.kind === FriendListType.Search;
    this.list.array = players;
    this.boxEmpty.visible = !players.length;
    this.boxEmpty.lbEmpty.text = isSearch
      ? Language.languageFriend.friendNoSearchResult
      : Language.languageFriend.friendNoRecommend;
    // Grey when everybody in the list has been asked, but still open to taps: `applyToAll` then
    // answers with a tip.
    this.btnAutoAdd.skin = this.open.length ? 'btn-yellow' : 'btn-grey';
    this.lbID.text = String(GlobalData.player.playerId);
  }

  /** Who was not asked yet. */
  private get open() {
    return FriendProxy.re.getList(this.kind).filter(({ hadApplied }) => !hadApplied);
  }

  private async search({ target }: ClickEvent) {
    // Switched before the request goes out, so that a refresh caused by the answer already reads
    // the search list.
    this.kind = FriendListType.Search;
    BeMgr.it.bindCode(target, CmdCode.FriendFind);
    await FriendProxy.re.requestFriendFind(this.textInput.text);
    // Asks for the search list by name, because `kind` may have gone back to Recommend while the
    // answer was on its way.
    if (!FriendProxy.re.getList(FriendListType.Search).length) {
      UIHelper.showTips(Language.languageFriend.friendSearchNotExist);
    }
  }

  private recommend({ target }: ClickEvent) {
    this.kind = FriendListType.Recommend;
    BeMgr.it.bindCode(target, CmdCode.FriendRecommendList);
    FriendProxy.re.requestRecommendList();
  }

  private applyToAll({ target }: ClickEvent) {
    // Only players not asked yet are sent, from whichever list is showing; with none left no
    // request goes out.
    const ids = this.open.map(({ playerId }) => playerId);
    if (!ids.length) return UIHelper.showTips(Language.zz113);
    BeMgr.it.bindCode(target, CmdCode.FriendApplyOneKey);
    FriendProxy.re.sendFriendApplyOneKey(ids);
  }
}
