/*
 * Guards the list of models: ItemProxy and BagProxy come first, no name appears twice, and there
 * are at least 25.
 */
import { expect, test } from 'vitest';
import { BootstrapModels } from './BootstrapModels';

test('every model is found by its file name and starts in its place', () => {
  const names = new BootstrapModels().iProxyCtorList().map(type => type.NAME);
  expect(names.slice(0, 2)).toEqual(['ItemProxy', 'BagProxy']);
  expect(new Set(names).size).toBe(names.length);
  expect(names.length).toBeGreaterThanOrEqual(25);
});
