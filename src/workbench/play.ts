import { CmdCode, net } from '@gen/net';
import { BootstrapCommands } from '@/boot/BootstrapCommands';
import { BootstrapModels } from '@/boot/BootstrapModels';
import { joinFramework } from '@/boot/joinFramework';
import { GlobalData, Player } from '@/data/GlobalData';
import { RefTableMgr } from '@/data/ref/RefTableMgr';
import { Res } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';

/** Sends a GM command of the practice server: `await gm('item', 100002, 500)`. */
export type Gm = (command: string, ...arg: (string | number)[]) => Promise<unknown>;

/** Opens screens in a state worth looking at. A feature keeps them in its `samples.ts`, by name. */
export type Samples = Record<string, (gm: Gm) => unknown>;

const modules = import.meta.glob<{ samples: Samples }>('/src/game/view/*/samples.ts');

/** All samples as "item/reward". */
export async function loadSamples() {
  const samples: Samples = {};
  for (const [path, load] of Object.entries(modules)) {
    const feature = path.split('/').at(-2);
    for (const [name, open] of Object.entries((await load()).samples)) samples[`${feature}/${name}`] = open;
  }
  return samples;
}

/** A player of the practice server at that address enters the game, without login screen and city. */
export async function enter(host: string): Promise<Gm> {
  RefTableMgr.it.readFile = name => Res.loadJson(`ref/${name}.json`);
  await Promise.all(['ref0', 'preRef'].map(name => RefTableMgr.it.loadFile(name)));
  import.meta.glob('/src/game/view/*/routes.ts', { eager: true });
  joinFramework();
  new BootstrapCommands().bootstrap();
  new BootstrapModels().bootstrap();

  const ticket = await (await fetch(`http://${host}/service/register`)).json();
  const clientVO = {
    ...ticket,
    serverId: 1,
    curVersion: '',
    mac: '',
    bigChannel: '',
    smallChannel: '',
    smallChannelPack: '',
  };
  await NetClient.it.connect(`ws://${host}`);
  const known = await NetClient.it.send(CmdCode.PlayerLogin, { clientVO });
  const { player } = known.playerId
    ? known
    : await NetClient.it.send(CmdCode.PlayerReg, { clientVO, gender: net.CmdGenderEnum.FEMALE });
  GlobalData.player = new Player(player!);
  const asked = AppFacade.it.proxies().flatMap(proxy => proxy.getInitReqFns());
  await Promise.all(
    asked.map(async ({ cmdCode, fn }) => fn(await NetClient.it.send(cmdCode as typeof CmdCode.HeartBeat))),
  );
  return (command, ...arg) => NetClient.it.send(CmdCode.GMCommand, { command, arg: arg.map(String) });
}
