import { eGetWayType as Way } from '@/data/constants';

/** The way to the honey club of each soulmate, in their order. */
export const HONEY_CLUBS = [Way.mihui_MY, Way.mihui_SGMY, Way.mihui_LY, Way.mihui_STH];
