/*
 * Gives the shared text dialog the labels, limits and change type for the guild's declaration;
 * checking and sending stay in GuildChangeTextDialog.
 */
import { Language } from '@/data/Language';
import { GuildChangeTextDialog } from './GuildChangeTextDialog';
import { GuildConst } from './GuildConst';
import { GuildProxy } from './GuildProxy';
import { GUILD_INFO_CHANGE_TYPE_DECLARATION } from './guildRules';

/** What everybody else reads. */
export class GuildChangeDeclarationDialog extends GuildChangeTextDialog {
  static readonly NAME = 'GuildChangeDeclarationDialog';

  /**
   * The declaration sits in baseInfo, so the text starts empty if either that or the guild data is
   * missing.
   */
  protected get kind() {
    return {
      title: Language.p454,
      field: Language.p455,
      text: GuildProxy.re.guildInfoData?.baseInfo?.declaration ?? '',
      min: GuildConst.GUILD_DECLARATION_MIN_LEN,
      max: GuildConst.GUILD_DECLARATION_MAX_LEN,
      change: GUILD_INFO_CHANGE_TYPE_DECLARATION,
    };
  }
}
