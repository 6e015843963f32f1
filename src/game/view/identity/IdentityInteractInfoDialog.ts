/*
 * Lists the ways in which players deal with each other, each with a short text on how things stand
 * and a way to go there. `interactions` builds all rows afresh from `FriendProxy`, and `draw`
 * hands them to the list. The dialog listens to the friend and flower messages, because their data
 * is what the texts are made of.
 */
import { CmdCode } from '@gen/net';
import { IdentityInteractInfoDialogUI } from '@gen/ui/Identity/IdentityInteractInfoDialogUI';
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { FriendFlowerView } from '@/game/view/friend/FriendFlowerView';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { GIFTS_A_DAY } from '@/game/view/friend/friendRules';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Interaction } from './item/IdentityInteractInfoItem';

/**
 * Returns the handler and does not go anywhere yet; the tap supplies the event later.
 */
const goTo = (way: eGetWayType) => (event: ClickEvent) => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);

/**
 * Three cases: `(10, 3)` tells of three friends still waiting, `(10, 0)` says that all have been
 * served, and `(0, 0)` that there are no friends yet. `toSend` must be asked first, since it is 0
 * in both of the others.
 */
const giftText = (friends: number, toSend: number) =>
  toSend ? `还有${toSend}位好友等着收礼` : friends ? '今天都送过啦' : '还没有好友，去认识几位';

/** What the player and the others do for each other, and where. */
function interactions(): Interaction[] {
  const { re } = FriendProxy;
  const friends = re.getFriendList();
  const toSend = friends.filter(({ canSendGift }) => canSendGift).length;
  // The log holds both directions; only what was received counts.
  const flowers = re
    .getFriendFlowerVO()
    .getFlowerLogs()
    .filter(({ received }) => received);
  // Adds up flowers and not entries: logs of 3 and 5 give 8, and an empty log gives 0.
  const flowerCount = flowers.reduce((sum, { count }) => sum + count, 0);
  return [
    {
      icon: 'icon/wrapped-gift',
      name: '好友赠礼',
      text: giftText(friends.length, toSend),
      open: goTo(eGetWayType.Friends),
    },
    {
      icon: 'icon/gem-stone',
      name: '今日收礼',
      text: `${re.rewardGiftCount}/${GIFTS_A_DAY}`,
      open: goTo(eGetWayType.Friends),
    },
    {
      icon: 'icon/bouquet',
      name: '收到鲜花',
      text: `最近收到${flowerCount}朵`,
      open: () => ViewMgr.it.push(FriendFlowerView),
    },
    { icon: 'icon/speech-balloon', name: '茶馆聊天', text: '打个招呼，或者捉弄一下谁', open: goTo(eGetWayType.Chat) },
    { icon: 'icon/bullseye', name: '互动目标', text: '和街坊来往，也有奖励', open: goTo(eGetWayType.INTERACT_TARGET) },
  ];
}

export class IdentityInteractInfoDialog extends BaseMediator<IdentityInteractInfoDialogUI> {
  static readonly NAME = 'IdentityInteractInfoDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new IdentityInteractInfoDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.FriendList, CmdCode.FriendSendGift, CmdCode.FriendRewardGift, CmdCode.FlowerRecord];
  }

  override draw() {
    this.ui.list.array = interactions();
  }
}
