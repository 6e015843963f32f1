/*
 * Lists the codes #1# up to the number FACES, draws them through MsgUtil.parseFace, and passes the
 * tapped code, not its picture, to onChoose.
 */
import { ChatFaceUI } from '@gen/ui/chat/ChatFaceUI';
import type { Label, UIComponent } from '@/qj/engine';
import { FACES, MsgUtil } from './MsgUtil';

/** All faces; a tap puts one into the message. */
export class ChatFace extends ChatFaceUI {
  onChoose: ((code: string) => void) | null = null;

  constructor() {
    super();
    const codes = Array.from({ length: FACES }, (_, i) => `#${i + 1}#`);
    this.list.renderHandler = (cell: UIComponent, _, code: string) => {
      cell.getChildByName<Label>('lbFace')!.text = MsgUtil.parseFace(code);
    };
    this.list.onSelect = (_, code: string) => this.onChoose?.(code);
    // Set last, so that the cells find their renderer.
    this.list.array = codes;
  }
}
