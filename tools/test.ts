import { spawnSync } from 'node:child_process';
import { findChromium } from './lib/chromium.ts';

/** Everything that must hold before a change lands, the quick checks first. */
const STEPS = [
  'tsx tools/gen.ts --no-pictures',
  'tsc --noEmit',
  'biome check',
  'vitest run',
  'tsx tools/gen.ts',
  'vite build --logLevel warn',
  'vitest run --config e2e/vitest.config.ts',
];

const env = { ...process.env, CHROMIUM: findChromium() };
for (const step of STEPS) {
  console.log(`\n> ${step}`);
  // On Windows only a shell finds npx.
  const { status } = spawnSync(`npx --no-install ${step}`, { shell: true, stdio: 'inherit', env });
  if (status !== 0) process.exit(status ?? 1);
}
