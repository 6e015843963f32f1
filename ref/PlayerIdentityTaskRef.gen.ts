/*
 * Lists the tasks that stand before each promotion and flattens them into rows. Small builders
 * make the tasks, so that the count in the text and the count in the row come from one argument.
 */
import type { Stats } from '../server/stats';

type Task = [desc: string, stat: keyof Stats, count: number, way: number];

const level = (count: number): Task => [`角色达到${count}级`, 'playerLevel', count, 2];
const shops = (count: number): Task => [`开张${count}家店铺`, 'shopsBought', count, 2];
const extensions = (count: number): Task => [`店铺总共扩建${count}次`, 'shopExtensions', count, 142];
const workers = (count: number): Task => [`招募${count}名员工`, 'workersHired', count, 144];
const parties = (count: number): Task => [`举办${count}场庆典`, 'celebrations', count, 15];
const talents = (count: number): Task => [`招募${count}位伙伴`, 'talentsJoined', count, 1];
const training = (count: number): Task => [`培养伙伴${count}次`, 'talentTrainings', count, 1];

/** Before the promotion to the second identity, the third, and so on. */
const PROMOTIONS: Task[][] = [
  [level(3), shops(1), workers(5)],
  [level(10), shops(3), extensions(10)],
  [level(18), workers(120), parties(5)],
  [level(28), shops(5), talents(8)],
  [level(40), extensions(80), parties(15)],
  [level(55), shops(7), training(100)],
  [level(75), workers(1500), talents(15)],
  [level(100), extensions(300), parties(60)],
  [level(140), shops(8), training(1000)],
];

const rows = PROMOTIONS.flatMap((tasks, i) =>
  tasks.map(([desc, stat, count, way], k) => {
    // The first entry leads to identity 2, hence the offset: its tasks get the ids 21, 22 and 23,
    // and each gives `1_100002_20,1_100005_40`. More than ten tasks in one promotion would run
    // into the ids of the next.
    const identity = i + 2;
    const reward = `1_100002_${10 * identity},1_100005_${20 * identity}`;
    return [identity * 10 + k + 1, identity, desc, stat, count, reward, `${way}`];
  }),
);

export default { columns: ['id', 'identityRefId', 'desc', 'stat', 'count', 'reward', 'targetLocation'], rows };
