import shops from './BuildingRef.json' with { type: 'json' };

const column = (name: string) => shops.columns.indexOf(name);

/** Each place of a shop: what stands there in the eight shops, and what it does for them. */
const SLOTS: [nouns: string[], praise: string][] = [
  [['柜台', '蛋糕柜', '花艺台', '量衣台', '书案', '吧台', '珠宝柜', '售票台'], '客人一进门就能看见它'],
  [['酒柜', '面包架', '花架', '衣橱', '书柜', '咖啡柜', '展示柜', '海报架'], '摆得满满当当，看着就喜庆'],
  [['八仙桌', '下午茶桌', '插花桌', '试衣凳', '读书桌', '咖啡桌', '品鉴桌', '候影桌'], '坐下来歇歇脚，再多买几样'],
  [['菜牌', '糕点画', '花鸟画', '时装画', '山水画', '咖啡画', '珠宝画', '电影海报'], '墙上有了它，店里更有格调'],
  [['灯笼', '糖果灯', '花篮灯', '琉璃灯', '读书灯', '暖光灯', '水晶灯', '星光灯'], '灯光一亮，客人自己就来了'],
  [['盆景', '绿植', '兰花', '翠竹', '文竹', '发财树', '金桂', '散尾葵'], '一抹新绿，让人心情舒畅'],
  [['地砖', '地砖', '石板', '地毯', '木地板', '地砖', '大理石', '红毯'], '踩上去的感觉立刻不一样'],
];

/** Ordinary, luxurious, and what changes the look of the whole room. */
enum Type {
  plain = 1,
  fine = 2,
  floor = 3,
}
const FLOOR = 6;

interface Grade {
  name: string;
  order: number;
  /** Per cent of the shop's own income that it adds. */
  income: number;
  /** Its price in minutes of the shop's own income, or in diamonds. */
  minutes: number;
  diamonds?: number;
  /** Player levels after the one at which the shop opens. */
  later: number;
}

const GRADES: Grade[] = [
  { name: '原木', order: 1, income: 20, minutes: 2, later: 0 },
  { name: '雕花', order: 3, income: 60, minutes: 15, later: 4 },
  { name: '鎏金', order: 4, income: 200, minutes: 0, diamonds: 60, later: 10 },
];

/** A place is numbered shop, slot; a furniture shop, slot, grade. */
const rows = shops.rows.flatMap((shop, kind) =>
  SLOTS.flatMap(([nouns, praise], slot) =>
    GRADES.map(({ name, order, income, minutes, diamonds, later }, grade) => {
      const slotId = (kind + 1) * 10 + slot + 1;
      const refId = slotId * 10 + grade + 1;
      const own = shop[column('income')] as number;
      const price = diamonds ? `1_100002_${diamonds + 10 * kind}` : `1_100001_${own * minutes * (slot + 1)}`;
      const type = slot === FLOOR ? Type.floor : diamonds ? Type.fine : Type.plain;
      const look = `${kind + 1}-${slot + 1}-${grade + 1}`;
      const attr = (own * income) / 100;
      const level = (shop[column('playerLevel')] as number) + later + (grade ? slot : 0);
      return [
        refId,
        slotId,
        type,
        name + nouns[kind],
        praise,
        look,
        look,
        order,
        attr,
        level,
        price,
        grade && refId - 1,
      ];
    }),
  ),
);

export default {
  columns: [
    'refId',
    'slotId',
    'type',
    'name',
    'desc',
    'icon',
    'resUrl',
    'order',
    'attr',
    'playerLevel',
    'cost',
    'preRefId',
  ],
  rows,
};
