import { WidgetNewHandGiftUI } from '@gen/ui/mainCity/item/WidgetNewHandGiftUI';

/** The girl who lights the street's lamps brings something for a new shop. */
export class NewHandGiftGuest extends WidgetNewHandGiftUI {
  waits = false;

  get btn() {
    return this;
  }
}
