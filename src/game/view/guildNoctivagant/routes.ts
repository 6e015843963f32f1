// 霓裳夜游, the guild's night of clothes

import { joinChat } from '@/game/view/chat/chatShares';
import { openGuildNight } from './openGuildNight';

// The parts of the share arrive as text: 88 becomes 88分, and 12_34 becomes the look 12, 34.
joinChat('night', ([theme = '', score = '', worn = '']) => ({
  title: theme,
  note: '霓裳夜游',
  kind: '',
  worth: `${score}分`,
  skin: '',
  look: worn.split('_').map(Number),
  label: '同去',
  open: openGuildNight,
}));
