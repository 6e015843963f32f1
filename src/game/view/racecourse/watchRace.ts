/*
 * Replays a race whose result `run` already holds; nothing here changes who wins. `watchRace`
 * first hands the track its callbacks, then sets three timers that lead up to `ui.track.go()`: a
 * rival's motto at 1800 ms, a sound at 3180 ms and the start at 3600 ms. From then on the track
 * reports places through `order` and the end through `done`. Both draw their words from one
 * `Commentary`, and `tell` puts them beside the speaker's picture.
 */
import type { RacecourseViewUI } from '@gen/ui/racecourse/RacecourseViewUI';
import { PathUtil } from '@/data/PathUtil';
import { Confetti } from '@/game/view/common/item/Confetti';
import type { Box } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { Sound } from '@/sound/Sound';
import { Commentary, type Said } from './commentary';
import type { RaceRun } from './RaceRun';
import { weatherOn } from './racecourseRules';

/** Who they are among the partners, by name. */
export const COMMENTATORS: Readonly<Record<string, number>> = { 快嘴刘: 300050, 叶知秋: 300008 };
/** For the weather, and for a word of one of the rivals. */
const GATE_MS = 1800;
/** Two knocks come before the signal. */
const READY_MS = 420;
const LOOK_MS = 3000;
const CHEER_MS = 1200;

function tell({ imgSpeaker, lbSpeaker, lbSaid }: RacecourseViewUI, said?: Said) {
  if (!said) return;
  // A speaker without a picture of their own must be a key of `COMMENTATORS`, as the head is
  // looked up by that name.
  imgSpeaker.skin = said.picture ?? PathUtil.getPaintingHeadBg({ refId: COMMENTATORS[said.who]! });
  lbSpeaker.text = said.who;
  lbSaid.text = said.text;
}

function cheer(box: Box) {
  const { width, height } = box;
  box.addChild(Object.assign(new Confetti(), { width, height })).burst();
}

/** Shows a race as it has been decided, with all that is said about it. `done` hears the last word. */
export function watchRace(ui: RacecourseViewUI, run: RaceRun, done: (said: string) => void) {
  const commentary = new Commentary(run);
  let next = LOOK_MS;
  let shown = '';
  tell(ui, { who: '快嘴刘', text: weatherOn(TimerUtils.serverTime).start });
  ui.track.start(run, {
    order(order, ms) {
      // The order is compared as text, so the list is rebuilt only when places change. For [2,0,1]
      // the text is "2,0,1", and team 2 is shown at place 1.
      if (`${order}` !== shown) ui.listOrder.array = order.map((i, place) => [run.teams[i]!, place + 1]);
      shown = `${order}`;
      if (ms < next) return;
      // Counted from this call and not from the planned time: a look at 3100 ms allows the next at
      // 6100 ms, so two looks are at least 3000 ms apart.
      next = ms + LOOK_MS;
      tell(ui, commentary.look(ms));
    },
    done() {
      const { rank, name } = run.teams.find(({ isOwn }) => isOwn)!;
      const said = commentary.say(rank === 1 ? 'won' : 'lost', name);
      if (rank === 1) cheer(ui.boxCheer);
      Sound.play(rank === 1 ? 'victory' : 'taskDone');
      // The caller waits another 1200 ms, which leaves time for the cheer, and gets an empty
      // string when the commentary has no words.
      ui.timer.once(CHEER_MS, () => done(said ? `${said.who}：${said.text}` : ''));
    },
  });

  const rival = pick(run.teams.filter(({ isOwn }) => !isOwn))!;
  ui.timer.once(GATE_MS, () => {
    if (ui.track.isRacing) tell(ui, { who: rival.name, text: rival.motto, picture: rival.pictures[0] });
  });
  ui.timer.once(2 * GATE_MS - READY_MS, () => {
    if (ui.track.isRacing) Sound.play('raceStart');
  });
  ui.timer.once(2 * GATE_MS, () => {
    if (!ui.track.isRacing) return;
    tell(ui, commentary.say('start', run.teams.at(-1)!.name));
    ui.track.go();
  });
}
