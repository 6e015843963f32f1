import type { ManorAreaRef } from '@gen/refs';
import { ManorAreaUnlockTipsUI } from '@gen/ui/manor/ManorAreaUnlockTipsUI';
import { Language } from '@/data/Language';
import { ManorProxy } from './ManorProxy';

/** Stands on a locked area and says what it waits for. */
export class ManorAreaUnlockTips extends ManorAreaUnlockTipsUI {
  setData({ name, prosperity }: ManorAreaRef) {
    this.lbName.text = name;
    this.lbNeed.text = ManorProxy.re.prosperity < prosperity ? Language.m209 + prosperity : '点击解锁';
  }
}
