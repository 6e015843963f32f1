/** What everybody likes to get: id, name, icon, quality, and how much closer it brings. */
export const COMMON_GIFTS: [id: number, name: string, icon: string, order: number, intimacy: number, desc: string][] = [
  [210001, '热咖啡', 'hot-beverage', 2, 10, '趁热。谁拿着都暖手。'],
  [210002, '一包点心', 'takeout-box', 3, 20, '甜心饼屋包的，绳结打得比点心还用心。'],
  [210003, '油纸伞', 'umbrella', 4, 50, '能遮两个人。送出去，还能借回来。'],
  [210004, '生辰蛋糕', 'birthday-cake', 5, 120, '不是生辰也能送。蜡烛不问日子。'],
];

/** The favourite gifts by their names: id, icon, description. */
export const DEAREST_GIFTS: Record<string, [id: number, icon: string, desc: string]> = {
  旧钢笔: [210011, 'fountain-pen', '笔帽上有牙印。写过的字，都不在了。'],
  安神茶: [210012, 'teapot', '闻一闻就犯困。送给睡不着的人。'],
  旧字典: [210013, 'closed-book', '有一页翻得最烂。旧主人老查同一个字。'],
  厚袜子: [210021, 'socks', '船上穿不着这么厚的。岸上的冬天穿得着。'],
  旧海图: [210022, 'world-map', '边上画着妖怪。去过的人说，是石头。'],
  姜糖: [210023, 'candy', '一颗顶一个浪。'],
  双层食盒: [210031, 'bento-box', '上层先开。送给老忘吃饭的人。'],
  无名花种: [210032, 'seedling', '纸包上没写名字。种下去，它自己会说。'],
  旧药碾: [210033, 'bowl-with-spoon', '右边磨得多些。'],
  旧手套: [210041, 'gloves', '补过一回。大拇指那儿还是新的。'],
  半截蜡烛: [210042, 'candle', '有人点过一半，另一半留着。'],
  竹篮: [210043, 'basket', '能装菜，也能拆了做灯。'],
};
/** To him whose favourite it is, and to the others. */
export const DEAREST = 80;
export const STRANGE = 20;
export const DEAREST_ORDER = 4;
