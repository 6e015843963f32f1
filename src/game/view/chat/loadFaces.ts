import { Glyphs, Res } from '@/qj/engine';
import { FACES, FIRST_FACE } from './MsgUtil';

const COLUMNS = 8;
let loading: Promise<void> | undefined;

/** The pictures of all faces lie on one sheet; they come with the chat, or when somebody's words need one. */
export function loadFaces() {
  loading ??= load().catch(() => {
    loading = undefined;
  });
  return loading;
}

async function load() {
  const sheet = new Image();
  sheet.src = Res.url('ui/chat/faces.png');
  await sheet.decode();
  const size = sheet.width / COLUMNS;
  const placeOf = (i: number) => ({ sheet, x: (i % COLUMNS) * size, y: Math.floor(i / COLUMNS) * size, size });
  Glyphs.addPictures(Array.from({ length: FACES }, (_, i) => [String.fromCharCode(FIRST_FACE + i + 1), placeOf(i)]));
}
