import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type MessageId, Msg, ProtoId } from '#types/proto';
import { SYGXZDM } from '../SYGXZDM';
import { showJavaRewardToast } from '../showJavaRewardToast';
import { type SYACT_TYPE, SYNotType } from './kinds';
import { SYFBM } from './SYFBM';

/** The requests and replies of the dungeon bosses. Most replies are heard only while the player is inside. */
export class SYFBN extends NetBse {
  static get I(): SYFBN {
    return single(SYFBN);
  }

  private forget: (() => void)[] = [];

  override init(): void {
    this.hearDone(ProtoId.J2CSZZoneEnter_ID, (reply) => SYFBM.I.entered(reply));
    this.hear(ProtoId.J2CSZZoneSelf_ID, (self) => SYFBM.I.setSelf(self));
    const results = SYGXZDM.I;
    this.hear(ProtoId.J2CSZZoneAch_ID, ({ Achs }) => results.setAchievements(Achs));
    this.hear(ProtoId.J2CSZZoneRank_ID, (rank) => results.setRank(rank));
    this.hearDone(ProtoId.J2CSZZoneAchPrize_ID, ({ Prize }) => showJavaRewardToast(Prize));
    this.hearDone(ProtoId.J2CSZZoneRankPrize_ID, ({ Prize }) => showJavaRewardToast(Prize));
  }

  private hearInside<Reply>(id: MessageId<Reply>, take: (reply: Reply) => void): void {
    this.forget.push(this.hear(id, take));
  }

  /** The map's scene calls these two as it comes and goes. */
  initEvent(): void {
    this.removeEvent();
    const dungeon = SYFBM.I;
    this.hearInside(
      ProtoId.J2CSZZonePlayers_ID,
      ({ Site, Players }) => Site === dungeon.MySite && dungeon.setPlayers(Players),
    );
    this.hearInside(ProtoId.J2CSZZoneCounts_ID, ({ Counts, Online }) => dungeon.setSiteCounts(Counts, Online));
    this.hearInside(ProtoId.J2CSZZoneOtherMove_ID, (move) => dungeon.otherPlayerMove(move));
    this.hearInside(ProtoId.J2CSZZonePlayerHp_ID, ({ UserId, Hp }) => dungeon.setPlayerHp(UserId, Hp));
    this.hearInside(ProtoId.J2CSZZoneFight_ID, (fight) => E.I.onE(EId.On_SYFB_PVPBatInfo, fight));
    this.hearInside(ProtoId.J2CSZZoneBoss_ID, (boss) => dungeon.boss.setBossOcuppy(boss));
    this.hearInside(ProtoId.J2CSZZoneDamage_ID, ({ Damages, All }) => {
      if (All) dungeon.ranks.setAll(Damages);
      else for (const damage of Damages) dungeon.ranks.udpateDamage(damage);
    });
    this.hearInside(ProtoId.J2CSZZoneViolent_ID, ({ Time }) => {
      dungeon.rageTime = Time;
      if (Time) E.I.onE(EId.On_SYFB_BOSS_ViolentNot, Time);
      else E.I.onE(EId.On_SYFB_BOSS_DoViolent);
    });
    this.hearInside(ProtoId.J2CSZZoneNotice_ID, (notice) => dungeon.setSYNotlice(SYNotType.ply, notice));
    this.hearInside(ProtoId.J2CSZZoneBossOver_ID, () => {
      dungeon.boss.boss_hp = 0;
      E.I.onE(EId.On_SYFB_BOSS_NOT);
    });
  }

  removeEvent(): void {
    for (const forget of this.forget) forget();
    this.forget = [];
  }

  c_C2JSZZoneEnter(): boolean {
    return this.ask(ProtoId.C2JSZZoneEnter_ID);
  }

  c_C2JSZZoneLeave(done: () => void): boolean {
    return this.ask(ProtoId.C2JSZZoneLeave_ID, {}, { done });
  }

  /** A refused move ends with `On_SYFB_MoveResult` too, as a cancelled one. */
  c_C2JSZZoneMove(Site: number): boolean {
    const tell = (isCancelled: boolean, answer = new Msg.J2CSZZoneMove()) => {
      answer.player ??= new Msg.SZZonePlayer();
      answer.TargetSite ||= Site;
      E.I.onE(EId.On_SYFB_MoveResult, answer, isCancelled);
    };
    const request = { Site };
    return this.ask(ProtoId.C2JSZZoneMove_ID, request, {
      done: (answer) => tell(false, answer),
      refused: () => tell(true),
    });
  }

  /** The boss is 0. A blow that nobody has tapped for is `quiet`. */
  c_C2JSZZoneAttack(UserId: number, quiet = false): boolean {
    const request = { UserId };
    return this.ask(ProtoId.C2JSZZoneAttack_ID, request, {
      quiet,
      done: (answer) => {
        if (!answer.TargetId) SYFBM.I.setLastDamage(answer.Damage);
        E.I.onE(EId.On_SYFB_AttackResult, answer, answer.TargetId);
      },
      refused: (tag) => E.I.onE(EId.On_SYFB_AttackFailOrError, tag),
    });
  }

  c_C2JSZZoneRankPrize(Kind: SYACT_TYPE): boolean {
    return this.ask(ProtoId.C2JSZZoneRankPrize_ID, { Kind });
  }

  c_C2JSZZoneAchPrize(Id: number): boolean {
    return this.ask(ProtoId.C2JSZZoneAchPrize_ID, { Id });
  }

  c_C2JSZZoneRank = (Kind: SYACT_TYPE) => this.send(ProtoId.C2JSZZoneRank_ID, { Kind });

  /** Asks for everybody on the own site. */
  c_C2JSZZonePlayers = () => this.send(ProtoId.C2JSZZonePlayers_ID);
  c_C2JSZZoneCounts = () => this.send(ProtoId.C2JSZZoneCounts_ID);
}
