import type { net } from '@gen/net';
import { feature } from '../feature';

const state = {
  designations: [] as net.IDesignationInfo[],
  newPersonality: [] as net.INewPlayerPersonality[],
};

export const profile = feature(state, {
  DesignationList: player => ({ info: player.designations }),
  NewPlayerPersonality: player => ({ newPersonality: player.newPersonality }),
});
