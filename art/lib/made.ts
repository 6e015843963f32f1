import { cached, hashOf } from './cache.ts';

/** A picture that is drawn when somebody asks for its bytes. Its key follows from all that it is made of. */
export interface Made {
  key: string;
  bytes: () => Promise<Buffer>;
}

/** `how` names every setting, for the bytes are kept under the key. */
export function made(of: string, how: string, draw: () => Promise<Uint8Array>): Made {
  const key = hashOf(of, how);
  return { key, bytes: () => cached(`${key}.png`, draw) };
}

const PREFIX = 'made:';
const within = new Map<string, Made>();

/** The address of a picture within a drawing, which stands there until the drawing is rendered. */
export function addressOf(picture: Made) {
  within.set(picture.key, picture);
  return PREFIX + picture.key;
}

/** The drawing with the pictures themselves in place of their addresses. */
export async function filled(svg: string) {
  const keys = [...new Set([...svg.matchAll(/"made:(\w+)"/g)].map(([, key]) => key!))];
  const pngs = await Promise.all(keys.map(key => within.get(key)!.bytes()));
  const contents = new Map(keys.map((key, i) => [key, `data:image/png;base64,${pngs[i]!.toString('base64')}`]));
  return svg.replace(/(?<=")made:(\w+)(?=")/g, (_, key) => contents.get(key)!);
}
