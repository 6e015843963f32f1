/** A card to look at, whether the player owns it or not. */
export class SoulPreViewVO {
  constructor(
    readonly itemRefId: number,
    /** It has just come, and turns over. */
    readonly isNew = false,
  ) {}
}
