/*
 * Hands the game's four command classes to the bootstrap base class, as a list built anew on each
 * call.
 */
import { BaseBootstrapCommands } from '@/qj/facade/bootstrap';
import { BeCmd } from './command/BeCmd';
import { GameCmd } from './command/GameCmd';
import { RedPointCmd } from './command/RedPointCmd';
import { RenewCmd } from './command/RenewCmd';

export class BootstrapCommands extends BaseBootstrapCommands {
  iCommandList() {
    return [GameCmd, BeCmd, RedPointCmd, RenewCmd];
  }
}
