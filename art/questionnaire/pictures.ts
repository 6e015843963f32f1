/*
 * Lists the door scene, its leaf, the animals and the cactus as files, and the notes as atlas
 * skins. Notes are numbered by their place in `askNotes`, so a new order there changes which note
 * a name stands for.
 */
import { iconPng } from '../icons.ts';
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { askDoorSvg, askNotes, doorLeafSvg } from '../scenery/small/askDoor.ts';
import { camelHeadSvg } from '../scenery/small/camels.ts';
import { sleepingCat } from '../scenery/small/sleepingCat.ts';

/**
 * The door and its leaf share this width, which keeps them at one scale if their drawings are
 * equally wide.
 */
const DOOR = 1250;

/** The back door, its closed half, and those who ask and are no people. */
export const pictures = () => [
  single('ui/questionnaire/door.png', DOOR, () => askDoorSvg()),
  single('ui/questionnaire/leaf.png', DOOR, doorLeafSvg),
  single('ui/questionnaire/cat.png', 352, () => drawing(sleepingCat(), [-176, -132, 352, 272])),
  single('ui/questionnaire/large/camel.png', 520, () => camelHeadSvg('dayAfter')),
  { path: 'ui/questionnaire/large/cactus.png', draw: () => iconPng('cactus', 560) },
  ...askNotes().map((note, i) => skin(`questionnaire/note-${i}`, [62, 78], () => note)),
];
