/*
 * Requests one feature of another player's records per message and copies each reply into the
 * shared `PInfoM`. The reply handlers are registered in `init`, so it has to run before a request
 * can have any effect here. All but the gear handler go through `ofViewed`, which compares the
 * reply's `UserId` with the player being viewed when the reply arrives. Handlers that raise an
 * event do so after their last write to the model, so a listener can read the new records at once.
 * The `fetching` set in `PInfoM` ties `fetchLine` to `onLine` and decides which event a line's
 * reply raises.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { FuncType } from '#s/m/grade/FuncType';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import type * as msg from '#types/proto';
import { Msg, ProtoId } from '#types/proto';
import { PInfoM } from './PInfoM';

/**
 * `as const` keeps the ids as literal types, so that a key built in `onCompanions`, such as
 * `ZV3_Skin`, is checked against the reply's fields.
 */
const COMPANIONS = [1, 2, 3, 4, 5] as const;

/** A handler that drops a late reply about an earlier player. */
const ofViewed =
  <Reply extends { UserId: number }>(store: (model: PInfoM, reply: Reply) => void) =>
  (reply: Reply) => {
    // The viewed id is read at arrival, not when the request went out. If the viewer moves from
    // player 7 to player 9, a late reply for 7 is neither stored nor announced.
    if (reply.UserId === PInfoM.I.userId) store(PInfoM.I, reply);
  };

/** Asks for another player's records, a feature at a time, and stores the replies in `PInfoM`. */
export class PInfoN extends NetBse {
  static get I(): PInfoN {
    return single(PInfoN);
  }

  override init(): void {
    // Methods are handed over unbound here, so `this` is not the instance when they run. A handler
    // wrapped this way must work from its `model` argument and must not touch `this`.
    this.hear(ProtoId.S2COwnerInfo_ID, ofViewed(this.onCard));
    // Registered without `ofViewed`, because the event has to go out for players who are not being
    // viewed too; the handler checks the id itself.
    this.hear(ProtoId.S2COtherInfoEquip_ID, (gear) => this.onGear(gear));
    this.hear(ProtoId.S2COtherInfoPet_ID, ofViewed(this.onPets));
    this.hear(ProtoId.S2COtherInfoFV_ID, ofViewed(this.onLooks));
    this.hear(ProtoId.S2COtherInfoGradeInfo_ID, ofViewed(this.onLine));
    this.hear(ProtoId.S2COtherTotemInfo_ID, ofViewed(this.onTotems));
    this.hear(ProtoId.S2COtherPetAInfo_ID, ofViewed(this.onFairies));
    this.hear(ProtoId.S2COtherKidsInfo_ID, ofViewed(this.onKids));
    this.hear(ProtoId.S2COtherYanJiaInfo_ID, ofViewed(this.onMecha));
    this.hear(ProtoId.S2COtherHeroInfo_ID, ofViewed(this.onHeroes));
    this.hear(ProtoId.S2COtherAlienInfo_ID, ofViewed(this.onAliens));
    this.hear(ProtoId.S2COtherBeastInfo_ID, ofViewed(this.onBeasts));
    this.hear(ProtoId.S2COtherZorvanInfo_ID, ofViewed(this.onCompanions));
    this.hear(ProtoId.S2COtherSwordSoulInfo_ID, ofViewed(this.onSouls));
    this.hear(ProtoId.S2COtherTTTeamInfo_ID, ofViewed(this.onTeams));
  }

  /**
   * Leaves `fetching` alone, so unless `fetchLine` has marked the same line, the reply raises
   * `On_Info_Grade`.
   */
  C2SOtherInfoGradeInfo(TargetPlayerId: number, GradeId: number): void {
    this.send(ProtoId.C2SOtherInfoGradeInfo_ID, { GradeId, TargetPlayerId });
  }

