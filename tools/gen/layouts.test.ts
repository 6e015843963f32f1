import { expect, test, vi } from 'vitest';
import { Checks } from './layouts/checks';
import { Compiler } from './layouts/compile';
import type { SceneNode } from './layouts/scenes';
import { classFiles } from './layouts/write';

const PIECES: Record<string, SceneNode> = {
  Cost: { type: 'Box', child: [{ type: 'Label', props: { var: 'lbCost' } }] },
};

vi.mock('node:fs', async original => {
  const fs = await original<typeof import('node:fs')>();
  const piece = (file: unknown) => /prefab\/(\w+)\.scene$/.exec(String(file))?.[1];
  return {
    ...fs,
    existsSync: (file: string) => (piece(file) ? piece(file)! in PIECES : fs.existsSync(file)),
    readFileSync: (file: string, how: 'utf8') =>
      piece(file) ? JSON.stringify(PIECES[piece(file)!]) : fs.readFileSync(file, how),
  };
});

const checks = new Checks({ 'btn-red': { atlas: 'kit' }, 'icon/gem': { atlas: 'bag' } }, {}, { title: {} });

function compile(...child: SceneNode[]) {
  const faults: string[] = [];
  const compiled = new Compiler(checks, fault => faults.push(fault)).compile({ type: 'View', child });
  return { compiled, faults };
}

test.each<[string, SceneNode]>([
  ['lbName: there is no type "Lable"', { type: 'Lable', props: { var: 'lbName' } }],
  ['lbName: "txt" is no property', { type: 'Label', props: { var: 'lbName', txt: 'a' } }],
  ['lbName: "x" must be a number', { type: 'Label', props: { var: 'lbName', x: '12' } }],
  ['lbName: there is no text style "titel"', { type: 'Label', props: { var: 'lbName', style: 'titel' } }],
  ['btnGo: there is no skin "btn-rde"', { type: 'Button', props: { name: 'btnGo', skin: 'btn-rde' } }],
  ['Box: there is no src/game/NoBox.ts', { type: 'Box', props: { runtime: 'game/NoBox' } }],
  ['Nothing: there is no piece "Nothing"', { presetID: 'Nothing' }],
  ['Cost: the piece Cost has no node "lbPrice"', { presetID: 'Cost', set: { lbPrice: { text: '1' } } }],
  ['children: the engine uses this name itself', { type: 'Box', props: { var: 'children' } }],
])('a faulty layout is refused: %s', (fault, node) => {
  expect(compile(node).faults).toContain(fault);
});

test('two nodes of one name are refused; pieces with names of their own keep their nodes apart', () => {
  expect(compile({ presetID: 'Cost' }, { presetID: 'Cost' }).faults).toEqual(['lbCost: two nodes have this name']);
  const { compiled, faults } = compile(
    { presetID: 'Cost', props: { var: 'one' } },
    { presetID: 'Cost', props: { var: 'ten' } },
  );
  expect(faults).toEqual([]);
  expect([...compiled.members.keys()]).toEqual(['one', 'ten']);
  expect(compiled.members.get('one')).toBe('Box & { lbCost: Label }');
});

test('the class of a nested layout has typed nodes, list cells and its atlases', () => {
  const cell: SceneNode = { type: 'Box', child: [{ type: 'Image', props: { var: 'imgIcon', skin: 'icon/gem' } }] };
  const { compiled } = compile({ type: 'List', props: { var: 'list' }, child: [cell] });
  const [[file, code]] = classFiles('mainCity/item/commonRow', compiled) as [[string, string]];
  expect(file).toBe('mainCity/item/commonRowUI.ts');
  expect(code).toContain('export class commonRowUI extends View');
  expect(code).toContain('declare list: List<Box & { imgIcon: Image }>;');
  expect(code).toContain('atlases: readonly string[] = ["bag"];');
  expect(code).toContain("regClass('mui.ui.mainCity.item.commonRowUI', commonRowUI)");
});
