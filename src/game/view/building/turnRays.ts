import type { Image } from '@/qj/engine';

const TURN_MS = 24_000;

/** Rays turn slowly behind what they praise. */
export function turnRays(rays: Image) {
  rays.pivot.set(rays.width / 2, rays.height / 2);
  rays.timer.frameLoop(elapsed => {
    rays.rotation += (elapsed / TURN_MS) * 2 * Math.PI;
  });
}
