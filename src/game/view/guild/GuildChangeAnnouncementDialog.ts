/*
 * Gives the shared text dialog what it needs to edit the guild's bulletin; GuildChangeTextDialog
 * does the work, from field to request.
 */
import { Language } from '@/data/Language';
import { GuildChangeTextDialog } from './GuildChangeTextDialog';
import { GuildConst } from './GuildConst';
import { GuildProxy } from './GuildProxy';
import { GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT } from './guildRules';

/** What the members read. */
export class GuildChangeAnnouncementDialog extends GuildChangeTextDialog {
  static readonly NAME = 'GuildChangeAnnouncementDialog';

  /**
   * Built anew at each read. Without guild data the text starts empty.
   */
  protected get kind() {
    return {
      title: Language.p452,
      field: Language.p453,
      text: GuildProxy.re.guildInfoData?.bulletin ?? '',
      min: GuildConst.GUILD_BULLETIN_MIN_LEN,
      max: GuildConst.GUILD_BULLETIN_MAX_LEN,
      change: GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT,
    };
  }
}
