/*
 * Lists the events it is given, notes which have rivals, and hands the picked event's id to the
 * caller's `choose`.
 */
import type { FeastEventRef } from '@gen/refs';
import { EventSelectUI } from '@gen/ui/feast/EventSelectUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';

interface Args {
  events: readonly FeastEventRef[];
  choose: (refId: number) => void;
}

/** At which of the tables that still wait the player wants to have a word. */
export class EventSelect extends BaseMediator<EventSelectUI, Args> {
  static readonly NAME = 'EventSelect';

  init() {
    this.toDialog();
    this.setViewComponent(new EventSelectUI());
  }

  override onInitUI() {
    const { list } = this.ui;
    const { events, choose } = this.getArgs();
    list.renderHandler = (cell, _, { name, text, rivals }: FeastEventRef) =>
      cell.show(name, text, rivals ? '有人不服' : '');
    // Closing comes before the callback, so whatever `choose` starts follows this dialog instead
    // of running under it.
    list.onSelect = (_, { refId }) => {
      this.onBtnClose();
      choose(refId);
    };
    // The list gets its own copy, as the caller's array is readonly.
    list.array = [...events];
    fitDialog(this.ui, list);
  }
}
