import type { net } from '@gen/net';

/** How an attribute names the field that holds its value. */
type AttrType = 'int64' | 'string' | 'bool' | 'float' | 'double';

export const attrValue = (attr: net.CmdAttr) => attr[`${attr.type as AttrType}Value`];

/** The attribute of a whole number, a text or a switch. */
export function toAttr(key: string, value: number | string | boolean): net.ICmdAttr {
  if (typeof value === 'number') return { key, type: 'int64' satisfies AttrType, int64Value: value };
  if (typeof value === 'string') return { key, type: 'string' satisfies AttrType, stringValue: value };
  return { key, type: 'bool' satisfies AttrType, boolValue: value };
}
