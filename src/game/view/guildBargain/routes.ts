// 商会砍价

import { joinChat } from '@/game/view/chat/chatShares';
import { openGuildBargain } from './openGuildBargain';

// Turns a shared bargain into a chat card; missing parts become empty text.
joinChat('bargain', ([percent = '', goods = '']) => ({
  title: `砍下${percent}%`,
  note: goods,
  kind: '',
  worth: '一起来砍',
  skin: 'icon/kitchen-knife',
  label: '砍价',
  open: openGuildBargain,
}));
