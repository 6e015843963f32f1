/*
 * Lists the finds the proxy gives for an activity, each cell showing progress such as 2/5 or, once
 * done reaches times, that the word was picked up.
 */
import { FindBoxUI } from '@gen/ui/collectWord/item/FindBoxUI';
import { CollectWordProxy } from '../CollectWordProxy';

/** Where words lie today, for whoever is busy there. */
export class FindBox extends FindBoxUI {
  setData(activityId: string) {
    this.list.renderHandler = (cell, _, { name, done, times }) => {
      cell.imgDone.visible = done >= times;
      cell.imgOpen.visible = done < times;
      cell.lbName.text = name;
      cell.lbTimes.text = done < times ? `${done}/${times}` : '捡到了';
    };
    this.list.array = CollectWordProxy.re.getFinds(activityId);
  }
}
