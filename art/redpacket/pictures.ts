/*
 * Lists red packets in each style of `PACKETS`: the layers of the one that opens, the closed one,
 * the list row and the stretchable paper. The card, the seal, the night, the coin and the shade
 * come once for all styles. Where a piece is joined to `packetDefs`, the definitions go before the
 * art, and shared pieces take theirs from the `city` style, which therefore has to exist.
 */
import { single, skin } from '../lib/picture.ts';
import { svg } from '../lib/svg.ts';
import {
  coin,
  festiveNight,
  PACKET_BOX,
  PACKETS,
  packetBack,
  packetCard,
  packetClosed,
  packetDefs,
  packetFront,
  packetRow,
  packetSeal,
} from '../scenery/social/redpacket.ts';

/**
 * Back, front and card use this width with the same box, so they fit over each other without any
 * shift.
 */
const [, , WIDTH] = PACKET_BOX;

/** The packet that opens comes in layers; closed ones and rows of a list are drawn whole. */
export const pictures = () => [
  ...Object.entries(PACKETS).flatMap(([name, style]) => [
    single(`ui/redpacket/back-${name}.png`, WIDTH, () => svg([...PACKET_BOX], packetBack(style))),
    single(`ui/redpacket/front-${name}.png`, WIDTH, () => svg([...PACKET_BOX], packetDefs(style) + packetFront())),
    single(`ui/redpacket/closed-${name}.png`, 480, () => svg([0, 0, 480, 660], packetClosed(style))),
    skin(`redpacket/row-${name}`, [702, 150], () => svg([0, 0, 702, 150], packetRow(style))),
    skin(
      `redpacket/paper-${name}`,
      [64, 56],
      () =>
        svg(
          [0, 0, 64, 56],
          `<rect width="64" height="56" rx="20" fill="${style.dark}"/><rect width="64" height="52" rx="20" fill="#FFC84A"/><rect x="3" y="3" width="58" height="46" rx="17" fill="#FFF6E2"/>`,
        ),
      { slice: [22, 22, 26, 22] },
    ),
  ]),
  single('ui/redpacket/card.png', WIDTH, () => svg([...PACKET_BOX], packetDefs(PACKETS.city!) + packetCard())),
  single('ui/redpacket/night.png', 750, () => svg([0, 0, 750, 1334], festiveNight())),
  skin('redpacket/seal', [130, 130], () => svg([-65, -65, 130, 130], packetDefs(PACKETS.city!) + packetSeal())),
  skin('redpacket/coin', [52, 48], () => svg([-26, -24, 52, 48], coin())),
  skin(
    'redpacket/shade',
    [64, 64],
    () => svg([0, 0, 64, 64], '<rect width="64" height="64" rx="26" fill="#2A1710" opacity=".5"/>'),
    {
      slice: [28, 28, 28, 28],
    },
  ),
];
