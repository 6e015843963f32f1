/*
 * Shows a mark at the shop until the player has looked in on the current day. The day of the last
 * visit is kept on the server: load reads it at init and see writes it. Both hand it to
 * setColouredGlazeNewState, which stores it in the fn and asks for a check.
 */
import { CmdCode, type net } from '@gen/net';
import { eOpenRefId, TEMP_DATA_KEY } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { NetClient } from '@/qj/net/NetClient';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { TimerUtils } from '@/qj/util/TimerUtils';

const dataName = TEMP_DATA_KEY.COLOURED_GLAZE_NEW;
type Seen = Pick<net.IDataNameInfo, 'data'>;

class GlazeFn extends RPBaseFn {
  /** Holds the day on which the player last came to the shop. */
  seen?: Seen;

  protected onCheck() {
    // Compares today's zero point as text. Until a record has loaded, seen is undefined and the
    // mark shows; after midnight the saved day no longer matches.
    const isSeen = this.seen?.data === `${TimerUtils.getNowZeroPoint()}`;
    this.toggle(!isSeen, this.prePath(), { skinType: eRpSkinType.newType });
    return true;
  }
}

/** The mark at the shop for coloured glaze: once a day, until the player has looked in. */
class ColouredGlazeCtrl extends RPBaseCtrl {
  protected readonly fn = new GlazeFn(this, eOpenRefId.colouredGlaze);
  protected readonly causes = [NotifyName.MAIN_CITY_UPDATE_ICON, CmdCode.HourRefreshBc];

  override init() {
    this.load();
  }

  private async load() {
    const { playerId } = GlobalData.player;
    const { data } = await NetClient.it.send(CmdCode.PlayerGetTempData, { playerId, dataName });
    this.setColouredGlazeNewState(data!);
  }

  setColouredGlazeNewState(record: Seen) {
    this.fn.seen = record;
    this.checkColouredGlazeNewState();
  }

  checkColouredGlazeNewState() {
    this.throttle();
  }

  /** The player has come in. */
  async see() {
    const data = { playerId: GlobalData.player.playerId, dataName, data: `${TimerUtils.getNowZeroPoint()}` };
    // Further visits on the same day send nothing.
    if (this.fn.seen?.data === data.data) return;
    await NetClient.it.send(CmdCode.PlayerSaveTempData, { data });
    // Runs only after the save has succeeded, so a failed one leaves the mark in place.
    this.setColouredGlazeNewState(data);
  }
}

export const colouredGlazeCtrl = new ColouredGlazeCtrl();
