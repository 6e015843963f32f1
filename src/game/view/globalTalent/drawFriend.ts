/*
 * Fills the part of a row that is the same for everybody, and finds the name of a person's city.
 * Names and frames come from the tables, level and visits from GlobalTalentProxy, and the taps go
 * on to the functions of visit.ts.
 */
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { GlobalTalentCityRefMgr, GlobalTalentRefMgr } from '@/data/ref/GlobalTalentRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Image, Label, UIComponent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { GlobalTalentProxy } from './GlobalTalentProxy';
import { openBoxes } from './globalTalentCtrl';
import { visitsOf } from './globalTalentRules';
import { openBuyVisit, openFriend, visit } from './visit';

interface FriendRow {
  lbName: Label;
  lbLevel: Label;
  lblStrength: Label;
  imgHead: Image;
  imgFrameBg: Image;
  imgRed: UIComponent;
  btnAdd: UIComponent;
  btnGive: UIComponent;
}

/** What rows of people in other cities have in common. */
export function drawFriend(row: FriendRow, refId: number) {
  // The person must be in the tables, or the reads of ref below throw. A missing record is
  // allowed: it is drawn as level 1 with 0 visits.
  const ref = GlobalTalentRefMgr.it.getGlobalTalentRefById(refId)!;
  const talent = GlobalTalentProxy.re.getTalent(refId);
  const level = talent?.levelVO?.level ?? 1;
  const visits = talent?.giftVO?.giftCount ?? 0;
  row.lbName.text = ref.name;
  row.lbLevel.text = `${level}级`;
  row.lblStrength.text = StringUtil.format(Language.w3, visits, visitsOf(refId, level));
  PathUtil.getPaintingBgOfCfg({ refId }, row.imgHead);
  row.imgFrameBg.skin = PathUtil.getGlobalTalentBg(ref.order);
  // More visits are offered only when none is left; with 1 left the button stays hidden.
  row.btnAdd.visible = visits <= 0;
  row.imgRed.visible = openBoxes(refId).length > 0;
  UIHelper.bindClick(row.btnAdd, event => openBuyVisit(refId, event));
  UIHelper.bindClick(row.btnGive, event => visit(refId, event));
  UIHelper.bindClick(row.imgHead, event => openFriend(refId, event));
}

/**
 * An unknown city gives an empty name, but an unknown person throws.
 */
export const cityNameOf = (refId: number) => {
  const { cityRefId } = GlobalTalentRefMgr.it.getGlobalTalentRefById(refId)!;
  return GlobalTalentCityRefMgr.it.getCityRefById(cityRefId)?.name ?? '';
};
