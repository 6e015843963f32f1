/*
 * Gathers the proxy classes while the module loads and lists them by MODEL_ORDER, so that the
 * paths of files do not decide which starts first.
 */
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { BaseBootstrapModels } from '@/qj/facade/bootstrap';
import { MODEL_ORDER } from './modelOrder';

const modules = import.meta.glob<Record<string, ProxyClass>>(
  ['/src/game/view/*/*Proxy.ts', '/src/{data,net,qj/facade}/*Proxy.ts', '!**/BaseProxy.ts'],
  { eager: true },
);

/** The game's models, found by their file names: `ShopProxy.ts` exports `ShopProxy`. */
export class BootstrapModels extends BaseBootstrapModels {
  iProxyCtorList() {
    const found = new Map(Object.entries(modules).map(([path, exports]) => classOf(path, exports)));
    // A name without a file is dropped silently here, whereas a file without a place in the order
    // makes `classOf` throw.
    return MODEL_ORDER.flatMap(name => found.get(name) ?? []);
  }
}

function classOf(path: string, exports: Record<string, ProxyClass>): [string, ProxyClass] {
  const name = path.slice(path.lastIndexOf('/') + 1, -'.ts'.length);
  if (!MODEL_ORDER.includes(name) || exports[name]?.NAME !== name)
    throw new Error(
      `${path} has to export a class whose NAME is ${name}, and ${name} a place in src/boot/modelOrder.ts`,
    );
  return [name, exports[name]];
}
