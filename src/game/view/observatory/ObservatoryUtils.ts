import type { Button, Image, Label } from '@/qj/engine';

/** Where the seven stages of each map are. */
const MAPS: Record<number, string[]> = {
  1: ['338#1122', '598#1237', '600#912', '424#772', '274#553', '170#371', '441#346'],
  2: ['282#1101', '100#947', '90#703', '314#711', '455#554', '561#770', '668#565'],
  3: ['518#947', '287#937', '77#898', '139#527', '367#357', '534#601', '670#756'],
  4: ['511#924', '249#974', '92#822', '153#619', '419#691', '330#486', '500#351'],
  5: ['667#756', '519#684', '368#715', '224#765', '71#862', '174#565', '192#351'],
  6: ['330#1160', '565#1011', '375#824', '634#667', '391#532', '138#619', '90#363'],
};

type Style = [text: string, stroke: string];

/** The labels of a skin: dark ground with light words, light ground with dark ones. */
const SKINS: Record<number, { light: Style; dark: Style }> = {
  1: { light: ['#FFFFFF', '#7A4426'], dark: ['#5A3220', '#FFF6E2'] },
  2: { light: ['#F2FBFF', '#1D4F7C'], dark: ['#1F4468', '#E4F5FF'] },
  3: { light: ['#FFF3E4', '#7C3560'], dark: ['#63294C', '#FFE6F0'] },
  4: { light: ['#FFF9DC', '#4A3A94'], dark: ['#4A3A94', '#F3ECFF'] },
  5: { light: ['#F6FFE8', '#1F6A62'], dark: ['#1C5650', '#E4FFF2'] },
  6: { light: ['#FFF0F6', '#8A3A5C'], dark: ['#6E2C49', '#FFEAF2'] },
};

/** Words that have an outline of their own width, but not on these skins. */
const outlined = (tone: 'light' | 'dark', flat: number[]) => (skin: number, label: Label) => {
  colored(tone)(skin, label);
  label.stroke = flat.includes(skin) ? 0 : 4;
};

const colored = (tone: 'light' | 'dark') => (skin: number, label: Label) => {
  const style = SKINS[skin]?.[tone];
  if (style) [label.color, label.strokeColor] = style;
};

const button = (tone: 'light' | 'dark') => (skin: number, node: Button) => {
  const style = SKINS[skin]?.[tone];
  if (style) [node.labelColors, node.labelStrokeColor] = style;
};

/** How an edition looks: its pictures, its map, its words. */
export const ObservatoryUtils = {
  /** Takes a picture of ui/observatory from the folder of that skin. */
  setViewSkin(skin: number, image: Image) {
    const parts = image.skin.split('/');
    parts[1] = `observatory${skin}`;
    image.skin = parts.join('/');
  },

  getMap: (skin: number) => `ui/observatory${skin}/map.png`,

  getLevelCoordinate: (skin: number) => MAPS[skin] ?? MAPS[4]!,

  setLabelColor1: colored('light'),
  setLabelColor2: colored('dark'),
  setLabelColor3: colored('light'),
  setLabelColor4: outlined('light', [1]),
  setLabelColor5: colored('dark'),
  setLabelColor6: colored('light'),
  setLabelColor7: colored('dark'),
  setLabelColor8: colored('light'),
  setLabelColor9: outlined('dark', [1]),
  setLabelColor10: colored('dark'),
  setLabelColor11: outlined('light', [1, 3, 5]),
  setLabelColor12: button('light'),
  setLabelColor13: button('dark'),
};