  /** Only stores the line: the pages answer `On_Info_Grade` by opening its panel. */
  fetchLine(TargetPlayerId: number, GradeId: number): void {
    const { fetching } = PInfoM.I;
    if (!fetching.has(GradeId)) this.C2SOtherInfoGradeInfo(TargetPlayerId, GradeId);
    fetching.add(GradeId);
  }

  C2SOtherTotemInfo(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherTotemInfo_ID, { TargetPlayerId });
  }

  C2SOtherTPetA(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherPetAInfo_ID, { TargetPlayerId });
  }

  C2SOtherKidsInfo(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherKidsInfo_ID, { TargetPlayerId });
  }

  C2SOtherYanJiaInfo(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherYanJiaInfo_ID, { TargetPlayerId });
  }

  C2SOtherHeroInfo(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherHeroInfo_ID, { TargetPlayerId });
  }

  C2SOtherAlienInfo(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherAlienInfo_ID, { TargetPlayerId });
  }

  C2SOtherBeastInfo(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherBeastInfo_ID, { TargetPlayerId });
  }

  C2SOtherZorvanInfo(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherZorvanInfo_ID, { TargetPlayerId });
  }

  C2SOtherSwordSoulInfo(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherSwordSoulInfo_ID, { TargetPlayerId });
  }

  C2SOtherTTTeamInfo(TargetPlayerId: number): void {
    this.send(ProtoId.C2SOtherTTTeamInfo_ID, { TargetPlayerId });
  }

  /**
   * A card with a non-zero `Tag` is ignored, even when it is about the viewed player.
   */
  private onCard(model: PInfoM, card: msg.S2COwnerInfo): void {
    if (!card.Tag) model.setUser(card);
  }

  /** The chat and the rankings also ask what somebody wears, without viewing them. */
  private onGear(gear: msg.S2COtherInfoEquip): void {
    if (gear.UserId === PInfoM.I.userId) PInfoM.I.equip(gear);
    E.I.onE(EId.On_OtherInfoEquip, gear);
  }

  private onPets(model: PInfoM, reply: msg.S2COtherInfoPet): void {
    model.pet(reply);
    E.I.onE(EId.On_Info_Pet);
  }

  /**
   * Raises no event of its own, unlike the other handlers that store a feature.
   */
  private onLooks(model: PInfoM, reply: msg.S2COtherInfoFV): void {
    model.allFv(reply);
  }

  private onLine(model: PInfoM, reply: msg.S2COtherInfoGradeInfo): void {
    model.setUserGrade(reply);
    model.setUserSkinInfo(reply.SkinInfo);
    // `gSkinId` of the line falls back on this skin when the model lists no skin for the line's
    // appearance.
    model.lineOf(reply.GradeId).setGdSkin(reply.CurSkinId);
    model.setGradeEqp(reply.Equips);
    model.UserAllSkinExtUp(reply.ZSData);
    // `delete` both clears the mark and tells whether there was one. A line asked for by
    // `fetchLine` gets the quiet event without the reply, and any other gets the event that opens
    // its panel.
    if (model.fetching.delete(reply.GradeId)) E.I.onE(EId.On_Info_Line);
    else E.I.onE(EId.On_Info_Grade, reply);
  }

  private onTotems(model: PInfoM, reply: msg.S2COtherTotemInfo): void {
    model.setTotemInfo(reply.TotemInfos);
    E.I.onE(EId.On_Info_Totem, reply);
  }

  private onFairies(model: PInfoM, reply: msg.S2COtherPetAInfo): void {
    model.setAllFairInfo(reply);
    model.setUserSkinInfo(reply.SkinInfo);
    model.UserAllSkinExtUp(reply.PetASXData);
    E.I.onE(EId.On_Info_PetA);
  }

  private onKids(model: PInfoM, reply: msg.S2COtherKidsInfo): void {
    model.setKids(reply);
    model.setUserSkinInfo(reply.SkinInfo);
    model.UserAllSkinExtUp(reply.KidsQNData);
    E.I.onE(EId.On_Ref_FBboy);
  }

  private onMecha(model: PInfoM, reply: msg.S2COtherYanJiaInfo): void {
    model._yjId = reply.YanJiaId;
    model.lineOf(FuncType.YanJa).setGdSkin(reply.YanJiaSkinId);
    model.setGradeEqp(reply.Equips);
    model.setUserSkinInfo(reply.YanJiaSkinInfo);
    model.UserAllSkinExtUp(reply.ZJData);
    // With no equipment records, the empty object leaves both fields undefined instead of
    // throwing.
    const { SoldierSoulDrug, SoldierSoulSkillLev } = reply.EquipAllData.at(0) ?? {};
    // The reply's own `SoldierSouls` wins; without it, a message is built from the two fields of
    // the first equipment record.
    model.BHGetData =
      reply.SoldierSouls ?? new Msg.S2CGetYanJiaSoldierSoulData({ SoldierSoulDrug, SoldierSoulSkillLev });
    // The first record, already used above as the fallback source, is stored here with the rest.
    for (const record of reply.EquipAllData) model.sEquipData(record);
    E.I.onE(EId.On_Ref_YanJia);
  }

  private onHeroes(model: PInfoM, reply: msg.S2COtherHeroInfo): void {
    model.sHeroList(reply);
    model.setGradeEqp(reply.Equips);
    model.UserAllSkinExtUp(reply.HeroWSData);
    model.setUserSkinInfo(reply.SkinInfo);
    for (const record of reply.EquipAllData) model.sEquipData(record);
    // Listeners get the number of developed heroes, which is 0 for an empty list.
    E.I.onE(EId.On_Ref_Hero, reply.PlayerHeroDevelop.length);
  }

  private onAliens(model: PInfoM, reply: msg.S2COtherAlienInfo): void {
    model.setRahiData(reply);
    E.I.onE(EId.On_Ref_Alien);
  }

  private onBeasts(model: PInfoM, { Beasts, Equips }: msg.S2COtherBeastInfo): void {
    for (const beast of Beasts) model.setBeast(beast);
    model.setGradeEqp(Equips);
    E.I.onE(EId.On_Ref_Beast);
  }

  private onCompanions(model: PInfoM, reply: msg.S2COtherZorvanInfo): void {
    model.ghosts.setData({ ZorvanList: reply.ZorvanList, BattleId: 0 });
    model.UserAllSkinExtUp(reply.ZVHSData);
    model.setGradeEqp(reply.Equips);
    model.setActSkill(reply.ActiveSkills);
    // Ids start at 1 but the two line tables at index 0: companion 3 takes its skin line from
    // index 2 and its skins from `ZV3_Skin` and `LW3_Skin`.
    for (const id of COMPANIONS) {
      model.lineOf(ZORVAN_SKINS[id - 1]).setGdSkin(reply[`ZV${id}_Skin`]);
      model.lineOf(ZORVAN_WEAPONS[id - 1]).setGdSkin(reply[`LW${id}_Skin`]);
      model.setUserSkinInfo([...reply[`ZV${id}_SkinInfo`], ...reply[`LW${id}_SkinInfo`]]);
    }
    E.I.onE(EId.On_Ref_Ghost);
  }

  private onSouls(model: PInfoM, { SwordSouls, Equips }: msg.S2COtherSwordSoulInfo): void {
    model.storeSword(SwordSouls);
    model.setGradeEqp(Equips);
    E.I.onE(EId.On_Ref_Sword);
  }

  private onTeams(model: PInfoM, { Sets }: msg.S2COtherTTTeamInfo): void {
    // Entries are split by their `Team` number, and one that is neither 1 nor 2 lands in no team.
    const [team1, team2] = [1, 2].map((team) => Sets.filter(({ Team }) => Team === team));
    // No sets at all gives null. Sets for team 1 alone still give an object, with `team2` as an
    // empty array.
    model.otherTTTeamInfo = Sets.length > 0 ? { team1, team2 } : null;
    E.I.onE(EId.On_Info_Teams);
  }
}
