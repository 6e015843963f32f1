import { net } from '@gen/net';
import { feature } from '../feature';

/** The neighbouring cities take part in the ranks of this one. */
export const remote = feature({
  RemoteFunctionList: () => ({ opened: [net.CmdRemoteFunction.KuaFu_System_Rank] }),
});
