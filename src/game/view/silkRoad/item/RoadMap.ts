import { RoadMapUI } from '@gen/ui/silkRoad/item/RoadMapUI';
import { isEvening } from '@/data/isEvening';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Stage } from '@/qj/engine';
import { openEvent } from '../openEvent';
import { placeOnRoad, ROAD_MAPS } from '../roadPlaces';
import { SilkRoadProxy } from '../SilkRoadProxy';
import { RoadCity } from './RoadCity';
import { RoadEvent } from './RoadEvent';

/** One of the two maps, with its cities, whoever waits at the road, and the caravan if it is there. */
export class RoadMap extends RoadMapUI {
  onCity?: (cityId: number) => void;
  /** The caravan has gone over to the other map. */
  onPass?: () => void;
  /** Which one is shown. */
  map = -1;
  private cities: RoadCity[] = [];
  /** Which events are shown. */
  private waiting = '';
  /** On which map the caravan was last. */
  private walkedOn = -1;

  constructor() {
    super();
    this.boxSpeech.addChild(this.caravan.speech);
  }

  static picture(map: number) {
    return `ui/silkRoad/map-${map}-${Number(isEvening())}.png`;
  }

  /** To where the caravan is. */
  follow() {
    this.turnTo(placeOnRoad(SilkRoadProxy.re.place).map);
  }

  turnTo(map: number) {
    if (map === this.map) return;
    this.map = map;
    this.imgMap.skin = RoadMap.picture(map);
    for (const old of this.boxCities.removeChildren()) old.destroy();
    this.cities = Object.entries(ROAD_MAPS[map]!.plates).map(([id, place]) => {
      const city = this.boxCities.addChild(new RoadCity(Number(id), place));
      UIHelper.bindClick(city, () => this.onCity?.(city.cityId));
      return city;
    });
  }

  draw(chosen?: number) {
    for (const city of this.cities) city.draw(city.cityId === chosen);
    this.drawEvents();
    this.drawCaravan();
    if (SilkRoadProxy.re.isOnTheWay) this.timer.frameLoop(this.walk);
    else this.timer.clear(this.walk);
  }

  drawEvents() {
    const events = SilkRoadProxy.re.dueEvents;
    const key = `${this.map}:${events.map(({ eventUniqueId }) => eventUniqueId)}`;
    if (key === this.waiting) return;
    this.waiting = key;
    for (const old of this.boxEvents.removeChildren()) old.destroy();
    for (const event of events) {
      if (placeOnRoad(event.place / 100).map !== this.map) continue;
      const bubble = this.boxEvents.addChild(new RoadEvent(event.eventRefId, event.place));
      UIHelper.bindClick(bubble, ({ target }) => openEvent(event, target));
    }
  }

  private drawCaravan() {
    const { place } = SilkRoadProxy.re;
    this.walkedOn = placeOnRoad(place).map;
    this.caravan.visible = this.boxSpeech.visible = this.walkedOn === this.map;
    this.caravan.stand(place, SilkRoadProxy.re.getCurCity(), this.y - Stage.it.topHeight);
  }

  private readonly walk = (elapsed: number) => {
    const before = this.walkedOn;
    this.drawCaravan();
    this.caravan.walk(elapsed);
    // Whoever watches the caravan goes over the pass with it.
    if (before === this.map && this.walkedOn !== before) this.onPass?.();
  };
}
