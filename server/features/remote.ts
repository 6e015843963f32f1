import { net } from '@gen/net';
import { feature } from '../feature';

/** What only several towns together have. */
export const remote = feature({
  RemoteFunctionList: () => ({ opened: [net.CmdRemoteFunction.KuaFu_System_Rank] }),
});
