import type { net } from '@gen/net';
import { TopCityUI } from '@gen/ui/silkRoad/item/TopCityUI';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { SilkRoadProxy } from '../SilkRoadProxy';

const [CORAL, SOFT, GREEN] = ['#D04A2F', '#94674A', '#1EA009'];

/** A city where a good sells well. The one where the caravan is stands out. */
export class TopCity extends TopCityUI {
  setData({ cityId, ratio }: net.CmdSilkRoadRatio) {
    const isHere = cityId === SilkRoadProxy.re.getCurCity();
    this.imgHere.visible = this.imgPin.visible = isHere;
    this.lbPlace.text = SilkRoadRefMgr.it.getCityRef(cityId)!.name;
    this.lbPlace.color = isHere ? CORAL : SOFT;
    this.lbRatio.x = this.lbPlace.width + 6;
    this.lbRatio.text = `${ratio}%`;
    this.lbRatio.color = isHere ? CORAL : GREEN;
  }
}
