/*
 * Draws a past drama with its set, season and up to two of its actors. A tap on it opens the
 * story, put together from the acts in the ref data, so no request is needed.
 */
import type { net } from '@gen/net';
import type { DramaRef } from '@gen/refs';
import { BuildingNewStarTheatrePastItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarTheatrePastItemUI';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { roleName } from '../starRules';

/** All acts of a drama, for who has missed it. */
function tellStory({ refId, name }: DramaRef) {
  // Each act gives its name and text on separate lines, with an empty line between acts.
  const acts = DramaRefMgr.it.getActs(refId).map(act => `${act.name}<br>${act.desc}`);
  return UIHelper.showDescView(name, acts.join('<br><br>'));
}

/** A drama of the past, with those who had its first roles. */
export class BuildingNewStarTheatrePastItem extends BuildingNewStarTheatrePastItemUI {
  setData({ season, dramaRefId, star }: net.CmdBuildingStarNewPastDrama) {
    const drama = DramaRefMgr.it.getDrama(dramaRefId)!;
    this.imgSet.skin = `ui/buildingStar/set-${drama.set}.png`;
    this.lbSeason.text = `第${season}期`;
    this.lbName.text = drama.name;
    this.lbDesc.text = drama.desc;
    this.lbNobody.visible = !star.length;
    // Set anew on each call, so that a reused item tells the story of the drama it now shows.
    this.onClick(() => tellStory(drama));
    const places = [
      [this.boxFirst, this.lbFirst],
      [this.boxSecond, this.lbSecond],
    ] as const;
    for (const [i, [box, label]] of places.entries()) {
      // With a single actor star[1] is undefined: the second box is hidden and its label emptied,
      // so no earlier name stays behind.
      const actor = star[i];
      box.visible = !!actor;
      // The role goes by the actor's rank, not by his position in the list.
      label.text = actor ? `${roleName(drama, actor.rank)}　${actor.playerName}` : '';
      if (actor) DressHelper.putModelWithClothes(box, actor.clothingRefId);
    }
  }
}
