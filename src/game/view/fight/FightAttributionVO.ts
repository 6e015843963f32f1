import { eAttributeType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';

const { minAtk, maxAtk, minHp, maxHp, crit, damageDel } = eAttributeType;

const TYPES = Array.from({ length: damageDel }, (_, i) => i + 1);

/** The upper ends of ranges, with their lower ones. */
const LOWER_ENDS: Readonly<Record<number, eAttributeType>> = { [maxAtk]: minAtk, [maxHp]: minHp };

/** An amount as talent screens show it; shares come as fractions. */
export function attrShowValue(type: number, value: number) {
  if (type < crit && (value >= 1 || value <= 0)) return MathUtil.brief(value);
  return `${Math.round(value * 1000) / 10}%`;
}

/** One attribute: a flat amount, and a share in ten-thousandths. */
export class AttributeVO {
  attrNum = 0;
  tenThousand = 0;

  constructor(readonly attrRefId: eAttributeType) {}

  get attrName() {
    return Language.propName[this.attrRefId]!;
  }

  /** The type of the lower end, where this is the upper end of a range. */
  get minRefId() {
    return LOWER_ENDS[this.attrRefId] ?? 0;
  }

  /** Lower ends are shown together with the upper ones. */
  get isFilter() {
    return this.attrRefId === minAtk || this.attrRefId === minHp;
  }

  isEmpty() {
    return !this.attrNum && !this.tenThousand;
  }

  getShowValue() {
    const { attrRefId, attrNum, tenThousand } = this;
    return tenThousand ? attrShowValue(attrRefId, tenThousand / 10000) : attrShowValue(attrRefId, attrNum);
  }
}

/** Attribute bonuses as tables, talents, vehicles, pets and the zodiac give them: an entry for each type. */
export class FightAttributionVO {
  readonly attrs = TYPES.map(type => new AttributeVO(type));

  /** "1:100:500,6:0:300": type, flat amount, share in ten-thousandths. */
  static parseByArr(cell: string) {
    const set = new FightAttributionVO();
    for (const entry of cell.split(',').filter(Boolean)) {
      const [type, flat = 0, ratio = 0] = entry.split(':').map(Number);
      set.add(type!, flat, ratio);
    }
    return set;
  }

  add(type: eAttributeType, flat: number, ratio = 0) {
    const attr = this.getAttrVOByType(type);
    attr.attrNum += flat;
    attr.tenThousand += ratio;
    return this;
  }

  /** Adds another set into this one, or several times. */
  addTo(set: FightAttributionVO, times = 1) {
    for (let i = 0; i < TYPES.length; i++) {
      const [own, added] = [this.attrs[i]!, set.attrs[i]!];
      own.attrNum += added.attrNum * times;
      own.tenThousand += added.tenThousand * times;
    }
    return this;
  }

  getAttrVOByType(type: eAttributeType) {
    return this.attrs[type - 1]!;
  }

  /** Its own shares raise its flat amounts, once. Crit and the like are shares themselves and stay. */
  calculateSelfRatio() {
    for (const attr of this.attrs) {
      if (attr.attrRefId >= crit) continue;
      attr.attrNum = Math.floor((attr.attrNum * (10000 + attr.tenThousand)) / 10000);
      attr.tenThousand = 0;
    }
    return this;
  }

  getNotEmptyAttributions() {
    return this.attrs.filter(attr => !attr.isEmpty());
  }
}
