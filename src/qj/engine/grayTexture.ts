import { BufferImageSource, Texture } from './pixi';
import { GRAY } from './text/tint';
import { card } from './upload';

const grays = new WeakMap<Texture, Texture>();

/** The picture without its colours. It lives as long as the coloured one. */
export function grayTexture(texture: Texture): Texture {
  let gray = grays.get(texture);
  if (gray || texture === Texture.WHITE) return gray ?? texture;
  const made = grayPixels(texture);
  const source = new BufferImageSource({ ...made, format: 'rgba8unorm' });
  gray = new Texture({ source, orig: texture.orig, trim: texture.trim });
  grays.set(texture, gray);
  texture.once('destroy', () => grays.get(texture)?.destroy(true));
  // It is empty when the card has lost the colours, and made again once they are back.
  if (!made.resource.some(Boolean)) {
    texture.source.once('update', async () => {
      await null;
      source.resource = grayPixels(texture).resource;
      source.update();
    });
  }
  return gray;
}

function grayPixels(texture: Texture) {
  const { width, height, pixels } = readPixels(texture);
  for (let at = 0; at < pixels.length; at += 4) {
    const light = pixels[at]! * 0.3 + pixels[at + 1]! * 0.59 + pixels[at + 2]! * 0.11;
    // The card has colours times alpha, and multiplies them again on the way back.
    const red = (light * 255) / (pixels[at + 3] || 255);
    pixels[at] = red;
    pixels[at + 1] = red * GRAY.green;
    pixels[at + 2] = red * GRAY.blue;
  }
  return { width, height, resource: pixels };
}

/** From the graphics card, which alone has the picture. */
function readPixels({ frame, source }: Texture) {
  const { gl, texture } = card.renderer!;
  const [x, y, width, height] = [frame.x, frame.y, frame.width, frame.height].map(length =>
    Math.round(length * source.resolution),
  ) as [number, number, number, number];
  const pixels = new Uint8Array(width * height * 4);
  const drawn = gl.getParameter(gl.FRAMEBUFFER_BINDING);
  const buffer = gl.createFramebuffer();
  gl.bindFramebuffer(gl.FRAMEBUFFER, buffer);
  gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture.getGlSource(source).texture, 0);
  gl.readPixels(x, y, width, height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  gl.bindFramebuffer(gl.FRAMEBUFFER, drawn);
  gl.deleteFramebuffer(buffer);
  return { width, height, pixels };
}
