// 聊天

import { eGetWayType } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { lookScores } from '@/game/view/dress/dressRules';
import { joinChat } from './chatShares';

// The dialog is imported only when somebody goes to the chat.
GetWayMgr.it.register(eGetWayType.Chat, args =>
  openView(async () => (await import('./ChatDialogView')).ChatDialogView, args),
);

// The second argument holds the worn ids joined by underscores: `12_7` becomes [12, 7], whose
// scores are summed for the worth. A missing one gives the look [0], not an empty list.
joinChat('outfit', ([name = '', worn = '']) => {
  const look = worn.split('_').map(Number);
  const worth = lookScores(look).reduce((sum, score) => sum + score, 0);
  return {
    title: name,
    note: '今日穿搭',
    kind: '',
    worth: `时尚值 ${MathUtil.brief(worth)}`,
    skin: '',
    look,
    open: () => openView(async () => (await import('@/game/view/dress/DressShareView')).DressShareView, [name, look]),
  };
});
