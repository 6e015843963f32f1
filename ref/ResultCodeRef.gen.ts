/** Why the server refuses a request, and what the player reads then. A text with {0} needs words that come along. */
export const RESULT_CODES = {
  /** Not worth a word to the player. */
  silent: [1000, ''],
  serverFault: [1001, '服务器开小差了，请稍后再试'],
  unknownRequest: [1002, '功能暂未开放'],
  badRequest: [1003, '操作无效，请重试'],
  notLoggedIn: [1004, '请先登录'],
  signExpired: [1005, '登录验证失败，请重新登录'],
  gmOnly: [1006, '没有使用权限'],
  gmUnknown: [1007, '指令有误：{0}'],
  itemShort: [1101, '道具不足'],
  nameLength: [1201, '昵称长度不符合要求'],
  nameLetters: [1202, '名字不能包含特殊字符'],
  nameForbidden: [1203, '输入含有敏感字眼，请重新输入'],
  nameTaken: [1204, '该昵称已被使用'],
  tooMuchSaved: [1205, '保存的内容过多'],
  notOpen: [1301, '功能暂未开放'],
  goodsGone: [1302, '该商品已下架，请刷新后再试'],
  soldOut: [1303, '购买次数达到上限'],
  noRefreshLeft: [1304, '提升VIP等级可增加每日商店刷新次数'],
} as const satisfies Record<string, [number, string]>;

export default { columns: ['id', 'tip'], rows: Object.values(RESULT_CODES) };
