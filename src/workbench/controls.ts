/*
 * Builds sample pages that put the engine's controls side by side, for judging them by eye. Each
 * page function makes a fresh tree through put and returns its root; the record at the end offers
 * them by name. The texts and numbers are fixed, chosen to include long labels, empty and full
 * bars and long lists. Positions are worked out from loop indexes, so a new entry in an array
 * moves what follows it and may run into the next group.
 */
import {
  Box,
  Button,
  CheckBox,
  HtmlLabel,
  Image,
  Label,
  List,
  ProgressBar,
  Tab,
  TextInput,
  type UIComponent,
} from '@/qj/engine';
import { ExtList } from '@/qj/view/common/ExtList';

/** Puts a control with its properties into a box. */
function put<T extends UIComponent>(parent: UIComponent, control: T, props: Partial<T>): T {
  // Properties are assigned in the order in which they are written, and before the control joins
  // its parent.
  Object.assign(control, props);
  parent.addChild(control);
  return control;
}

function buttons() {
  const page = new Box();
  const colours = { yellow: '购买', green: '领取', blue: '前往', red: '兑换', white: '取消', grey: '已领取' };
  // Three rows, one for each height, with every colour in each. The sixth button starts at 9 + 5 *
  // 124 = 629 and ends at 745.
  for (const [row, height] of [104, 84, 72].entries()) {
    for (const [index, [colour, label]] of Object.entries(colours).entries()) {
      put(page, new Button(), {
        skin: `btn-${colour}`,
        x: 9 + index * 124,
        y: 40 + row * 116,
        width: 116,
        height,
        label,
      });
    }
  }
  // No size is given here, unlike for the buttons with a label.
  for (const [index, skin] of ['icon-back', 'icon-close', 'icon-help', 'icon-plus', 'icon-minus'].entries()) {
    put(page, new Button(), { skin, x: 28 + index * 96, y: 380 });
  }
  put(page, new Button(), { skin: 'btn-yellow', x: 28, y: 480, width: 320, height: 104, label: '购买', gray: true });
  // The label is far longer than the others, to show how a button of ordinary width copes with it.
  put(page, new Button(), {
    skin: 'btn-yellow',
    x: 400,
    y: 480,
    width: 320,
    height: 104,
    label: '很长很长的按钮文字也放得下',
  });
  return page;
}

function texts() {
  const page = new Box();
  const styles =
    'rewardTitle title btnLarge keyFigure income tabOn tabOff rowTitle counter itemCount iconLabel body caption';
  for (const [index, style] of styles.split(' ').entries()) {
    // Thirteen styles at steps of 58 put the last one at 708, above the narrowing labels that
    // start at 790.
    put(page, new Label(), { style, text: '星光小城 9999.9亿', x: 24, y: 12 + index * 58 });
  }
  const long = '招募员工达到 200 人后，可以在店铺里领取“开业大礼包”（限时3天）。每天还能多领一次！';
  // The same text in ever narrower boxes, from one with ample room to one that is much too small.
  for (const [index, width] of [680, 330, 200].entries()) {
    put(page, new Label(), {
      style: 'rowTitle',
      text: '超长的昵称会先缩小再截断掉尾巴',
      x: 24,
      y: 790 + index * 44,
      width,
      height: 40,
    });
  }
  // Only the width is fixed, so the wrapped text may take as many lines as it needs.
  put(page, new Label(), { style: 'body', text: long, wrap: true, x: 24, y: 930, width: 330 });
  put(page, new HtmlLabel(), {
    style: 'body',
    innerHTML:
      "恭喜 <span style='color:#EE423F'>林小满</span> 获得<font color='#1EA009' size='30'>冠军奖杯</font>！<br>点<a href='go'><u>这里</u></a>查看😀",
    x: 390,
    y: 930,
    width: 330,
  });
  return page;
}

