import { NotifyName } from '@/data/NotifyName';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';

/** A screen asks for a badge to be switched: the body says on or off, the type is its path. */
export class RedPointCmd extends BaseCommand {
  static readonly NAME = 'RedPointCmd';
  static readonly names = [NotifyName.CheckRPToggle];

  execute(notification: Notification) {
    RPMgr.toggle(notification.getBody<boolean>(), notification.getType()!);
  }
}
