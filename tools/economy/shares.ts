import { readdirSync, readFileSync } from 'node:fs';
import { shopParts } from '@server/city';
import type { Player } from '@server/Player';
import { talentTeam } from '@server/talents';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import { add } from './Account.ts';

type Shares = Record<string, number>;
/** Who fights, and how far he has come: what stays without any other source. */
const LEVELS = '等级';

const partOf = (shares: Shares, total: number): Shares =>
  Object.fromEntries(Object.entries(shares).map(([name, value]) => [name, total ? value / total : 0]));

/** What part of its strength the line-up would lose without each source; levels are what stays without any. */
export function powerShares(me: Player) {
  const { lineUp, partsOf } = talentTeam(me);
  const shares: Shares = {};
  let total = 0;
  for (const id of lineUp) {
    const { base, sources } = partsOf(id);
    const powerOf = (some: typeof sources) => TalentAttrUtil.getPower(TalentAttrUtil.getTotal(base, some));
    const power = powerOf(sources);
    total += power;
    add<string>(shares, LEVELS, powerOf([]));
    for (const source of sources) add(shares, source.name, power - powerOf(sources.filter(one => one !== source)));
  }
  return partOf(shares, total);
}

/** The line-up from the strongest on, and what each of them has from where. */
function lineUpOf(me: Player) {
  const { lineUp, partsOf, powerOf } = talentTeam(me);
  return lineUp.toSorted((a, b) => powerOf(b) - powerOf(a)).map(partsOf);
}

/** How much stronger somebody would be if he had as much as another from each source. */
export function leads(me: Player, plain: Player) {
  const [mine, theirs] = [lineUpOf(me), lineUpOf(plain)];
  const powerWith = (name?: string) =>
    theirs.reduce((sum, { base, sources }, i) => {
      const other = mine[i] ?? { base, sources };
      const mixed = sources.map((source, j) => (source.name === name ? other.sources[j]! : source));
      return sum + TalentAttrUtil.getPower(TalentAttrUtil.getTotal(name === LEVELS ? other.base : base, mixed));
    }, 0);
  const power = powerWith();
  const names = [LEVELS, ...theirs[0]!.sources.map(({ name }) => name)];
  return Object.fromEntries(names.map(name => [name, powerWith(name) / power - 1]));
}

/** What part of the shops' income comes from each source. */
export function incomeShares(me: Player) {
  const shares: Shares = {};
  for (const id of Object.keys(me.industries)) {
    const { base, workers, furniture, multiple, ...ratios } = shopParts(me, Number(id));
    const own = ((base + workers + furniture) * multiple) / 100;
    add<string>(shares, 'shops', own);
    const { operate, keeper, skill, identity, council, ...others } = ratios;
    const groups = { partners: operate + keeper + skill, identity: identity + council, ...others };
    for (const [name, ratio] of Object.entries(groups)) add(shares, name, (own * ratio) / 10_000);
  }
  return partOf(
    shares,
    Object.values(shares).reduce((sum, value) => sum + value),
  );
}

/** How many new things the step from one level to another brings: what opens at the same level comes as one. */
export function newThings(from: number, to: number) {
  const levels = FunctionOpenRefMgr.it.getFunctionOpenRefList().map(({ level }) => level);
  return new Set(levels.filter(level => level > from && level <= to)).size;
}

const BUNDLES = 'protobuf/bundles';
const features = new Map(
  readdirSync(BUNDLES).flatMap(file => {
    const requests = readFileSync(`${BUNDLES}/${file}`, 'utf8').matchAll(/message Cmd(\w+)ReqMsg/g);
    return [...requests].map(([, name]) => [name!, file.replace('.proto', '')] as const);
  }),
);
/** The feature to which a request belongs. */
export const featureOf = (request: string) => features.get(request) ?? request;
