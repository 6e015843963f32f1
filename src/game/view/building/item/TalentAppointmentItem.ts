/*
 * Shows one talent in the list for staffing a shop and lets the player station or withdraw him.
 * setTalent compares the shop where he works now with the post on offer, and that one answer
 * decides card, button and what a click does. A click ends in the same server command either way,
 * with a different operation type; moving him out of another shop asks for confirmation first.
 */
import { CmdCode } from '@gen/net';
import { TalentAppointmentItemUI } from '@gen/ui/building/item/TalentAppointmentItemUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';
import { talentOperate, talentSkill } from '@/game/view/talent/talentIncome';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BuildingProxy } from '../BuildingProxy';
import { percent } from '../incomeSections';
import { TalentOpera } from '../operations';

/** Where a chosen talent is to work. */
interface Post {
  buildingRefId: number;
  /** The place in the shop; -1 when it is full. */
  index: number;
}

/** Somebody who can be stationed in a shop. */
export class TalentAppointmentItem extends TalentAppointmentItemUI {
  setTalent(talent: TalentInfoVO, post: Post) {
    const { ref } = talent;
    const skill = talentSkill(talent, post.buildingRefId);
    const shop = BuildingProxy.re.getShopOfTalent(ref.refId);
    // Without a shop this compares undefined with the id, so an idle talent counts as not here.
    const isHere = shop?.refId === post.buildingRefId;
    this.imgFrame.skin = PathUtil.getCharacterQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.lbName.text = ref.name;
    this.imgSkilled.visible = skill > 0;
    // His general bonus plus the skill he has for this shop alone, so the same talent can show
    // another figure in another shop.
    this.lbBonus.text = `赚钱速度 ${percent(talentOperate(talent) + skill)}`;
    this.lbPlace.text = shop ? `${shop.ref.name} ${Language.p266}` : '空闲中';
    this.imgCard.skin = isHere ? 'card-hot' : 'card';
    this.btnStation.skin = isHere ? 'btn-white' : 'btn-green';
    this.btnStation.label = isHere ? '撤回' : '进驻';
    // The handler keeps isHere and post from this call; after he has moved, setTalent must run
    // again or the button repeats the old choice.
    UIHelper.bindClick(this.btnStation, ({ target }) => {
      if (isHere) this.release(ref.refId, post.buildingRefId, target);
      else this.station(ref.refId, post, target);
    });
  }

  private release(refId: number, buildingRefId: number, target: UIComponent) {
    // The place is looked up by his id, because post.index names the place for a newcomer, not the
    // one he holds.
    const index = BuildingProxy.re
      .getIndustryInfoVO(buildingRefId)!
      .talentInfo.findIndex(place => place.refId === refId);
    BeMgr.it.bindCode(target, CmdCode.IndustryTalentOpera);
    BuildingProxy.re.sendIndustryTalentOpera(buildingRefId, { index, refId }, TalentOpera.release);
  }

  private station(refId: number, { buildingRefId, index }: Post, target: UIComponent) {
    // A full shop is refused before anything else, so nobody confirms a move that has no place.
    if (index < 0) return UIHelper.showTips(Language.p267);
    const send = () => {
      BeMgr.it.bindCode(target, CmdCode.IndustryTalentOpera);
      BuildingProxy.re.sendIndustryTalentOpera(buildingRefId, { index, refId }, TalentOpera.station);
    };
    // Asked anew at the click, since he may have been stationed elsewhere after the row was drawn.
    const shop = BuildingProxy.re.getShopOfTalent(refId);
    if (shop) UIHelper.showConfirmView(StringUtil.format(Language.p268, shop.ref.name), send);
    else send();
  }
}
