import { Res } from './Res';

/** So long after its code has come a screen holds its pictures itself. */
const OPENED_MS = 1000;

/** Asks for atlases and pictures while the code that shows them is on its way. The build puts this around such code. */
export function askWith<T>(names: string[], code: Promise<T>) {
  const opened = code.then(
    () => new Promise(resolve => setTimeout(resolve, OPENED_MS)),
    () => {},
  );
  const keep = async (load: Promise<unknown>, release: () => void) => {
    await load;
    await opened;
    release();
  };
  for (const name of names) {
    const kept = name.includes('/')
      ? Res.has(name) && keep(Res.loadSkin(name), () => Res.releaseSkin(name))
      : keep(Res.loadAtlases([name]), () => Res.releaseAtlases([name]));
    // Whoever shows it tells what is missing.
    if (kept) kept.catch(() => {});
  }
  return code;
}
