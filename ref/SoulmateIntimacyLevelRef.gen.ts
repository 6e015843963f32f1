/** How close one has come, from that level on: for what he says. */
const STAGES = [1, 6, 14, 25];

const NAMES = `初次见面 点头之交 记住名字 一杯热茶 顺路同行 替你留座 灯下长谈 认得脚步 借了把伞 还了把伞
  常来坐坐 笑话有人接 不必敲门 知道口味 等你收工 半夜的汤 说了真话 吵过一架 和好如初 同一扇窗
  钥匙在门垫下 话说一半就懂 生病有人守 远了会写信 心照不宣 一起淋过雨 写进日程里 借走了一本书 没打算还 两把椅子
  同一盏灯 走得慢一点 不说也听见 记得去年 多做一人份 老地方见 往后的日子 数不清第几回 还在这儿 知己一生`.split(/\s+/);

/** The first greeting already makes the second level; later ones take a week. */
const targetOf = (level: number) => 30 * (level - 1) ** 2;

function rewardOf(level: number) {
  if (level === 1) return '';
  const happiness = `1_200106_${3 + level}`;
  return level % 5 === 0 ? `1_100002_${level * 2},${happiness}` : happiness;
}

export default {
  columns: ['refId', 'name', 'stage', 'targetIntimacy', 'reward'],
  rows: NAMES.map((name, i) => {
    const level = i + 1;
    return [level, name, STAGES.findLastIndex(from => level >= from) + 1, targetOf(level), rewardOf(level)];
  }),
};
