/*
 * Shows a locked area's name on a plate that turns yellow and invites a tap once prosperity
 * suffices, and until then names the figure needed. ManorArea calls setData when it locks an area
 * and shows the sign, so the state is that of the last call.
 */
import type { ManorAreaRef } from '@gen/refs';
import { ManorAreaUnlockTipsUI } from '@gen/ui/manor/ManorAreaUnlockTipsUI';
import { Language } from '@/data/Language';
import { ManorProxy } from './ManorProxy';

/** Stands on a locked area and says what it waits for. */
export class ManorAreaUnlockTips extends ManorAreaUnlockTipsUI {
  setData({ name, prosperity }: ManorAreaRef) {
    // Materials play no part here; ManorAreaUnlock checks them.
    const isReady = ManorProxy.re.prosperity >= prosperity;
    this.imgPlate.skin = isReady ? 'btn-yellow' : 'plate-dark';
    this.lbName.text = name;
    this.lbName.color = isReady ? '#5A3220' : '#FFFFFF';
    this.lbNeed.text = isReady ? '点击解锁' : Language.m209 + prosperity;
    this.lbNeed.color = isReady ? '#5A3220' : '#FFE7C0';
  }
}
