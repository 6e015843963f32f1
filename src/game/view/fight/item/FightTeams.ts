import type { net } from '@gen/net';
import { Box, Tween } from '@/qj/engine';
import { FightBand } from './FightBand';
import { FightFigure } from './FightFigure';
import { FightStreet } from './FightStreet';

/** The height for which the places are given. */
const HEIGHT = 1334;
/** Where soles stand: every other one a step nearer. */
const RIVALS = [540, 560];
const OWN = [1062, 1084];
const BAND = 606;
const GAP = 148;
/** Of the middles of the first and the last together, when there are many. */
const ROOM = 594;

/** Two teams, who stand opposite each other on a street. */
export class FightTeams extends Box {
  private readonly street = this.addChild(new FightStreet());
  private readonly rivals = this.addChild(new Box());
  /** Skills are shown between the teams. */
  protected readonly band = this.addChild(Object.assign(new FightBand(), { visible: false }));
  private readonly own = this.addChild(new Box());
  protected readonly figures = new Map<string, FightFigure>();

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  setData(report: net.CmdBattleResultInfo) {
    this.street.setData(report);
    const enter = (talents: net.BattleTalentInfo[], isRival: boolean) => {
      for (const talent of talents) {
        const team = isRival ? this.rivals : this.own;
        this.figures.set(talent.id, team.addChild(new FightFigure(talent, isRival)));
      }
    };
    enter(report.enemyLineup.talent, true);
    enter(report.selfLineup.talent, false);
    this.arrange();
  }

  /** What is left of a side's life, from 1 to 0. */
  moraleOf(isRival: boolean) {
    const side = this.sideOf(isRival);
    const left = side.reduce((sum, { hp }) => sum + hp, 0);
    const full = side.reduce((sum, { talent }) => sum + talent.maxHp, 0);
    return full && left / full;
  }

  protected sideOf(isRival: boolean) {
    return [...this.figures.values()].filter(figure => figure.isRival === isRival);
  }

  protected arrange() {
    const { width, height } = this;
    this.street.cover(width, height);
    this.band.y = (BAND / HEIGHT) * height;
    for (const [isRival, soles] of [
      [true, RIVALS],
      [false, OWN],
    ] as const) {
      const side = this.sideOf(isRival);
      const gap = Math.min(GAP, ROOM / Math.max(side.length - 1, 1));
      side.forEach((figure, i) => {
        Tween.clear(figure);
        figure.x = figure.home = width / 2 + (i - (side.length - 1) / 2) * gap;
        figure.y = (soles[i % 2]! / HEIGHT) * height;
      });
    }
  }

  protected override resized() {
    super.resized();
    // The first size is set while the base class is still being made.
    if (this.figures) this.arrange();
  }
}
