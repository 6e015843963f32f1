/*
 * Names the sign days and picks the suit that fits the player's gender.
 */
import { net } from '@gen/net';
import type { SevenSignRef } from '@gen/refs';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';

const { xf24, xf25, xf26, xf27, xf28, xf29, xf30 } = Language;
const NAMES = [xf24, xf25, xf26, xf27, xf28, xf29, xf30];

/**
 * Days count from 1: 1 reads NAMES[0], 7 reads NAMES[6], and 0 or 8 give an empty string.
 */
export const dayName = (day: number) => NAMES[day - 1] ?? '';

/** The suit for the player's own figure. */
export const suitOf = ({ suitId, maleSuitId }: SevenSignRef) =>
  GlobalData.player.gender === net.CmdGenderEnum.MALE ? maleSuitId : suitId;
