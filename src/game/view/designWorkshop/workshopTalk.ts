/** What the workshop says while a piece of each main type is made. */
const WORK: Record<number, string> = {
  1: '先梳三百下。前两百九十九下，是为了让你坐得住。',
  2: '眉毛画到一半，最怕有人讲笑话。',
  3: '大身裁好了。剩下的布头，刚够小满做只锅垫。',
  4: '里子比外头费工。冷的时候，你会知道。',
  5: '这颗珠子挑了四遍，最后用的是头一颗。',
  6: '鞋底纳到第九层。再纳，就高过门槛了。',
  7: '背后挂朵云。别靠，它还没干。',
};

export const workshopTalk = {
  work: (mainType: number) => WORK[mainType]!,
  start: '图纸转个方向看看。哦，原来是裙子，不是灯罩。',
  short: '还差一截线。它滚到哪儿去了，猫知道。',
  complete: '架上一排都齐了，中间空出来的地方，正好站个你。',
  again: '又做了一件？也好，洗的那天不用躲在家里。',
};
