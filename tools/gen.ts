import { existsSync } from 'node:fs';

/** Makes everything that is derived from data: messages, tables, art, layouts. Each step skips what did not change. */
const STEPS: [file: string, step: string][] = [
  ['./gen/messages.ts', 'genMessages'],
  ['./gen/tables.ts', 'genTables'],
  ['./gen/plans.ts', 'checkPlans'],
  ['../art/build.ts', 'genArt'],
  ['./gen/manifest.ts', 'genManifest'],
  ['./gen/layouts.ts', 'genLayouts'],
];
/** Only names are needed to play: `npm start` draws these behind the game. */
const PICTURES: (typeof STEPS)[number] = ['../art/MissingPictures.ts', 'genPictures'];

export async function generate(steps = [...STEPS, PICTURES]) {
  for (const [file, step] of steps) {
    if (!existsSync(new URL(file, import.meta.url))) continue;
    const started = performance.now();
    await (await import(file))[step]();
    const took = performance.now() - started;
    if (took > 1000) console.log(`${step}: ${(took / 1000).toFixed(1)} s`);
  }
}

if (process.argv[1]?.endsWith('gen.ts')) {
  process.on('disconnect', () => process.exit());
  try {
    await generate(process.argv.includes('--no-pictures') ? STEPS : undefined);
    // Controls that were looked at for their properties would bring their pictures two seconds later.
    process.exit();
  } catch (fault) {
    // What was found by checks names its place; any other fault has a stack.
    console.error(fault instanceof Error && fault.name === 'Error' ? fault.message : fault);
    process.exit(1);
  }
}
