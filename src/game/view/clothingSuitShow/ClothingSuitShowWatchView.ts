/*
 * Shows another player's exhibition, which is handed in with the arguments, and lets the player
 * like it, ask for friendship or go on to the next one. The like button has two states: before the
 * like it sends the like, and afterwards it leads on. Both the drawing and the tap read the liked
 * flag from the same show object.
 */
import { CmdCode, type net } from '@gen/net';
import { ClothingSuitShowWatchViewUI } from '@gen/ui/clothingSuitShow/ClothingSuitShowWatchViewUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';
import { LIKES_A_DAY, LIKES_AT_MOST, likeMinutes } from './suitShowRules';
import { visitNext } from './visit';

/** The button that likes a show leads on afterwards. */
const BESIDE_NEXT = { x: 258, width: 468, label: '点赞' };
/**
 * The button reaches from 24 to 726, where the narrow form reaches from 258 to 726: it grows to
 * the left, into the room that the hidden next button leaves.
 */
const ON = { x: 24, width: 702, label: '下一场', skin: 'btn-blue' };

const nameOf = (identityRefId: number) => PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)!.name;

interface Args {
  show: net.CmdFashionShowWatch;
  isFriend: boolean;
}

/** Somebody else's show. */
export class ClothingSuitShowWatchView extends BaseMediator<ClothingSuitShowWatchViewUI, Args> {
  static readonly NAME = 'ClothingSuitShowWatchView';
  static readonly fnId = eOpenRefId.fashionShow;

  init() {
    this.setViewComponent(new ClothingSuitShowWatchViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.FashionShowLike];
  }

  override onInitUI() {
    const { ui, show } = this;
    const { identityRefId } = GlobalData.player;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.hall.setData(show.showRefId, show.seat, false);
    ui.hall.guestCount = 4;
    ui.viewHead.setData(show.avatar);
    ui.viewHead.onClick(() => FriendUtil.showPlayerDetailView(show.playerId));
    ui.lbOwner.text = show.playerName;
    ui.lbIdentity.text = nameOf(show.identityRefId);
    // The effect of a like depends on the identity of the player who gives it, not on that of the
    // owner shown above.
    ui.lbEffect.text = StringUtil.format(Language.y15, nameOf(identityRefId), likeMinutes(identityRefId));
    ui.btnFriend.visible = !this.getArgs().isFriend;
    ui.btnFriend.onClick(() => this.befriend());
    ui.btnNext.onClick(event => visitNext(event));
    // The flag is read at the time of the tap, so one handler serves both states.
    ui.btnLike.onClick(event => (this.show.liked ? visitNext(event) : this.like(event)));
  }

  private get show() {
    return this.getArgs().show;
  }

  override draw() {
    const { likeCount } = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const { liked, likes } = this.show;
    const { btnLike, btnNext, lbLikes } = this.ui;
    // Two limits apply: the likes this show can take, and the likes the player gives in a day.
    const canLike = likes < LIKES_AT_MOST && likeCount < LIKES_A_DAY;
    btnNext.visible = !liked;
    Object.assign(btnLike, liked ? ON : BESIDE_NEXT);
    // The wide form brings its own skin, the narrow one does not. Grey is just a colour here; the
    // tap still goes to like.
    if (!liked) btnLike.skin = canLike ? 'btn-yellow' : 'btn-grey';
    lbLikes.text = StringUtil.format(Language.y12, likeCount, LIKES_A_DAY);
  }

  private async like({ target }: ClickEvent) {
    const { show } = this;
    // A show that is full is refused here with a tip, without a request.
    if (show.likes >= LIKES_AT_MOST) return UIHelper.showTips(Language.y16);
    BeMgr.it.bindCode(target, CmdCode.FashionShowLike);
    const { reward } = await ClothingSuitShowProxy.re.requestLike(show);
    // The view may have been left during the request. The reward is shown in either case, because
    // it has already been granted.
    if (this.isOpen) this.ui.hall.cheer();
    showReward(reward);
  }

  private async befriend() {
    await FriendProxy.re.sendFriendApply(this.show.playerId);
    // Hidden after the application has gone through; if the request fails with an error, the
    // button stays.
    this.ui.btnFriend.visible = false;
  }
}
