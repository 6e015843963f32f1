import { Application } from 'pixi.js';

/** An empty page of the drawing library as it comes: what the game's figures are compared with. */
const app = new Application();
await app.init({ resizeTo: window, resolution: devicePixelRatio, autoDensity: true });
document.body.append(app.canvas);
// The second frame comes when the first one has been shown.
for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
Object.assign(globalThis, { usableAt: performance.now() });
