// 灵宠

import { eITEM_TYPE, eGetWayType as Way } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { PetProxy } from './PetProxy';

/** To the garden; for a talent, to the pet that he wears, or to the choice of one. */
GetWayMgr.it.register(Way.PetBag, (talentRefId?: number) => {
  const { re } = PetProxy;
  const pet = re.getPetInfoByTalentId(talentRefId ?? 0);
  // Only a talent for whom no pet is found goes on to the list; everything else opens the detail
  // view, with the pet's ids if there is one.
  if (!talentRefId || pet) {
    const args: [number, number] | undefined = pet && [pet.uniqueId, pet.talentRefId];
    return openView(async () => (await import('./PetDetailView')).PetDetailView, args);
  }
  // Handed to the list as its callback: it ties the chosen pet to this talent and doesn't wait for
  // the answer.
  const wear = (uniqueId: number) => void re.sendWear(uniqueId, talentRefId);
  return openView(async () => (await import('./PetListView')).PetListView, [talentRefId, wear, true]);
});

// The view is imported when the way is taken, so registering it loads no screen.
GetWayMgr.it.register(Way.PET_LOTTERY, () => openView(async () => (await import('./PetLotteryView')).PetLotteryView));

ItemUtils.registerDetail(eITEM_TYPE.pet, async () => (await import('./PetPreviewView')).PetPreviewView);
