import { GlobalData } from '@/data/GlobalData';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import type { FeastTitle } from '@/game/view/dynamicActivity/item/FeastTitle';
import type { UIComponent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { RaceProxy } from './RaceProxy';

const LAST_HOUR = 3600_000;
const OFTEN_MS = 5000;
const SELDOM_MS = 20_000;

/** Counts a race down and asks how it stands as long as a screen shows it. */
export function followRace(
  ui: UIComponent & { title: FeastTitle },
  info: DynamicActivityVO,
  ask: () => unknown = () => RaceProxy.re.send(info.activityId),
) {
  const update = keepAsking(ui, info, ask);
  ui.title.setData(info, () => {
    ui.title.setData(info);
    update();
  });
}

/** Asks now, and again as long as a screen shows it, in the last hour every few seconds. */
export function keepAsking(ui: UIComponent, info: DynamicActivityVO, ask: () => unknown) {
  const ownDeeds = () => DynamicActivityProxy.re.getPlayerInfo(info.activityId);
  let known: object | undefined;
  let guildId = 0;
  let waited = 0;
  const update = () => {
    known = ownDeeds();
    guildId = GlobalData.player.guildId;
    waited = 0;
    ask();
  };
  update();
  ui.timer.loop(OFTEN_MS, () => {
    const left = info.endTime - TimerUtils.serverTime;
    waited += OFTEN_MS;
    // What the player has done himself shows without delay.
    const isNews = known !== ownDeeds() || guildId !== GlobalData.player.guildId;
    if (left >= 0 && (isNews || waited >= (left < LAST_HOUR ? OFTEN_MS : SELDOM_MS))) update();
  });
  return update;
}
