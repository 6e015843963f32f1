/** Plays moments that belong to no screen. */
export class EffectHelper {
  /** What a prank looks like to who plays it. */
  static async playPrankEffect(prankOptId: number) {
    (await import('@/game/view/chat/prankEffect')).playPrankEffect(prankOptId);
  }
}
