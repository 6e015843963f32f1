import { CmdCode } from '@gen/net';
import { EventCenter } from '@/qj/facade/EventCenter';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { ViewMgr } from '@/qj/window/ViewMgr';

const { HeartBeat, ClickHouse, GuideEnterStage, GuideBirdUpdate, GuideOpera } = CmdCode;
const PATIENCE_MS = 1000;
/** What the game asks without the player. */
const UNASKED: number[] = [HeartBeat, ClickHouse, GuideEnterStage, GuideBirdUpdate, GuideOpera];

/** Whatever the player asked for: when the answer is late, he sees that it is on its way. */
export function signLateReplies() {
  const waiting = new Map<number, (() => void)[]>();
  EventCenter.ED.on(QJNotifyName.SEND_BE_NET_ADD_CMD, waiting, ({ cmdCode }: { cmdCode: number }) => {
    if (UNASKED.includes(cmdCode)) return;
    waiting.set(cmdCode, [...(waiting.get(cmdCode) ?? []), ViewMgr.it.sign.begin(PATIENCE_MS)]);
  });
  EventCenter.ED.on(QJNotifyName.SEND_BE_NET_REMOVE_CMD, waiting, ({ messageId }: { messageId: number }) => {
    waiting.get(messageId)?.shift()?.();
  });
}
