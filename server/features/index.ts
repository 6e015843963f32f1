import { stats } from '../stats';
import { funcOpen } from './funcOpen';
import { gm } from './gm';
import { item } from './item';
import { player } from './player';
import { profile } from './profile';
import { shop } from './shop';

export const features = [player, profile, item, funcOpen, gm, stats, shop];
