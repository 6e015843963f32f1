/** The drawing library looks at the browser while it loads. In Node, where models and layouts are tested, there is none. */
const world = globalThis as { navigator?: unknown };
world.navigator ??= { userAgent: '', platform: '' };
