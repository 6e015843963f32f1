/*
 * Lists the theatre pictures: whole scenes, stage sets, title plates by grade, and icons saved
 * under paths that screens ask for. Scenes and plates go through single with a pixel width and a
 * drawing function, whereas icons skip it and are built by iconAt from a ready PNG. Positions in
 * METALS and EMBLEMS become numbers in the file names, so reordering either list changes which
 * picture a number shows.
 */
import { iconPng } from '../icons.ts';
import { single } from '../lib/picture.ts';
import { compacted } from '../lib/raster.ts';
import { auditionFloor, auditionStage } from '../scenery/venture/auditionStage.ts';
import {
  audience,
  closedCurtain,
  type PlayName,
  proscenium,
  stageLights,
  stageSet,
} from '../scenery/venture/theatre.ts';
import { METALS, titlePlate } from './plates.ts';
import { starStreet } from './street.ts';

/**
 * A name is both the argument of stageSet and part of the path, as in set-spring.png, so renaming
 * a play also moves its file.
 */
const PLAYS: PlayName[] = ['moonBridge', 'spring', 'harbour'];

/** By level of 咖位. */
const EMBLEMS = [
  ...['ticket', 'socks', 'deciduous-tree', 'leaf-fluttering-in-wind', 'footprints', 'newspaper', 'speech-balloon'],
  ...['framed-picture', 'mirror', 'cooking', 'performing-arts', 'artist-palette', 'musical-notes', 'red-paper-lantern'],
  ...['admission-tickets', 'candle', 'microphone', 'scroll', 'evergreen-tree', 'glowing-star'],
];

/** Icons that screens know by a path of their own. */
const ICONS = {
  'ui/rank/phb_pm_01.png': '1st-place-medal',
  'ui/rank/phb_pm_02.png': '2nd-place-medal',
  'ui/rank/phb_pm_03.png': '3rd-place-medal',
  'ui/common/fontui_com_img_draw.png': 'handshake',
  'ui/common/fontui_com_img_fail.png': 'wilted-flower',
  'ui/arena/arena_img_win.png': 'trophy',
  'ui/arena/arena_img_draw.png': 'handshake',
  'ui/arena/arena_img_defeat.png': 'wilted-flower',
};

/**
 * The icon is fetched and compacted inside draw, so listing the pictures does no icon work yet.
 */
const iconAt = (path: string, icon: string) => ({ path, draw: () => compacted(iconPng(icon, 144)) });

/**
 * Lists count from 0 and files from 1: grade 0 gives plate_1 and plate_big_1, and the twentieth
 * emblem gives level_20. Plates are rendered at twice their drawn width, 230 to 460 and 340 to
 * 680.
 */
export const pictures = () => [
  single('ui/buildingStar/street.png', 1000, starStreet),
  ...PLAYS.map(play => single(`ui/buildingStar/set-${play}.png`, 750, () => stageSet(play))),
  single('ui/buildingStar/audition.png', 1000, auditionStage),
  single('ui/buildingStar/audition-floor.png', 1000, auditionFloor),
  single('ui/buildingStar/lights.png', 500, stageLights),
  single('ui/buildingStar/curtain.png', 378, () => closedCurtain()),
  single('ui/buildingStar/frame.png', 1000, () => proscenium()),
  single('ui/buildingStar/audience.png', 1000, () => audience(0.2)),
  single('ui/buildingStar/audience-joy.png', 1000, () => audience(0.8)),
  ...METALS.flatMap((_, grade) => [
    single(`ui/buildingStar/plate_${grade + 1}.png`, 460, () => titlePlate(grade, 230, 56)),
    single(`ui/buildingStar/plate_big_${grade + 1}.png`, 680, () => titlePlate(grade, 340, 84)),
  ]),
  ...EMBLEMS.map((emblem, i) => iconAt(`ui/buildingStar/level_${i + 1}.png`, emblem)),
  ...Object.entries(ICONS).map(([path, icon]) => iconAt(path, icon)),
];
