import type { eBackgroundMusic } from '@/data/constants';
import { openView } from '@/game/view/common/openView';
import { visit } from '@/qj/util/visit';

export interface Plot {
  groupId: number;
  /** What plays unless the scene's own lines ask for something else. */
  music?: eBackgroundMusic | 0;
  /** The player knows the scene: his answers of that time are marked. */
  seen?: boolean;
}

/** Plays the scenes of the dialogue tables. */
export class PlotUtil {
  /** Answers when the scene is over: true when the player has come to its end, or has skipped it. */
  static play(groupId: number, { music = 0, seen = false }: Omit<Plot, 'groupId'> = {}) {
    const read = new Promise<boolean>(done => {
      const plot: Plot = { groupId, music, seen };
      openView(async () => (await import('./NewPlotDialog')).NewPlotDialog, [plot, done]);
    });
    return visit().during(read);
  }

  /** `end` runs once, when the player has come to the end. */
  static async openPlotDialogView1(groupId: number, music: eBackgroundMusic | 0, seen: boolean, end?: () => void) {
    if (await PlotUtil.play(groupId, { music, seen })) end?.();
  }
}
