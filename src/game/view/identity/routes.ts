import { CmdCode } from '@gen/net';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';

/** Celebrates a new level as soon as the player is back in the city. */
class LevelUpCmd extends BaseCommand {
  async execute() {
    const [{ ViewMgr }, { IdentityPromoteDialog }] = await Promise.all([
      import('@/qj/window/ViewMgr'),
      import('./IdentityPromoteDialog'),
    ]);
    ViewMgr.it.updateBackMainCityOpen([{ view: IdentityPromoteDialog }]);
  }
}
AppFacade.it.registerCommand(CmdCode.LevelUpBc, LevelUpCmd);
