import { Box, Image, Stage, wantsStillness } from '@/qj/engine';
import { RACE_MS, type RaceRun } from '../RaceRun';
import { markOf } from '../raceTeams';
import { FINISH, placeOn } from '../raceTrack';
import { RaceRunner } from './RaceRunner';

/** By place in the result; the player's own team runs nearest to whoever looks. */
const LANES = [0.1, 0.3, 0.5, 0.68];
const OWN_LANE = 0.88;
const LINE_UP = { lanes: [0.5, 0.82], first: 0.06, next: -0.058 };
const ARCH = { lane: 1.04, width: 66, height: 139 };

interface Watcher {
  /** Each frame, with the teams from the first to the last. */
  order: (order: number[], ms: number) => void;
  done: () => void;
}

/** Whoever watches turns his head after the player's team, as far as the picture goes. */
const PICTURE = 1000;
const MIDDLE = 375;
const TURN = 0.45;

/** The track, with whoever stands or races on it. */
export class RaceTrack extends Box {
  private runners: RaceRunner[] = [];
  private readonly arch = Object.assign(new Image(), { skin: 'racecourse/arch', ...ARCH });
  private run?: RaceRun;
  private watcher?: Watcher;
  private time = 0;

  constructor() {
    super();
    this.sortableChildren = true;
    const { x, y } = placeOn(ARCH.lane, FINISH);
    this.arch.position.set(x - 14, y - ARCH.height + 8);
    this.arch.zIndex = y;
    this.addChild(this.arch);
  }

  private fill(runners: RaceRunner[]) {
    for (const runner of this.runners) runner.destroy();
    this.runners = runners;
    this.addChild(...runners);
  }

  /** A team waits at the line, its first vehicle in front. */
  show(pictures: readonly string[]) {
    this.parent!.x = 0;
    this.fill(pictures.map((skin, i) => new RaceRunner([skin], LINE_UP.lanes[i % 2]!)));
    for (const [i, runner] of this.runners.entries()) runner.stand(LINE_UP.first + LINE_UP.next * i);
  }

  start(run: RaceRun, watcher: Watcher) {
    this.run = run;
    this.watcher = watcher;
    this.time = 0;
    let lane = 0;
    this.fill(
      run.teams.map(({ pictures, isOwn }) => new RaceRunner(pictures, isOwn ? OWN_LANE : LANES[lane++]!, isOwn)),
    );
    this.move(0);
    if (wantsStillness()) this.skip();
  }

  get isRacing() {
    return !!this.run;
  }

  private look() {
    const own = this.runners[this.run!.teams.findIndex(({ isOwn }) => isOwn)]!;
    const most = Math.max((PICTURE - Stage.it.width) / 2, 0);
    const aside = Math.max(-most, Math.min((MIDDLE - own.x) * TURN, most));
    this.parent!.x = aside;
  }

  /** The flag has fallen. */
  go() {
    if (this.run) this.timer.frameLoop(this.move);
  }

  skip() {
    this.move(RACE_MS);
  }

  private readonly move = (elapsed: number) => {
    const { run, runners } = this;
    if (!run) return;
    const before = this.time;
    this.time = Math.min(this.time + elapsed, RACE_MS);
    const ms = this.time;
    const order = run.orderAt(ms);
    for (const [i, runner] of runners.entries()) {
      const hasArrived = run.hasArrived(i, ms);
      runner.running = run.legOf(i, ms);
      runner.drive(run.progressOf(i, ms) + FINISH, elapsed, ms > 0 && !hasArrived);
      runner.mark = markOf(run.teams[i]!, order.indexOf(i) + 1);
    }
    this.look();
    this.watcher?.order(order, ms);
    if (ms < RACE_MS || before === RACE_MS) return;
    this.timer.clear(this.move);
    runners[0]!.hop(2);
    this.run = undefined;
    this.watcher?.done();
  };
}
