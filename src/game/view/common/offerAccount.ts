import { UIHelper } from './UIHelper';

const FORGETFUL = '这个浏览器不保存数据，页面一刷新就找不回这座小城。有了账号才能随时回来。';

/** To a guest of a browser that keeps nothing. So few ever read it that the first screen brings no letters for it. */
export const offerAccount = (register: () => void, play: () => void) =>
  UIHelper.showConfirmView(FORGETFUL, register, play, null, null, '注册账号', '继续游戏');
