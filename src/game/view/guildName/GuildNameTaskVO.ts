/*
 * Joins a task row with the guild's counts and the player's claims, to tell how far the row is and
 * whether its reward can be taken.
 */
import { net } from '@gen/net';
import { DynamicActivityState } from '@/data/constants';
import { claimState } from '@/game/view/common/claims';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { GATHERING, type GuildNameTaskRef } from './guildNameRules';

/** The status of a row that can no longer be claimed. */
const TOO_LATE = -1;

/** Something that the guild reaches together, and each member claims for himself. */
export class GuildNameTaskVO {
  /**
   * The counts are held as given. GuildNameProxy replaces its object when news comes, so an old
   * task keeps old numbers; getTasks makes new ones.
   */
  constructor(
    private readonly activityId: string,
    private readonly ref: GuildNameTaskRef,
    private readonly counts: { memberCount: number; namedCount: number },
  ) {}

  get type() {
    return this.ref.type;
  }

  getRef() {
    return { ...this.ref, count: this.ref.targetValue };
  }

  /**
   * A closed activity outweighs the rest: even a claimed row gives TOO_LATE then.
   */
  getStatus(): number {
    const { re } = DynamicActivityProxy;
    const { state } = re.getActivityStateByActivityId(this.activityId);
    return state === DynamicActivityState.closed ? TOO_LATE : this.claimState;
  }

  /**
   * Takes no notice of closing, unlike getStatus. With a target of 5, progress 4 is Accepted, and
   * from 5 on the claim decides.
   */
  getTaskState() {
    return this.getTaskProgress() < this.ref.targetValue ? net.TaskState.Accepted : this.claimState;
  }

  getTaskProgress() {
    return this.type === GATHERING ? this.counts.memberCount : this.counts.namedCount;
  }

  private get claimState() {
    const { taken } = DynamicActivityProxy.re.getProgress(this.activityId);
    const isTaken = !!taken.guildNameTaskRef?.[this.ref.refId];
    return claimState(this.getTaskProgress() >= this.ref.targetValue, isTaken);
  }
}
