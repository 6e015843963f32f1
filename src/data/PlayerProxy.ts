/*
 * Keeps what is known of the own player in step with the server. First lists come through the init
 * requests and later changes through broadcasts, whose handlers change the state before they
 * notify, so that listeners read the new values. Worn things and attributes that name a field go
 * into `GlobalData.player`, which other code reads directly; the attribute map, designations and
 * new marks stay here. After an interruption `catchUp` compares the record with a fresh answer and
 * sends the differences down the path of a broadcast.
 */
import { CmdCode, net } from '@gen/net';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { Dictionary } from '@/qj/util/Dictionary';
import { attrValue } from './attrs';
import { DEFAULT_BUBBLE, PLAIN_FRAME } from './constants';
import { GlobalData } from './GlobalData';

type Kind = net.CmdPlayerPersonalityType;

/** What is worn until something else is chosen. */
const PLAIN: Partial<Record<Kind, number>> = {
  [net.CmdPlayerPersonalityType.avatarFrame]: PLAIN_FRAME,
  [net.CmdPlayerPersonalityType.chatBubble]: DEFAULT_BUBBLE,
};

/** The own player beyond the plain record: attributes, name, what he wears on his card, designations. */
export class PlayerProxy extends BaseProxy {
  static readonly NAME = 'PlayerProxy';
  static get re() {
    return proxy(PlayerProxy);
  }

  /** So many renames cost nothing. */
  static readonly FREE_RENAME_COUNT = 2;
  static readonly TARGET_TIME = 300000;
  static readonly PLAYER_STRENGTH = 0;
  static readonly PLAYER_GOLD = 1;
  static readonly PLAYER_DIAMAOND = 2;

  /** What the player calls his room. */
  mansionName = '';
  /**
   * Written only by `applyAttrs` and never cleared, so a key keeps its last value until another
   * one arrives.
   */
  private readonly attrs = new Map<string, ReturnType<typeof attrValue>>();
  private readonly designations = new Dictionary<net.DesignationInfo>();
  /** Rows obtained and not looked at yet, by kind. */
  private newMarks = new Map<Kind, number[]>();

  override onRegister() {
    NetClient.it.on(CmdCode.PlayerBc, this, this.onPlayerBc);
    NetClient.it.on(CmdCode.DesignationNewBc, this, this.onDesignationNewBc);
    NetClient.it.on(CmdCode.DesignationOverBc, this, this.onDesignationOverBc);
    NetClient.it.on(CmdCode.DesignationChangeBc, this, this.onDesignationChangeBc);
    NetClient.it.on(CmdCode.NewPlayerPersonalityBc, this, this.onNewPlayerPersonalityBc);
  }

  override getInitReqFns() {
    return [
      new InitReqFn(CmdCode.DesignationList, this.holdDesignations),
      new InitReqFn(CmdCode.NewPlayerPersonality, this.holdNewMarks),
    ];
  }

  async sendPlayerGetAttrs() {
    const { attr } = await NetClient.it.send(CmdCode.PlayerGetAttrs, {});
    // No notification follows, unlike after a broadcast, so a caller that shows attributes has to
    // wait for the promise.
    this.applyAttrs(attr);
  }

  /** A number for CHANGE_NAME_COUNT; not a number while the attribute is not held. */
  getAttr(key: string) {
    // A held 0 is returned as it is. Not a number makes both `<` and `>=` false, so a check for
    // too little does not fire while the attribute is unknown.
    return this.attrs.get(key) ?? Number.NaN;
  }

  playerRename(nickname: string, newNickname: string) {
    return NetClient.it.askOnce(CmdCode.PlayerRename, { nickname, newNickname, isCheckNickname: true }, reply => {
      // The name in the reply wins over the one asked for, which is used only where the reply
      // bears none.
      GlobalData.player.nickname = reply.newNickname || newNickname;
    });
  }

  sendUseCDKey(code: string) {
    return NetClient.it.ask(CmdCode.PlayerUseCDKey, { code });
  }

  requestPlayerMansionInfo() {
    return NetClient.it.ask(CmdCode.PlayerMansionInfo, {}, reply => {
      this.mansionName = reply.name;
    });
  }

  requestPlayerMansionSave(name: string) {
    return NetClient.it.askOnce(CmdCode.PlayerMansionSave, { name }, reply => {
      this.mansionName = reply.name;
    });
  }

  /** Row 0 takes the designation off. */
  requestChangePlayerPersonality(type: Kind, refId: number) {
    return NetClient.it.ask(CmdCode.ChangePlayerPersonality, { playerPersonality: { type, refId } }, reply =>
      this.wear(reply.playerPersonality!),
    );
  }

  requestActiveDesignation(refId: number) {
    return NetClient.it.ask(CmdCode.ActiveDesignation, { refId }, reply => this.designations.set(refId, reply.info!));
  }

  requestClickNewPlayerPersonality(type: Kind) {
    // The marks are not removed here: the rows held are sent back as seen, and the reply then
    // replaces the marks of all kinds.
    const personality = [{ type, newPersonality: this.newMarks.get(type) ?? [] }];
    return NetClient.it.ask(CmdCode.ClickNewPlayerPersonality, { personality }, this.holdNewMarks);
  }

