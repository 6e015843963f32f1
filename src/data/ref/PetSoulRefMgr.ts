import { refMgr } from './RefMgr';

/** The stages of injection of each pet. */
export const PetSoulRefMgr = refMgr('PetSoulRef', ({ by }) => ({ getPetSoulRef: by('petId', 'level') }));
