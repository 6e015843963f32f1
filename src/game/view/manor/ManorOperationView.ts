import { ManorOperationViewUI } from '@gen/ui/manor/ManorOperationViewUI';

/** What can be done with the piece that is being placed. */
export class ManorOperationView extends ManorOperationViewUI {}
