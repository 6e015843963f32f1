import { StallStateItemUI } from '@gen/ui/stall/item/StallStateItemUI';
import { StallTeamRefMgr } from '@/data/ref/StallRefs';
import { GameUtil } from '@/game/view/common/GameUtil';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { Tween } from '@/qj/engine';
import { StallProxy } from '../StallProxy';
import { GUARDS } from '../stallRules';
import { StallTeamItem } from './StallTeamItem';

const SHUT = -236;
const AWAY = -999;
const SLIDE_MS = 200;

/** The player's teams, in a panel that a tap lets down. */
export class StallStateItem extends StallStateItemUI {
  private isOpen = false;

  constructor() {
    super();
    this.bg.y = AWAY;
    this.boxSelect.onClick(() => this.toggle());
    this.imgRed.visible = this.count().isDue;
  }

  /** The first row of the list, once it is there. */
  getFirstStall() {
    return this.list.getCell(0);
  }

  update() {
    const refs = StallTeamRefMgr.it.getAllRefs();
    GameUtil.setList(this.list, refs, StallTeamItem);
    const { isDue, out, closed } = this.count();
    if (!this.isOpen) this.imgRed.visible = isDue;
    this.lbNum.text = `${out}/${refs.length - closed}`;
  }

  /** Whether six are free and a team is idle, how many are at stalls, and how many can't be formed yet. */
  private count() {
    const { re } = StallProxy;
    const free = TalentProxy.re.getTalentRefIds().length - re.getDispatchTalentRefId().length;
    const counted = { isDue: false, out: 0, closed: 0 };
    for (const ref of StallTeamRefMgr.it.getAllRefs()) {
      const canTeam = re.canTeam(ref);
      const team = re.StallBattleInfoVO[ref.stallTeamRefId];
      if (!canTeam) counted.closed++;
      if (team && team.stallRefId > 0) counted.out++;
      else if (team && canTeam && free >= GUARDS) counted.isDue = true;
    }
    return counted;
  }

  private toggle() {
    const { bg, imgSelect, imgRed } = this;
    if (bg.y >= 0) {
      imgSelect.scale.x = 1;
      return Tween.to(bg, { y: SHUT }, SLIDE_MS, undefined, () => {
        this.isOpen = false;
        bg.y = AWAY;
        imgRed.visible = this.count().isDue;
      });
    }
    imgSelect.scale.x = -1;
    this.isOpen = true;
    imgRed.visible = false;
    bg.y = SHUT;
    return Tween.to(bg, { y: 0 }, SLIDE_MS);
  }
}
