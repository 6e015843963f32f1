/*
 * Hooks the stage's tap event and the facade's notifications up to Sound, and keeps no state of
 * its own. Registration starts the tap listener and the waking of the player. Each notification is
 * then tried as a refusal, as a deed and last as a screen that opens or closes.
 */
import { Stage, Tab, type UIComponent } from '@/qj/engine';
import { Mediator } from '@/qj/facade/Mediator';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { Sound } from './Sound';
import { DEEDS, ENTRANCES, MUSIC } from './screens';

/** The sounds that no feature has to ask for: taps, windows, refusals, the music of a place. */
export class SoundMediator extends Mediator {
  static readonly NAME = 'SoundMediator';

  override listNotificationInterests() {
    // Object keys are strings, while the codes in DEEDS are numeric enum values, so they are
    // turned back into numbers here.
    return [QJNotifyName.SEND_BE_OPEN_CMD, QJNotifyName.NetError, ...Object.keys(DEEDS).map(Number)];
  }

  override onRegister() {
    Stage.it.on('tapped', (node: UIComponent) => Sound.playUnlessOther(node.parent instanceof Tab ? 'tab' : 'tap'));
    Sound.wakeByTouch();
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    if (name === QJNotifyName.NetError) return Sound.play('refuse');
    const deed = DEEDS[name];
    if (deed) return Sound.play(deed);
    // A failed request and the deeds have returned by now, so what is left is the open command.
    const { isOpen, mediatorName } = notification.getBody<{ isOpen: boolean; mediatorName: string }>();
    if (isOpen) this.enter(mediatorName);
    else this.leave(mediatorName);
  }

  private enter(screen: string) {
    const music = MUSIC[screen];
    if (music) Sound.playMusic(music(), screen);
    const entrance = ENTRANCES[screen];
    if (entrance) Sound.play(entrance);
    else Sound.playUnlessOther('openWindow');
  }

  private leave(screen: string) {
    Sound.endMusic(screen);
    Sound.playUnlessOther('closeWindow');
  }
}
