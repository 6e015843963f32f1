import { single, skin } from '../lib/picture.ts';
import { fortuneScrollSvg, slipPictureSvg } from '../scenery/luck/fortuneScroll.ts';
import { fortuneStallSvg, fortuneTableSvg } from '../scenery/luck/fortuneStall.ts';
import { stickTubeSvg } from '../scenery/luck/fortuneSticks.ts';

const QUESTIONS = ['wealth', 'friendship', 'career'] as const;

/** The reader's table under the ginkgo, his tube of sticks, and the scroll on which an answer is written. */
export const pictures = () => [
  single('ui/blessLottery/stall.png', 1000, () => fortuneStallSvg()),
  single('ui/blessLottery/table.png', 1000, () => fortuneTableSvg()),
  single('ui/blessLottery/scroll.png', 720, () => fortuneScrollSvg(960)),
  single('ui/blessLottery/tube.png', 288, () => stickTubeSvg()),
  single('ui/blessLottery/tube-risen.png', 288, () => stickTubeSvg(1)),
  ...QUESTIONS.map((question, i) => skin(`blessLottery/question-${i + 1}`, [350, 253], () => slipPictureSvg(question))),
];
