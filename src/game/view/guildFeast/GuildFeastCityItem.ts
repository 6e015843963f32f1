/*
 * Keeps a label in step with the feast that GuildFeastProxy holds. The constructor subscribes draw
 * to two codes and draws once, each later event draws again from the proxy's state, and destroy
 * takes the same subscriptions away.
 */
import { CmdCode, net } from '@gen/net';
import { GuildFeastCityItemUI } from '@gen/ui/guildFeast/GuildFeastCityItemUI';
import { Language } from '@/data/Language';
import { EventCenter } from '@/qj/facade/EventCenter';
import { feastFact } from './feastFact';
import { GuildFeastProxy } from './GuildFeastProxy';

const CHANGES = [CmdCode.GuildFeastInfo, CmdCode.GuildFeastChangeBc];

/** Says over the guild's house in the city, on the evening of the feast, when it begins. */
export class GuildFeastCityItem extends GuildFeastCityItemUI {
  constructor() {
    super();
    for (const code of CHANGES) EventCenter.ED.on(code, this, this.draw);
    this.draw();
  }

  private draw() {
    const status = GuildFeastProxy.re.getGuildFeastVO()?.status;
    // With no feast the status is undefined and the label hides; feastFact then gives an empty
    // string, so the text below can still be set.
    this.visible = status === net.CmdGuildFeastStatus.Guild_Feast_Banquet;
    this.lbText.text = `${Language.m59} ${feastFact()}`;
  }

  override destroy() {
    for (const code of CHANGES) EventCenter.ED.off(code, this, this.draw);
    super.destroy();
  }
}
