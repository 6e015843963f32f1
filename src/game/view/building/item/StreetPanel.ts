import { Image, Panel, Stage, type UIComponent } from '@/qj/engine';
import { BANDS, STREET_HEIGHT } from '../streetPlaces';

const BAND = { x: -125, width: 1000, height: STREET_HEIGHT / BANDS };
/** So far beyond its edges the street is ready to be seen. */
const AHEAD = 700;

/** What can be seen in the street. It holds its picture only while it is near. */
interface Sight extends UIComponent {
  readonly file: string;
  isNear: boolean;
}

class Ground extends Image {
  readonly file: string;

  constructor(index: number) {
    super();
    Object.assign(this, BAND, { y: index * BAND.height });
    this.file = `ui/street/land-${index}.png`;
  }

  set isNear(near: boolean) {
    this.skin = near ? this.file : '';
  }
}

/** The street is too large for a phone's memory: only what is near the player's eyes has its pictures. */
export class StreetPanel extends Panel {
  private sights: Sight[] = [];
  private watched = false;

  /** Lays the ground, too. */
  furnish(land: UIComponent, houses: Sight[]) {
    const ground = Array.from({ length: BANDS }, (_, i) => land.addChild(new Ground(i)));
    this.sights = [...ground, ...houses];
    this.look();
  }

  /** What somebody sees who comes from the city. */
  get firstPictures() {
    const top = STREET_HEIGHT - Stage.it.height;
    return this.sights.filter(({ y, height }) => y + height > top).map(({ file }) => file);
  }

  get isWatched() {
    return this.watched;
  }
  set isWatched(watched: boolean) {
    this.watched = watched;
    this.look();
  }

  override scrolled(position: number) {
    super.scrolled(position);
    this.look();
  }

  private look() {
    const street = this.content.children[0]!;
    for (const sight of this.sights ?? []) {
      const y = street.y + sight.y - this.scrollPosition;
      sight.isNear = this.watched && y < this.height + AHEAD && y + sight.height > -AHEAD;
    }
  }
}