  /** What a list of worn things has of one kind, 0 for nothing. */
  getPersonalityId(worn: readonly net.CmdPlayerPersonality[], type: Kind) {
    return worn.find(entry => entry.type === type)?.refId ?? 0;
  }

  getMyPersonalityId(type: Kind) {
    return this.getPersonalityId(GlobalData.player.playerPersonality, type);
  }

  isWearPersonality(type: Kind, refId: number) {
    // Nothing worn reads as 0, hence `||` and not `??`: without a frame entry, PLAIN_FRAME counts
    // as worn. A kind without a plain row falls to 0, so asking for row 0 is then true.
    return (this.getMyPersonalityId(type) || (PLAIN[type] ?? 0)) === refId;
  }

  isNewPersonalityByType(type: Kind) {
    return !!this.newMarks.get(type)?.length;
  }

  isNewTitle() {
    return this.isNewPersonalityByType(net.CmdPlayerPersonalityType.designation);
  }

  getDesignationInfo(refId: number) {
    return this.designations.get(refId);
  }

  private onPlayerBc(push: net.CmdPlayerBC) {
    this.applyAttrs(push.attr);
    this.sendNotification(CmdCode.PlayerBc, push);
  }

  /** What has become different in his record is told as if it came now. */
  override async catchUp() {
    // Both run at the same time, and the record is touched only after both have succeeded; if one
    // fails, nothing below happens.
    const [{ attr, playerPersonality }] = await Promise.all([
      NetClient.it.send(CmdCode.PlayerGetAttrs),
      super.catchUp(),
    ]);
    const { player } = GlobalData;
    // Nobody goes without a head: where none is told, he keeps his.
    if (playerPersonality.length) player.playerPersonality = playerPersonality;
    // Has to be compared before `onPlayerBc` overwrites the old values. Where the record has 10
    // and the answer 12, the attribute is news; with 10 in both, or with a key that the record
    // lacks, it is left out.
    const news = attr.filter(one => one.key in player && attrValue(one) !== player[one.key as keyof typeof player]);
    if (news.length) this.onPlayerBc(new net.CmdPlayerBC({ attr: news }));
  }

  /** An attribute that bears the name of a field of the player's record changes that field. */
  private applyAttrs(attrs: net.CmdAttr[]) {
    // An empty record serves as the list of field names. The own player is not asked, because a
    // name that only `Player` adds must not count as a field.
    const fields = new net.CmdPlayerVO();
    for (const attr of attrs) {
      const value = attrValue(attr);
      this.attrs.set(attr.key, value);
      if (attr.key in fields) Object.assign(GlobalData.player, { [attr.key]: value });
    }
  }

  /** The server has said what is worn now. */
  wear(worn: net.CmdPlayerPersonality) {
    // Keeps one entry for each kind: with frame 3 and designation 8 worn, designation 9 leaves 3
    // and 9, and row 0 leaves only 3. The list is replaced, not altered, so one fetched earlier
    // stays as it was.
    const others = GlobalData.player.playerPersonality.filter(({ type }) => type !== worn.type);
    GlobalData.player.playerPersonality = worn.refId ? [...others, worn] : others;
  }

  /**
   * An arrow field, since it is handed over without its object and would otherwise lose `this`.
   * The list is complete, so whatever it does not name is dropped.
   */
  private readonly holdDesignations = ({ info }: net.CmdDesignationListRspMsg) => {
    this.designations.clear();
    for (const one of info) this.designations.set(one.refId, one);
  };

  private readonly holdNewMarks = (reply: { newPersonality: net.NewPlayerPersonality[] }) => {
    // Replaces the whole map, so a kind that the reply does not name has no marks afterwards.
    this.newMarks = new Map(reply.newPersonality.map(({ type, newPersonality }) => [type, newPersonality]));
  };

  private onDesignationNewBc(push: net.CmdDesignationNewBC) {
    // Adds to what is held or overwrites the same row; unlike the full list, it leaves the others
    // alone.
    for (const one of push.info) this.designations.set(one.refId, one);
    this.sendNotification(CmdCode.DesignationNewBc, push);
  }

  private onDesignationOverBc(push: net.CmdDesignationOverBC) {
    for (const refId of push.refId) this.designations.delete(refId);
    this.sendNotification(CmdCode.DesignationOverBc, push);
  }

  private onDesignationChangeBc(push: net.CmdDesignationChangeBC) {
    this.wear(push.playerPersonality!);
    this.sendNotification(CmdCode.DesignationChangeBc, push);
  }

  private onNewPlayerPersonalityBc(push: net.CmdNewPlayerPersonalityBC) {
    for (const { type, newPersonality } of push.newPersonality) {
      // Appends to a copy: 3 held and 5 pushed gives 3 and 5. Rows that are already marked are not
      // filtered out, so one pushed twice stands there twice until the marks are replaced.
      this.newMarks.set(type, [...(this.newMarks.get(type) ?? []), ...newPersonality]);
    }
    this.sendNotification(CmdCode.NewPlayerPersonalityBc, push);
  }
}
