import { WidgetLimitGiftUI } from '@gen/ui/mainCity/item/WidgetLimitGiftUI';

/** The courier, who brings what somebody ran short of. */
export class LimitGiftGuest extends WidgetLimitGiftUI {
  waits = false;
}
