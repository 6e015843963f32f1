/*
 * Gathers who is to be seen at a home and puts them into their places. `ownFolk` reads the
 * player's own clothes, soulmate, pets and vehicle from the proxies at the moment of the call.
 * `gather` takes any `HomeFolk` and knows nothing of where it came from, so another player's home
 * can be filled in the same way.
 */
import type { net } from '@gen/net';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import type { LivingPet } from '@/game/view/pet/item/LivingPet';
import { PetProxy } from '@/game/view/pet/PetProxy';
import { petsInGarden } from '@/game/view/pet/petRules';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import type { LivingVehicle } from '@/game/view/vehicle/item/LivingVehicle';
import { VehicleProxy } from '@/game/view/vehicle/VehicleProxy';
import type { Box } from '@/qj/engine';
import { PETS_OUT } from './homeRules';

/** Who is at home. */
interface HomeFolk {
  clothes: readonly number[];
  /** What the favourite soulmate wears, if there is one. */
  soulmateClothes?: number;
  petRefIds: readonly number[];
  vehicle?: net.ICmdHomeVehicle | null;
}

/**
 * A function and not a constant, so that each call sees the present state. Without a favourite
 * that can be found, `soulmateClothes` is undefined.
 */
export const ownFolk = (): HomeFolk => ({
  clothes: DressProxy.re.shownLook,
  soulmateClothes: SoulmateProxy.re.getInfo(SoulmateProxy.re.favoriteRefId)?.clothingRefId,
  petRefIds: petsInGarden(PetProxy.re.all, PETS_OUT),
  vehicle: VehicleProxy.re.shown,
});

interface Places {
  boxPlayer: Box;
  boxSoulmate: Box;
  pet1: LivingPet;
  pet2: LivingPet;
  vehicle: LivingVehicle;
}

/** Lets everybody come out. */
export function gather(places: Places, { clothes, soulmateClothes, petRefIds, vehicle }: HomeFolk) {
  const { boxPlayer, boxSoulmate, pet1, pet2 } = places;
  boxSoulmate.visible = !!soulmateClothes;
  if (soulmateClothes) DressHelper.putMaleModel(soulmateClothes, boxSoulmate);
  DressHelper.putModelWithClothes(boxPlayer, clothes);
  places.vehicle.visible = !!vehicle;
  if (vehicle) places.vehicle.show(vehicle.itemRefId, vehicle.paint);
  places.vehicle.onClick(() => places.vehicle.cheer());
  for (const [i, pet] of [pet1, pet2].entries()) {
    // Both places are always filled in: with a single pet the second one gets 0 in place of an id.
    pet.show(petRefIds[i] ?? 0);
    pet.onClick(() => pet.cheer());
  }
}
