/*
 * Opens the dialog for buying fireworks, with price and score from the config, and sends the
 * request for the confirmed count.
 */
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { showReward } from '@/game/view/item/showReward';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuildFeastBuySingleDialog } from './GuildFeastBuySingleDialog';
import { GuildFeastProxy } from './GuildFeastProxy';
import { ROCKETS_AT_ONCE } from './guildFeastRules';

/** Asks how many, then the whole guild looks up. */
export function shootFireworks() {
  const { fireworkCost, fireworkScore } = GuildFeastRefMgr.it.getConfigRef();
  ViewMgr.it.push(GuildFeastBuySingleDialog, {
    title: '放烟花',
    icon: 'icon/sparkler',
    most: ROCKETS_AT_ONCE,
    // With a fireworkScore of 5, a count of 3 reads +15.
    describe: count => `全会抬头，出力+${count * fireworkScore}`,
    cost: fireworkCost,
    label: '点火',
    // The reward comes with the reply, so a failed request shows none.
    confirm: async count => showReward((await GuildFeastProxy.re.sendGuildFeastFireworksReq(count)).reward),
  });
}
