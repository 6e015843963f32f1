/*
 * Shows a list of album cards for a parent view that owns the choice. The parent passes the cards
 * together with `isChosen` and `choose`; a cell asks the one when drawn, a tap calls the other.
 * Turning the paper arrives as an event and scrolls the list.
 */
import type { SoulmateCardRef } from '@gen/refs';
import { SoulmateMeetSubView3UI } from '@gen/ui/soulmateMeet/sub/SoulmateMeetSubView3UI';
import { NotifyName } from '@/data/NotifyName';
import { beginSeen } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import type { SoulmateMeetCardItem } from '../item/SoulmateMeetCardItem';

interface Args {
  cards: readonly SoulmateCardRef[];
  isChosen: (card: SoulmateCardRef) => boolean;
  choose: (card: SoulmateCardRef) => void;
}

/** The pages of the album turn; other kinds of paper are none of it. */
const ALBUM = 2;
const A_PAGE = 4;

/** A page of the album: the cards of one soulmate, or of all. */
export class SoulmateMeetSubView3 extends BaseSubMediator<SoulmateMeetSubView3UI, Args> {
  static readonly NAME = 'SoulmateMeetSubView3';

  override isBuiltAhead = true;
  private _cards: readonly SoulmateCardRef[] = [];

  init() {
    this.setViewComponent(new SoulmateMeetSubView3UI());
  }

  override onInitUI() {
    const { listCard } = this.ui;
    // Kept in a field that `draw` and the cell renderer share, so list and cells work from the
    // same cards.
    this._cards = this.getArgs().cards;
    listCard.renderHandler = (cell, index) => this.listCardRenderHandler(cell, index);
    listCard.onSelect = (_, card) => this.getArgs().choose(card);
    beginSeen(() => EventCenter.ED.on(NotifyName.SOULMATE_MEET_CHANGE_PAPER, this, this.changePaper));
  }

  override onClose() {
    // The same name, owner and method as in the subscription, so that a closed page no longer
    // reacts to turning paper.
    EventCenter.ED.off(NotifyName.SOULMATE_MEET_CHANGE_PAPER, this, this.changePaper);
  }

  override onReopen() {
    // Reopening can bring other cards. They must be taken over before drawing; the handlers need
    // no renewal, as they read the args at the time of use.
    this._cards = this.getArgs().cards;
    this.draw();
  }

  override draw() {
    this.ui.listCard.array = this._cards;
  }

  private listCardRenderHandler(cell: SoulmateMeetCardItem, index: number) {
    const card = this._cards[index];
    if (card) cell.setData(card, this.getArgs().isChosen(card));
  }

  private changePaper([kind, page]: [kind: number, page: number]) {
    // Pages count from 0 with four cards each, so page 2 scrolls to index 8.
    if (kind === ALBUM) this.ui.listCard.scrollTo(A_PAGE * page);
  }
}
