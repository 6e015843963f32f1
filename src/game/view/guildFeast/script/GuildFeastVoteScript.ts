/*
 * Shows the candidates in two lists over the same data, a detailed and a simple one, of which one
 * is visible at a time. Notifications and flush both draw from the feast in GuildFeastProxy, while
 * the look button only swaps the lists. Picking a row in the simple list hands it to voteFor,
 * which decides whether a vote is possible and asks before sending it.
 */
import { CmdCode, net } from '@gen/net';
import { GuildFeastVoteUI } from '@gen/ui/guildFeast/GuildFeastVoteUI';
import { CommonName } from '@/data/constants';
import { Language } from '@/data/Language';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import type { Box } from '@/qj/engine';
import { SMediator } from '@/qj/window/SMediator';
import { GuildFeastProxy } from '../GuildFeastProxy';
import { phaseText } from '../phaseText';
import { voteFor } from '../voteFor';

const { Guild_Feast_Apply, Guild_Feast_Vote } = net.CmdGuildFeastStatus;

/** The vote on who is the host. */
export class GuildFeastVoteScript extends SMediator<Box> {
  static readonly NAME = 'GuildFeastVoteScript';

  private ui!: GuildFeastVoteUI;

  override listNotificationInterests() {
    return [CmdCode.GuildFeastInfo, CmdCode.GuildFeastChangeBc, CmdCode.GuildFeastVote];
  }

  override handleNotification() {
    this.draw();
  }

  override onRegister() {
    const ui = this.owner.addChild(new GuildFeastVoteUI());
    this.ui = ui;
    ui.lbDays.text = phaseText('feastVote', '投票');
    ui.listSimple.onSelect = (_, info) => voteFor(info);
    ui.btnLook.onClick(() => this.show(!ui.listDetailed.visible));
    // Needs this.ui, so it comes after the view is set. It also gives the look button its first
    // label.
    this.show(true);
  }

  override flush() {
    this.draw();
    const isOpen = GuildFeastProxy.re.getGuildFeastVO()?.status === Guild_Feast_Vote;
    const { re } = PlayerAppendInfoProxy;
    if (isOpen && re.getIsDayFirst(CommonName.GuildFeastVote)) re.sendDayFirst(CommonName.GuildFeastVote);
  }

  private show(isDetailed: boolean) {
    const { listDetailed, listSimple, btnLook } = this.ui;
    listDetailed.visible = isDetailed;
    listSimple.visible = !isDetailed;
    btnLook.label = isDetailed ? Language.m58 : Language.m57;
  }

  private draw() {
    const { ui } = this;
    // With no feast loaded this reads as the apply phase with no candidates, so the empty box says
    // that nobody has applied yet.
    const { status = Guild_Feast_Apply, host, voteInfos = [] } = GuildFeastProxy.re.getGuildFeastVO()?.info ?? {};
    // toSorted makes a copy, so the proxy's own array keeps its order. Candidates with equal votes
    // stay in the order they came in.
    const infos = voteInfos.toSorted((a, b) => b.votes - a.votes);
    ui.listDetailed.array = ui.listSimple.array = infos;
    ui.boxEmpty.visible = !infos.length;
    const isApplying = status === Guild_Feast_Apply;
    ui.boxEmpty.lbEmpty.text = isApplying ? '还没有人报名' : '这周没有人报名';
    ui.boxEmpty.lbEmptyHint.text = isApplying ? '有人报了名，才有得投' : '那就辛苦会长，宴席摆到他家去';
    ui.lbVotes.text = host ? `投完了，${host.nickname}做东` : `剩余票数 ${GuildFeastProxy.re.votesLeft}`;
  }
}
