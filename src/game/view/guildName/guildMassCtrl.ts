import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';

class GuildMassFn extends RPBaseFn {
  protected onCheck() {
    return true;
  }
}

/** The badge of the gathering. Only the server knows when there is something to claim. */
class GuildMassCtrl extends RPBaseCtrl {
  protected readonly fn = new GuildMassFn(this, eOpenRefId.guildMass);
  protected readonly causes = [];

  setFromServer(show: boolean) {
    this.toggle(show, this.fn.prePath());
  }
}

export const guildMassCtrl = new GuildMassCtrl();
rechecks.server[net.CmdRedPointType.DyGuildTask] = ({ show }) => guildMassCtrl.setFromServer(show);
