import { CmdCode } from '@gen/net';
import { loadGame } from '@/boot/game';
import { LaunchParams } from '@/data/LaunchParams';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { clientRecord } from '@/login/clientRecord';
import { LoginGameProxy } from '@/login/LoginGameProxy';
import type { Account } from '@/login/services';
import { Http } from '@/qj/engine';
import { NetClient } from '@/qj/net/NetClient';

/** Sends a GM command of the practice server: `await gm('item', 100002, 500)`. */
export type Gm = (command: string, ...arg: (string | number)[]) => Promise<unknown>;

/** After these other activities may run. */
const OTHER_TIMES = new Set(['activity', 'days', 'clock']);

/** Opens screens in a state worth looking at. A feature keeps them in its `samples.ts`, by name. */
export type Samples = Record<string, (gm: Gm) => unknown>;

const modules = import.meta.glob<{ samples: Samples }>('/src/game/view/*/samples.ts');

/** The samples of one feature, or of all, as "item/reward". */
export async function loadSamples(wanted: string) {
  const samples: Samples = {};
  for (const [path, load] of Object.entries(modules)) {
    const feature = path.split('/').at(-2)!;
    if (wanted && feature !== wanted) continue;
    for (const [name, open] of Object.entries((await load()).samples)) samples[`${feature}/${name}`] = open;
  }
  return samples;
}

/** A new guest enters the game at the practice server of this page, without login screen and city. */
export async function enter(): Promise<Gm> {
  LaunchParams.parse('');
  await loadGame(() => {});
  await NetClient.it.connect(`ws://${location.host}`);
  const login = LoginGameProxy.re;
  await login.login(clientRecord(await Http.post<Account>('/service/register'), 1));
  return async (command, ...arg) => {
    await NetClient.it.send(CmdCode.GMCommand, { command, arg: arg.map(String) });
    if (OTHER_TIMES.has(command)) await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  };
}
