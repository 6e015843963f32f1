/**
 * Builds the texts by which pictures are addressed, out of ids and names from config rows; nothing
 * is loaded here, nor is it checked that a picture exists. Methods that accept a picture pass the
 * path through `on`, which sets the skin and returns the same path, so the result does not depend
 * on whether a picture was given. Quality backgrounds and vehicle icons reuse the item methods, so
 * a change there reaches them too.
 */
interface Picture {
  skin: string;
}

/** Hands a path on, and puts it on the picture where one is given. */
function on(image: Picture | undefined, path: string) {
  if (image) image.skin = path;
  return path;
}

/** The skin of what config tables name. */
export class PathUtil {
  /** Frame animations and their atlases. */
  static readonly aniDir = 'ani/';
  /**
   * Ends with a slash, as does the folder above, so that a name can be appended directly.
   */
  static readonly aniAtlasDir = 'res/atlas/effect/';

  static getItem(icon: string | number) {
    return `ui/item/${icon}.png`;
  }

  static getItemQualityBg(order: number) {
    // A bare name without folder or extension: order 3 gives `item-q3`, not a path under `ui/`.
    return `item-q${order}`;
  }

  static getNoCompressScale9(name: string) {
    return `ui/noCompress/scale9/${name}.png`;
  }

  static getSystemIcon(name: string) {
    return `ui/system/icon/${name}.png`;
  }

  static getCommonIcon(name: string) {
    return `ui/common/${name}.png`;
  }

  static getWxShare(name: string) {
    return `ui/wxShare/${name}.png`;
  }

  static getTitleUrl(designationId: number, image?: Picture) {
    return on(image, `ui/title/${designationId}.png`);
  }

  static getHeadImgUrl(personalityId: number, image?: Picture) {
    return on(image, `ui/head/${personalityId}.png`);
  }

  /** The whole person to whom the head belongs. */
  static getFigureUrl(personalityId: number) {
    return `ui/figure/${personalityId}.png`;
  }

  /** What lies around a head. */
  static getHeadFrameUrl(personalityId: number) {
    return `ui/player/frame/${personalityId}.png`;
  }

  static getChatBubbleUrl(personalityId: number) {
    // Has no extension, unlike the `ui/` pictures, so a caller that needs one must add it.
    return `chat/bubble/${personalityId}`;
  }

  static getGuildBadge(resources: string) {
    return `ui/guild/badge/${resources}.png`;
  }

  static getChallengeRankBgUrl(resources: string) {
    return `ui/rank/bg/${resources}.png`;
  }

  static getInvestment(icon: string) {
    return `ui/investment/${icon}.png`;
  }

  static getDressSuitIconPathByRef(suit: { refId: number }, image?: Picture) {
    return on(image, `ui/dress/suit/${suit.refId}.png`);
  }

  static getPetPath(petId: number, image?: Picture) {
    return on(image, `ui/pet/${petId}.png`);
  }

  /** `paint` 0 is how it was built. */
  static getVehicle(vehicleId: number, paint = 0) {
    // Vehicle 12 with paint 3 gives `ui/vehicle/vehicle/12-3.png`; with paint 0 the suffix falls
    // away and it is `12.png`.
    return `ui/vehicle/vehicle/${paint ? `${vehicleId}-${paint}` : vehicleId}.png`;
  }

  static getVehicleIcon(vehicleId: number, paint = 0) {
    // The icon lies among the items: 12 with paint 3 gives `ui/item/12-3.png`. The suffix has to
    // be formed as in `getVehicle`.
    return PathUtil.getItem(paint ? `${vehicleId}-${paint}` : vehicleId);
  }

  static getFurniture(resource: string) {
    return `ui/furniture/${resource}.png`;
  }

  static getFurnitureIcon(icon: string, image?: Picture) {
    return on(image, `ui/furniture/icon/${icon}.png`);
  }

  static getBuildingIcon(name: string) {
    return `ui/building/${name}.png`;
  }

  /** A talent's half-length picture; `large` is the whole figure. */
  static getPaintingLargeBg(talent: { refId: number }, large = false, image?: Picture) {
    // Talent 7 gives `ui/talent/7.png`, or `ui/talent/large/7.png` when large.
    return on(image, `ui/talent/${large ? 'large/' : ''}${talent.refId}.png`);
  }

  static getPaintingBgOfCfg(talent: { refId: number }, image?: Picture) {
    // The `false` must stay, as the picture is the third parameter there.
    return PathUtil.getPaintingLargeBg(talent, false, image);
  }

  static getPaintingHeadBg(talent: { refId: number }, image?: Picture) {
    return on(image, `ui/talent/head/${talent.refId}.png`);
  }

  static getGlobalTalentBg(order: number) {
    return PathUtil.getItemQualityBg(order);
  }

  static getCharacterQualityBg(order: number, image?: Picture) {
    return on(image, PathUtil.getItemQualityBg(order));
  }

  static getCharacterBottomQualityBg(order: number, image?: Picture) {
    return on(image, PathUtil.getItemQualityBg(order));
  }
}
