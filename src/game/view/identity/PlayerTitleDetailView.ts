import { IdentityTitleDetailDialog } from './IdentityTitleDetailDialog';

/** A designation that is offered as a reward. */
export class PlayerTitleDetailView extends IdentityTitleDetailDialog {
  static override readonly NAME: string = 'PlayerTitleDetailView';
}