function widgets() {
  const page = new Box();
  put(page, new Image(), { skin: 'page', y: 98, width: 750, height: 1236 });
  put(page, new Tab(), { x: 24, y: 16, labels: '道具,伙伴碎片,合成', selectedIndex: 0 });
  // Both ends are included, and 0.05 shows a fill that is narrower than the bar's round or shaped
  // ends may like.
  for (const [index, value] of [0, 0.05, 0.5, 0.7, 1].entries()) {
    const fillSkin = index % 2 ? 'bar-yellow' : 'bar-green';
    put(page, new ProgressBar(), {
      x: 40,
      y: 140 + index * 50,
      width: 240,
      height: 32,
      value,
      fillSkin,
      label: `${value * 100}/100`,
      style: 'itemCount',
    });
  }
  put(page, new CheckBox(), { x: 330, y: 140, label: '一次十人', style: 'rowTitle', selected: true });
  put(page, new CheckBox(), { x: 330, y: 220, label: '今日不再提示', style: 'rowTitle' });
  put(page, new TextInput(), {
    skin: 'input',
    x: 330,
    y: 300,
    width: 380,
    height: 76,
    prompt: '点击输入账号',
    style: 'rowTitle',
  });
  put(page, new Image(), { skin: 'win-inner', x: 24, y: 420, width: 702, height: 120 });
  // The first three are square at 100; from index 3 on they are 44 high. The second one is grey.
  for (const [index, skin] of ['item-q1', 'item-q5', 'item-empty', 'plate', 'plate-dark', 'win-tips'].entries()) {
    put(page, new Image(), {
      skin,
      x: 40 + index * 112,
      y: 440,
      width: 100,
      height: index > 2 ? 44 : 100,
      gray: index === 1,
    });
  }
  const list = put(page, new List<Box, number>(), { x: 24, y: 560, width: 702, height: 360, spaceY: 10 });
  list.cell = row;
  // Finds the label by the name that row() gives it; renaming it there breaks this lookup, which
  // the exclamation mark hides from the compiler.
  list.renderHandler = (cell, index) => {
    cell.find<Label>('title')!.text = `第 ${index + 1} 行`;
  };
  // Ten thousand entries, to show how the list scrolls when it is far longer than its window of
  // 360.
  list.array = Array.from({ length: 10_000 }, (_, index) => index);
  const chat = put(page, new ExtList<Label, string>(), { x: 24, y: 940, width: 702, height: 360 });
  // The cell has no height, since its wrapped text differs in length from entry to entry.
  chat.cell = () => Object.assign(new Label(), { style: 'body', wrap: true, width: 702 });
  chat.renderHandler = (cell, index, text) => {
    cell.text = `${index} ${text}`;
  };
  // The sentence is repeated one to nine times in turn: index 8 has nine, index 9 has one again.
  chat.array = Array.from({ length: 300 }, (_, index) => '今天生意真好！'.repeat(1 + (index % 9)));
  return page;
}

/** Each row has a list of its own. */
function lists() {
  const list = Object.assign(new List<List<Label, string>, number>(), { x: 24, y: 24, width: 702, height: 1100 });
  list.cell = () => {
    const words = Object.assign(new List<Label, string>(), { width: 702, height: 150, horizontal: true, spaceX: 20 });
    words.cell = () => Object.assign(new Label(), { style: 'body', width: 160, height: 60 });
    words.renderHandler = (cell, _, text) => {
      cell.text = text;
    };
    return words;
  };
  // The words are set anew for each row that is rendered, with the row's number in front, so that
  // a mixed-up row can be seen.
  list.renderHandler = (words, row) => {
    words.array = ['今天', '生意', '真好', '明天', '也会', '很好'].map(word => `${row} ${word}`);
  };
  list.array = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
  const page = new Box();
  page.addChild(list);
  return page;
}

function row() {
  const cell = new Box();
  put(cell, new Image(), { skin: 'card', width: 702, height: 128 });
  put(cell, new Image(), { skin: 'item-q4', x: 14, y: 10, width: 108, height: 108 });
  // The name is what the list's render handler looks for; the text is filled in there.
  put(cell, new Label(), { name: 'title', style: 'rowTitle', x: 138, y: 20 });
  put(cell, new ProgressBar(), {
    x: 138,
    y: 70,
    width: 240,
    height: 32,
    value: 0.4,
    label: '40/100',
    style: 'itemCount',
  });
  put(cell, new Button(), { skin: 'btn-green', x: 526, y: 22, width: 160, height: 80, label: '领取' });
  return cell;
}

/** Pages that show the controls in all their states. */
export const controls: Record<string, () => UIComponent> = { buttons, texts, widgets, lists };
