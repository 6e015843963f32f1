/** The pictures, and what is said of each at its beginning and when it is whole. */
const PUZZLES: [name: string, text: string, done: string][] = [
  ['早市', '九块。有一块上全是葱，放哪儿都像对的。', '拼好了，连卖鱼的都不喊了，让你看清楚。'],
  ['谁在窗里', '先拼灯，再拼影子。影子老往外跑。', '窗里是你。画画的人，就站在街对面。'],
  ['一只睡着的猫', '耳朵两块，肚子七块。别拼太响。', '齐了。它翻了个身，换一面接着睡。'],
  ['没有字的信', '信封拼完，里头空着。写给谁，你添。', '邮票上那只鸟，朝你这边看。'],
  ['全家福', '一条街的人，没有一个看镜头。', '他们都在看你。少的那把椅子，是给你的。'],
  ['下雪前', '天是灰的，地是灰的。只有一把红伞，先找它。', '最后一块放下，窗外真的飘了一点。'],
];

/** Each month has its picture. */
export function puzzleOf(startTime: number) {
  const picture = new Date(startTime).getMonth() % PUZZLES.length;
  const [name, text, done] = PUZZLES[picture]!;
  return { picture, name, text, done };
}
