/*
 * Works out from compatibility data which built-ins and web APIs the oldest phone browsers lack,
 * and deletes them in a page before its own scripts run. Both lists are made once, when the module
 * loads. They are handed to the init script as an argument, because a function sent to the page
 * can't reach the variables here.
 */
import { createRequire } from 'node:module';
import type { CompatData, Identifier } from '@mdn/browser-compat-data';
import { OLDEST } from '../tools/browsers.ts';
import type { Phone } from './game';

const { api, javascript } = createRequire(import.meta.url)('@mdn/browser-compat-data') as CompatData;

/** Phones know less than desks, and pages within other apps least. */
const PHONES = [
  ['chrome_android', OLDEST.chrome],
  ['webview_android', OLDEST.chrome],
  ['safari_ios', OLDEST.safari],
] as const;

/**
 * "≤37" gives 37, while false, null and undefined give NaN, for which every comparison below is
 * false.
 */
const numberOf = (version: string | false | null | undefined) => Number.parseFloat(`${version}`.replace('≤', ''));

const isKnown = ({ __compat }: Identifier) =>
  PHONES.every(([browser, oldest]) =>
    [__compat!.support[browser]!].flat().some(({ version_added, version_removed, flags, prefix, alternative_name }) => {
      // The second comparison is negated so that NaN, for what was never removed, counts as still
      // there. With an oldest version of 100, added in 90 and removed in 95 is absent.
      const isThere = numberOf(version_added) <= oldest && !(numberOf(version_removed) <= oldest);
      return isThere && !flags && !prefix && !alternative_name;
    }),
  );

/** Whatever one of the oldest browsers lacks, as "Array.toSorted" or "OffscreenCanvas". */
function missingOf(owners: Identifier) {
  const missing: string[] = [];
  for (const name of namesIn(owners)) {
    const owner = owners[name]!;
    // An owner missing as a whole is listed by its bare name, and its members are not looked at.
    if (owner.__compat && !isKnown(owner)) missing.push(name);
    else
      for (const member of namesIn(owner))
        if (owner[member]!.__compat && !isKnown(owner[member]!)) missing.push(`${name}.${member}`);
  }
  return missing;
}

const namesIn = (owner: Identifier) => Object.keys(owner).filter(name => name !== '__compat');

/** Of the language alone. */
export const missingWords = missingOf(javascript.builtins!);

export const missingApis = missingOf(api);

/** The pages of a phone lose what the oldest browsers lack. */
export const imitateOldest = ({ page }: Phone) =>
  page.addInitScript(
    missing => {
      for (const [owner, member] of missing.map(path => path.split('.'))) {
        const type = Reflect.get(globalThis, owner!);
        // "json_static" gives the name "json" and marks it as static, so the prototype is left
        // alone. A path without a member takes the owner's own name.
        const [, name, isStatic] = /^(.*?)(_static)?$/.exec(member ?? owner!)!;
        const instance = owner === 'Window' ? globalThis : type?.prototype;
        const holders = member ? [type, !isStatic && instance] : [globalThis];
        for (const holder of holders) if (holder) Reflect.deleteProperty(holder, name!);
      }
    },
    [...missingWords, ...missingApis],
  );
