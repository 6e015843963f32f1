/*
 * Draws one server of the list: its name, state picture, badge and a short line on the right of
 * what matters most to the player. That line takes its colour from the state, whatever its words
 * are.
 */
import { ServerItemUI } from '@gen/ui/login/item/ServerItemUI';
import { Language } from '@/data/Language';
import { eServerState, type ServerRecord } from '@/login/services';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** By state, as the legend below the list. */
const COLORS = ['#7C4CC4', '#80756A', '#23883B', '#D9302B', '#80756A'];

export class ServerItem extends ServerItemUI {
  setData({ showServerName, name, state, status, openTime, role }: ServerRecord, isPlayed: boolean) {
    this.labelName.text = `${showServerName} ${name}`;
    this.imgState.skin = `login/state-${state}`;
    // A state outside the table gets the colour of a closed server.
    this.lbLv.color = COLORS[state] ?? COLORS[eServerState.closed]!;
    this.imgNew.visible = status > 0;
    this.lbNew.text = Language.ServerStatusName[status] ?? '';
    const opening = () => StringUtil.format(Language.p519p, TimerUtils.timeFormat(openTime, 'MM-dd'));
    // The first that fits wins: the level of the player's role, the opening day, the mark for
    // servers played on, then the state's name.
    if (role) this.lbLv.text = `${role.level}级`;
    else if (state === eServerState.soon) this.lbLv.text = opening();
    else if (isPlayed) this.lbLv.text = Language.xf65;
    else this.lbLv.text = Language.ServerStateName[state] ?? '';
  }
}
