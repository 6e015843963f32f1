/*
 * Maps five numbered paths to icons by their order in `TASKS`: `handshake` gets 01.
 */
import { aliases } from '../aliases.ts';

const TASKS = ['handshake', 'house-with-garden', 'people-hugging', 'red-paper-lantern', 'party-popper'];

export const pictures = () =>
  aliases(
    Object.fromEntries(TASKS.map((icon, i) => [`ui/guildName/assemble_img_textbottom_0${i + 1}.png`, `icon/${icon}`])),
  );
