import { ImageSource, Texture } from './pixi';

const grays = new WeakMap<Texture, Texture>();

/** The picture without its colours. It lives as long as the coloured one. */
export function grayTexture(texture: Texture): Texture {
  let gray = grays.get(texture);
  if (gray || texture === Texture.WHITE) return gray ?? texture;
  const { frame, source } = texture;
  const scale = source.resolution;
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(frame.width * scale);
  canvas.height = Math.round(frame.height * scale);
  const pen = canvas.getContext('2d', { willReadFrequently: true })!;
  pen.drawImage(source.resource as ImageBitmap, -frame.x * scale, -frame.y * scale);
  const image = pen.getImageData(0, 0, canvas.width, canvas.height);
  const { data } = image;
  for (let at = 0; at < data.length; at += 4) {
    data[at] = data[at + 1] = data[at + 2] = data[at]! * 0.3 + data[at + 1]! * 0.59 + data[at + 2]! * 0.11;
  }
  pen.putImageData(image, 0, 0);
  gray = new Texture({
    source: new ImageSource({ resource: canvas, resolution: scale }),
    orig: texture.orig,
    trim: texture.trim,
  });
  grays.set(texture, gray);
  texture.once('destroy', () => grays.get(texture)?.destroy(true));
  return gray;
}
