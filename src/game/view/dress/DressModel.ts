import { Box, Collage } from '@/qj/engine';
import { modelLayers } from './modelLayers';

/** Pixels of a layer for a unit of the model. */
const DENSITY = 0.75;

/** A dressed person, on a place as large as clothes may reach; the soles stand `FEET` from the top. */
export class DressModel extends Box {
  static readonly WIDTH = 600;
  static readonly HEIGHT = 1000;
  static readonly FEET = 952;

  private readonly layers = new Collage();
  private look: readonly number[] = [];

  constructor() {
    super();
    this.width = DressModel.WIDTH;
    this.height = DressModel.HEIGHT;
    this.layers.scale.set(1 / DENSITY);
    this.addChild(this.layers);
  }

  /** Changes all at once, when the pictures are there. False when something newer was put on meanwhile. */
  async wear(look: readonly number[]) {
    this.look = look;
    const cuttings = await modelLayers(look);
    return this.look === look && !this.destroyed && this.layers.show(cuttings);
  }
}
