import { SetUpSubDialog } from '@/game/view/setUp/SetUpSubDialog';

/** Asks for the code of a gift pack from the bag. */
export class CdkDialog extends SetUpSubDialog {
  static override readonly NAME: string = 'CdkDialog';
}
