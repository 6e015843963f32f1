/*
 * Lists the privileges of the spokesman in a dialog that serves two readers. `isNew` from the args
 * decides the text, the label of the button and where it leads: the new spokesman is congratulated
 * and sent on, anyone else learns how the title is won. The privileges are a fixed list whose
 * numbers come from the spokesman rules.
 */
import { SpokesmanGetPrivViewUI } from '@gen/ui/spokesman/SpokesmanGetPrivViewUI';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { UserLocalStore } from '@/data/UserLocalStore';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { Sound } from '@/sound/Sound';
import { SpokesmanProxy } from './SpokesmanProxy';
import { FRIEND_PACKETS, HOURS_PUNISHED, PUNISHMENTS } from './spokesmanRules';

const PRIVILEGES = [
  { icon: 'icon/megaphone', name: '站上领奖台', desc: '全城每天都来向你致意' },
  { icon: 'icon/red-envelope', name: '钻石红包', desc: '每天给全服和商会各发一回，钱不用你出' },
  { icon: 'icon/hugging-face', name: '好友红包', desc: `每天再送${FRIEND_PACKETS}位好友` },
  {
    icon: 'icon/shushing-face',
    name: '说话有分量',
    desc: `每天可以请人冷静${PUNISHMENTS}次，每次${HOURS_PUNISHED}小时`,
  },
];

/** What the title gives: the one who has just got it is told so, the others may dream. */
export class SpokesmanGetPrivView extends BaseMediator<SpokesmanGetPrivViewUI, { isNew: boolean }> {
  static readonly NAME = 'SpokesmanGetPrivView';
  static readonly fnId = eOpenRefId.spokesman;

  init() {
    this.toDialog();
    this.setViewComponent(new SpokesmanGetPrivViewUI());
  }

  override onInitUI() {
    const { lbText, list, btnGo } = this.ui;
    const { isNew } = this.getArgs();
    const { term } = SpokesmanProxy.re.infoVO.current!;
    if (isNew) {
      // The term is stored on the device as soon as the congratulation opens, not when it is
      // closed, and only for the new spokesman; a mere look at the privileges leaves it alone.
      UserLocalStore.set(UserLocalStore.Spokesman_Term, term);
      Sound.play('victory');
    }
    lbText.text = isNew ? `恭喜！你成了第${term}届代言人，这一周全城听你的` : '本周势力涨得最多的人，下周一零点起享有';
    // The renderer is set before the array, and takes its texts from the entry it is handed
    // instead of looking them up by index.
    list.renderHandler = (cell, _, { icon, name, desc }: (typeof PRIVILEGES)[number]) => {
      cell.imgIcon.skin = icon;
      cell.lbName.text = name;
      cell.lbDesc.text = desc;
    };
    list.array = PRIVILEGES;
    btnGo.label = isNew ? '去看看' : '知道了';
    btnGo.onClick(event => {
      this.onBtnClose();
      // The button closes the dialog for both readers, but only the new spokesman is taken on to
      // the spokesman view.
      if (isNew) GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.spokesman, event);
    });
  }
}
