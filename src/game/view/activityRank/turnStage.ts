import { CmdCode } from '@gen/net';
import type { Stage } from '@/game/view/draw/drawOn';
import { ActivityRankProxy } from './ActivityRankProxy';
import type { SupperTable } from './item/SupperTable';
import { lineAfter } from './tableLines';

/** One turn of the table costs a meal ticket; diamonds stand for those that are missing. */
export function turnStage(table: () => SupperTable | undefined): Stage {
  const { re } = ActivityRankProxy;
  const { pool } = re;
  return {
    pool,
    activityId: re.info.activityId,
    code: CmdCode.ActivityRankTurn,
    send: costType => re.sendTurn(costType),
    async play(drawn) {
      const supper = table();
      supper?.say('（谁也不出声。五双眼睛跟着一只盘子走。）');
      await supper?.play(drawn);
      table()?.say(lineAfter(drawn, { pool }));
    },
  };
}
