import { net } from '@gen/net';
import { FOR_ALL, feature } from '../feature';

/** What only several towns together have. */
export const remote = feature(FOR_ALL, {
  RemoteFunctionList: () => ({ opened: [net.CmdRemoteFunction.KuaFu_System_Rank] }),
});
