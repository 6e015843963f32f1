import { net } from '@gen/net';
import type { Late } from './activityRules';
import { tablesFrom } from './tableColumns';

/** The one row of the table `activityRef`, which every activity brings along. */
export interface ActivityRef {
  /** Jump id of its screen. */
  way: number;
  /** How its scene looks: a name of `art/scenery/activity/feasts.ts`. */
  feast: string;
  isOffer?: boolean;
  /** The item that is collected there. */
  points?: number;
  late?: Late;
}

/**
 * One run of an activity, as the server describes it. It is there for the player from `openTime` to `closeTime`, and runs
 * from `startTime` to `endTime`; afterwards only claims and exchanges remain.
 */
export class DynamicActivityVO extends net.CmdDynamicActivityInfo {
  /** The activity's own tables. */
  readonly refs: Readonly<Record<string, readonly object[]>>;

  constructor(info: net.ICmdDynamicActivityInfo) {
    super(info);
    this.refs = tablesFrom(JSON.parse(info.extJsons || '{}'));
  }

  getRefs<Row extends object>(table: string) {
    return (this.refs[table] ?? []) as readonly Row[];
  }

  /** What is left of its points comes in gold. */
  get late() {
    return this.ref.late;
  }

  /** How it is announced, cut as `art/activity/announcement.ts` says: each plan, whose key begins the id, has its own. */
  picture(cut: 'wide' | 'card' | 'thumb') {
    return `ui/activity/${this.activityId.replace(/-\d+$/, '')}/${cut}.png`;
  }

  get ref() {
    return this.getRefs<ActivityRef>('activityRef')[0]!;
  }
}
