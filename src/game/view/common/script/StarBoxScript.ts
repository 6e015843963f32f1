import { type Box, type Image, Script } from '@/qj/engine';

/** Lights so many of the stars in a row. */
export class StarBoxScript extends Script<Box> {
  show(count: number, skin: string) {
    for (const [i, star] of (this.owner.children as Image[]).entries())
      star.skin = i < count ? skin : 'talent/star-off';
  }
}
