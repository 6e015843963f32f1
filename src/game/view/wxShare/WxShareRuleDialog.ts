import { CommonHelpDialog } from '@/game/view/common/CommonHelpDialog';

/** The rules of sharing. */
export class WxShareRuleDialog extends CommonHelpDialog {
  static override readonly NAME = 'WxShareRuleDialog';
}
