import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { PlayerProxy } from '@/data/PlayerProxy';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { BaseBootstrapModels } from '@/qj/facade/bootstrap';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';

/**
 * The game's models. Their order is fixed, since a proxy may use earlier ones when it registers and the daily resets
 * follow it: a new one goes to its place in the list of BootstrapModels.test.ts.
 */
export class BootstrapModels extends BaseBootstrapModels {
  iProxyCtorList(): ProxyClass[] {
    return [PlayerProxy, ExpireTimerProxy, PlayerAppendInfoProxy];
  }
}
