import { Mediator } from '@/qj/facade/Mediator';
import { GuideMgr } from './GuideMgr';

/** Stands for the guide while one runs. */
export class GuideMediator extends Mediator {
  static readonly NAME = 'GuideMediator';

  override onRegister() {
    GuideMgr.it.start();
  }

  override onRemove() {
    GuideMgr.it.stop();
  }
}
