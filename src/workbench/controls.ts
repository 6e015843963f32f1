import { Box, Button, Image, Label, type UIComponent } from '@/qj/engine';

/** Puts a control with its properties into a box. */
export function put<T extends UIComponent>(parent: UIComponent, control: T, props: Partial<T>): T {
  Object.assign(control, props);
  parent.addChild(control);
  return control;
}

const COLOURS = {
  'btn-yellow': '购 买',
  'btn-green': '领 取',
  'btn-blue': '前 往',
  'btn-red': '兑 换',
  'btn-white': '取 消',
  'btn-grey': '已领取',
};

function buttons() {
  const page = new Box();
  const rows = [
    ['btnLarge', 104, 40],
    ['btnMedium', 84, 160],
    ['btnSmall', 72, 262],
  ] as const;
  for (const [style, height, y] of rows) {
    for (const [index, [skin, label]] of Object.entries(COLOURS).entries()) {
      put(page, new Button(), { skin, style, x: 28 + index * 118, y, width: 110, height, label });
    }
  }
  for (const [index, skin] of ['icon-back', 'icon-close', 'icon-help', 'icon-plus', 'icon-minus'].entries()) {
    put(page, new Button(), { skin, x: 28 + index * 96, y: 360 });
  }
  return page;
}

function texts() {
  const page = new Box();
  put(page, new Image(), { skin: 'white', color: '#FFF6E2', width: 750, height: 1334 });
  const styles = [
    'rewardTitle',
    'title',
    'btnLarge',
    'keyFigure',
    'income',
    'tabOn',
    'tabOff',
    'rowTitle',
    'itemCount',
    'iconLabel',
    'body',
    'caption',
  ];
  for (const [index, style] of styles.entries()) {
    put(page, new Label(), { style, text: '星光小城 9999.9亿 Lv.12', x: 24, y: 20 + index * 70 });
  }
  return page;
}

/** Pages that show the controls in all their states. */
export const controls: Record<string, () => UIComponent> = { buttons, texts };
