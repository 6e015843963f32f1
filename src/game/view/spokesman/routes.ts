// 代言人

import { eOpenRefId } from '@/data/constants';
import { UserLocalStore } from '@/data/UserLocalStore';
import { CHAT_ACTIONS } from '@/game/view/chat/chatActions';
import { openView } from '@/game/view/common/openView';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { SpokesmanProxy } from './SpokesmanProxy';

/** Whoever has just won the title learns of it, and what it gives. Nobody raced for the very first term. */
OffLineUtils.join(eLoginPopup.spokesman, {
  isDue() {
    const { isMine, current } = SpokesmanProxy.re.infoVO;
    return isMine && current!.term > 1 && UserLocalStore.get(UserLocalStore.Spokesman_Term) !== `${current!.term}`;
  },
  load: async () => (await import('./SpokesmanGetPrivView')).SpokesmanGetPrivView,
  args: { isNew: true },
});

/** Whoever is too loud hears of it where he shouts. */
CHAT_ACTIONS.push({
  name: '请他冷静',
  icon: 'icon/zipper-mouth-face',
  fnId: eOpenRefId.spokesman,
  isAllowed: () => SpokesmanProxy.re.infoVO.isMine,
  act: ({ playerId, playerName: nickname }) =>
    openView(async () => (await import('@/game/view/chat/ChatSpokesmanDialog')).ChatSpokesmanDialog, {
      playerId,
      nickname,
    }),
});
