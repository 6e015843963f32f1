/*
 * Lists a wide gate picture that is loaded by itself, and three skins for each entry of `CAMELS`,
 * which share the atlas `limitCaravan`. Density 1 keeps these at one pixel a design pixel at most.
 */
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { CAMEL_BOX, CAMELS, type CamelName, camelSvg, camelWhole, LOADS } from '../scenery/small/camels.ts';
import { caravanGateSvg } from '../scenery/small/caravanGate.ts';

const [, , WIDTH, HEIGHT] = CAMEL_BOX;
const SIZE: [number, number] = [WIDTH, HEIGHT];
/**
 * Reaches 4 units below 0. The load skins repeat its 140 by 114, so change both together.
 */
const LOAD_BOX = [-70, -110, 140, 114] as const;

/** The sand before the gate, and each camel with what it brings and without. */
export const pictures = () => [
  single('ui/limitCaravan/gate.png', 1000, () => caravanGateSvg()),
  ...(Object.keys(CAMELS) as CamelName[]).flatMap(name => [
    skin(`limitCaravan/${name}`, SIZE, () => camelSvg(name), { density: 1 }),
    skin(`limitCaravan/${name}-bare`, SIZE, () => drawing(camelWhole(CAMELS[name]), CAMEL_BOX), { density: 1 }),
    skin(`limitCaravan/${name}-load`, [140, 114], () => drawing(LOADS[name](), LOAD_BOX), { density: 1 }),
  ]),
];
