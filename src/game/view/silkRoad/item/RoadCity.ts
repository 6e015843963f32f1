/*
 * Draws a city's plate on the road map, with a second text under the same look. That text tells
 * whether the caravan is there or still coming, the level of a closed city, or the gain that the
 * carried goods would bring. draw sets all of it anew from the proxy, so it can be repeated after
 * a change.
 */
import { RoadCityUI } from '@gen/ui/silkRoad/item/RoadCityUI';
import { Language } from '@/data/Language';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { SilkRoadProxy } from '../SilkRoadProxy';
import { SilkRoadUtil } from '../SilkRoadUtil';
import { showSigned } from './showSigned';

const EDGE = 36;
const SKINS = { here: 'plate-dark', chosen: 'pill-on', other: 'plate', closed: 'plate-dark' };
const COLORS = { here: '#FFE9A8', chosen: '#FFFFFF', other: '#5A3220', closed: '#D8C8BC' };

/** A city's name on the map, and what the caravan's goods would bring there. */
export class RoadCity extends RoadCityUI {
  constructor(
    readonly cityId: number,
    private readonly at: readonly [x: number, y: number],
  ) {
    super();
  }

  draw(isChosen: boolean) {
    const { re } = SilkRoadProxy;
    const { name, level } = SilkRoadRefMgr.it.getCityRef(this.cityId)!;
    const isHere = re.getCurCity() === this.cityId;
    const isOpen = SilkRoadUtil.isOpen(this.cityId);
    // The order decides: the caravan's city is never shown as closed or chosen, and a closed one
    // never as chosen.
    const look = isHere ? 'here' : !isOpen ? 'closed' : isChosen ? 'chosen' : 'other';
    this.imgPlate.skin = SKINS[look];
    this.lbName.text = name;
    this.lbName.color = COLORS[look];
    this.lbGain.visible = isHere || !isOpen || re.getItemCount() > 0;
    if (isHere || !isOpen) {
      this.lbGain.text = isHere ? (re.isOnTheWay ? Language.y76 : Language.y77) : `${level}级`;
      this.lbGain.color = '#FFFFFF';
    } else {
      showSigned(this.lbGain, SilkRoadUtil.getGain(this.cityId));
      // Replaces the green or red that showSigned has just set.
      if (isChosen) this.lbGain.color = '#FFFFFF';
    }
    // Measured only after the texts are set. A text 84 wide makes a plate of 120, which for a
    // middle at x 300 begins at 240.
    this.width = this.boxText.width + EDGE;
    const [x, y] = this.at;
    this.position.set(x - this.width / 2, y - this.height / 2);
  }
}
