/*
 * Explains both answers to an event before the player picks one. Just the first can lead to a
 * contest, with one pay for winning and another for losing.
 */
import type { FeastEventRef } from '@gen/refs';
import { EventHelpUI } from '@gen/ui/feast/EventHelpUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { payOf, rivalsOf } from './feastWords';

/** What follows from each of the two things that one can say at a table. */
export class EventHelp extends BaseMediator<EventHelpUI, FeastEventRef> {
  static readonly NAME = 'EventHelp';

  init() {
    this.toDialog();
    this.setViewComponent(new EventHelpUI());
  }

  override onInitUI() {
    const { first, second } = this.ui;
    const row = this.getArgs();
    const rivals = rivalsOf(row);
    const contest = `${rivals}不服，要比一场。\n赢：${payOf('event')}。输：${payOf('eventLost')}`;
    this.setTitle(row.name);
    // When `rivalsOf` gives nothing, both answers show the same pay.
    first.show(row.choice1, rivals ? contest : payOf('event'));
    second.show(row.choice2, payOf('event'));
  }
}
