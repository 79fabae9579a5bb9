import type { Node, Prefab } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { isOnInstance } from '#m/map/units/dressing';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { loadPrefab, maxTry, placeInstance } from '#m/ui/createUi';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import type { Outcomes } from '#m/ui/OpenRequests';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { RDM } from '#s/m/redDot/RDM';
import { SectM } from '#s/m/sect/SectM';
import type * as Wire from '#types/proto';
import { type ItemInfo, type MessageId, type Pet2, type PetDevourGroup, ProtoId, type RequestId } from '#types/proto';
import { SLOT_MARK } from './awaken/awakenCosts';
import { LIST_FULL_TEXT, PetBadge, PetFn } from './ids';
import { PetM } from './PetM';
import type { TotemArranging } from './totem/ids';
import { keepGear, keepTotem } from './totem/totemRules';

type Carrier = { Pet2?: Pet2 | null };
/** The whole record of a totem, or only what has changed. */
type TotemReply = { Info?: Wire.TotemInfo | null; TotemId?: number; Gear?: number };

const TALENTS = ['ATalent', 'DTalent', 'HTalent'] as const;

const asRewards = (items: ItemInfo[]) => items.map(({ ItemId, ItemNum }) => ({ Itemid: ItemId, Itemnum: ItemNum }));
const nameOf = (pet: Pet2) => PetM.I.petCfg(pet.IId)?.Name ?? '';

/** The pets' requests and replies, and the queue of the new-pet popup. */
export class PetN extends NetBse {
  static get I(): PetN {
    return single(PetN);
  }

  protected override readonly isQuiet = true;

  /** The groups of new pets that wait for their popup; the first is on screen while `HCPetState` holds. */
  readonly curHCPet: Pet2[][] = [];
  HCPetState = false;
  private bFullTip = false;
  private fullBox: MsgBox | null = null;
  /** By reply: the request that is out, with its main pet as it was and the pets that it pays. */
  private readonly paying = new Map<MessageId, { before: Pet2; paid: string[] }>();

  override init(): void {
    const { S2CPet2LevelUp_ID, S2CPet2GrowUp_ID, S2CPet2Reborn_ID, S2CPet2Nick_ID, S2CPet2SkillLock_ID } = ProtoId;
    const { S2CRetrieveSkill_ID, S2CPet2UnDevour_ID, S2CPetEvolution_ID, S2CGetRandSysPet2_ID } = ProtoId;
    for (const id of [
      S2CPet2LevelUp_ID,
      S2CPet2GrowUp_ID,
      S2CPet2Reborn_ID,
      S2CPet2Nick_ID,
      S2CPet2SkillLock_ID,
      S2CRetrieveSkill_ID,
      S2CPet2UnDevour_ID,
      S2CPetEvolution_ID,
      S2CGetRandSysPet2_ID,
    ]) {
      this.hearDone(id, ({ Pet2 }) => this.change([Pet2]));
    }
    this.hearDone(ProtoId.S2CAllPet2_ID, ({ Pet2 }) => PetM.I.allpet(Pet2));
    this.hearDone(ProtoId.S2CUnlockNewPet2_ID, this.S2CUnlockNewPet2);
    this.hearDone(ProtoId.S2CPetListFullTips_ID, this.S2CPetListFullTips);
    this.hearDone(ProtoId.S2CPet2Info_ID, this.s_S2CPet2Info);
    this.hearDone(ProtoId.S2CPet2Lock_ID, this.S2CPet2Lock);
    this.hearDone(ProtoId.S2CPet2BattlePos_ID, this.S2CPet2BattlePos);
    this.hearDone(ProtoId.S2CRemPet2Mark_ID, ({ Id }) => this.patch(Id, { IsNew: 0 }) && E.I.onE(EId.On_PetAttrChg));
    this.hearDone(ProtoId.S2CPet2RaiseUp_ID, this.S2CPet2RaiseUp);
    this.hearDone(ProtoId.S2CPet2TalentUp_ID, this.S2CPet2TalentUp);
    this.hearDone(ProtoId.S2CPet2SkillBook_ID, this.S2CPet2SkillBook);
    this.hearDone(ProtoId.S2CPet2Compose_ID, this.S2CPet2Compose);
    this.hearDone(ProtoId.S2CPet2Exchange_ID, ({ Id, Pet2 }) => this.change([Pet2], Id === Pet2?.Id ? [] : [Id]));
    this.hearDone(ProtoId.S2CGetPet2Chip_ID, ({ Chips }) => E.I.onE(EId.On_PetChp, Chips));
    this.hearDone(ProtoId.S2CPet2Devour_ID, this.S2CPet2Devour);
    this.hearDone(ProtoId.S2COneKeyPet2Devour_ID, ({ Pets, Ids }) => {
      this.change(Pets, Ids, () => E.I.onE(EId.On_KeyPet2Devour));
    });
    this.hearDone(ProtoId.S2CPet2GiveUp_ID, this.S2CPet2GiveUp);
    this.hearDone(ProtoId.S2CBatchPet2GiveUp_ID, this.sGiveUp);
    this.hearDone(ProtoId.S2CPet2Reset_ID, this.sReset);
    this.hearDone(ProtoId.S2CPetAwaken_ID, this.r_petAwk);
    this.hearDone(ProtoId.S2CPetExchange_ID, (reply) =>
      this.change(reply.Pets, [], () => E.I.onE(EId.On_PetAwkExcha, reply)),
    );
    this.hearDone(ProtoId.S2CPetAwakenBackPets_ID, EId.On_PetAwkBackCost);
    this.hearDone(ProtoId.S2CPetAwakenBack_ID, this.r_petAwkBack);
    this.hearTotems();
    this.addE(EId.On_FinishPetShow, this.checkShowFullTip);
  }

  // Requests

  C2SPet2Lock(Id: string, Lock: number): void {
    this.ask(ProtoId.C2SPet2Lock_ID, { Id, Lock }, { repeats: true });
  }

  /** Position 0 takes the pet out of battle. */
  p2BtPs(Id: string, Pos: number): void {
    this.ask(ProtoId.C2SPet2BattlePos_ID, { Id, Pos }, { repeats: true });
  }

  C2SPet2GiveUp(Id: string, outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2SPet2GiveUp_ID, { Id }, outcomes);
  }

  /** One wash. */
  C2SPet2RaiseUp(Id: string, ItemId: number, AutoBuy: number, outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2SPet2RaiseUp_ID, { Id, ItemId, AutoBuy }, { repeats: true, ...outcomes });
  }

  p2LvUp(Id: string, ItemId: number, Count: number, outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2SPet2LevelUp_ID, { Id, ItemId, Count }, { repeats: true, ...outcomes });
  }

  C2SPet2Reborn(Id: string, reborn: (pet: Pet2) => void): void {
    this.ask(ProtoId.C2SPet2Reborn_ID, { Id }, { done: ({ Pet2 }) => Pet2 && reborn(Pet2) });
  }

  C2SPet2SkillBook(Id: string, ItemId: number): void {
    this.ask(ProtoId.C2SPet2SkillBook_ID, { Id, ItemId });
  }

  C2SPet2SkillLock(Id: string, SkillId: number, Lock: number): void {
    this.ask(ProtoId.C2SPet2SkillLock_ID, { Id, SkillId, Lock });
  }

  C2SPet2SkillRecycle(Books: ItemInfo[], recycled: () => void): void {
    const done = ({ ItemInfo: items }: Wire.S2CPet2SkillRecycle) => {
      Views.Reward1.Show(asRewards(items), true);
      recycled();
    };
    this.ask(ProtoId.C2SPet2SkillRecycle_ID, { Books }, { done });
  }

  C2SPetEvolution(Id: string, evolved: (pet: Pet2) => void, outcomes?: Outcomes<unknown>): void {
    const done = ({ Pet2 }: Carrier) => Pet2 && evolved(Pet2);
    this.ask(ProtoId.C2SPetEvolution_ID, { Id }, { done, repeats: true, ...outcomes });
  }

  C2SPet2Reset(Id: string): void {
    this.ask(ProtoId.C2SPet2Reset_ID, { Id });
  }

  /** The reply does not name what comes back, so `returns` is what the player is then shown. */
  C2SPet2UnDevour(Id: string, returns: ItemInfo[]): void {
    const done = () => Views.Reward1.Show(asRewards(returns), true);
    this.ask(ProtoId.C2SPet2UnDevour_ID, { Id }, { done });
  }

  C2SBatchPet2GiveUp(Ids: string[], outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2SBatchPet2GiveUp_ID, { Ids }, outcomes);
  }

  C2SPetExchange(Id: string, IId: number): void {
    this.ask(ProtoId.C2SPetExchange_ID, { Id, IId });
  }

  /** Asks what undoing the awakening would give back. */
  C2SPetAwakenBackPets(Id: string): void {
    this.send(ProtoId.C2SPetAwakenBackPets_ID, { Id });
  }

  C2SPetAwakenBack(Id: string, outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2SPetAwakenBack_ID, { Id }, outcomes);
  }

  /** Makes a pet of its fragments. */
  p2Sk(IId: number, outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2SUnlockNewPet2_ID, { IId }, { repeats: true, ...outcomes });
  }

  GetChp(): void {
    this.send(ProtoId.C2SGetPet2Chip_ID);
  }

  RePMak(Id: string): void {
    this.send(ProtoId.C2SRemPet2Mark_ID, { Id });
  }

  C2SPet2Devour(MainId: string, Ids: string[], Type = 0): void {
    this.askPaying(ProtoId.C2SPet2Devour_ID, { MainId, Ids, Type }, MainId, Ids);
  }

  C2SPetAwaken(Id: string, Materials: string): void {
    const paid = Materials.split('|').filter((id) => !id.startsWith(SLOT_MARK));
    this.askPaying(ProtoId.C2SPetAwaken_ID, { Id, Materials }, Id, paid);
  }

  /** A long list goes in parts; the reply follows the last, whose `More` is 0. */
  C2SOneKeyPet2Devour(Groups: PetDevourGroup[], More: number): void {
    const request = ProtoId.C2SOneKeyPet2Devour_ID;
    if (!More) this.ask(request, { Groups, More });
    else if (!this.isAsking(request)) this.send(request, { Groups, More });
  }

  s_totemNotice(): void {
    this.send(ProtoId.C2STotemPetPassiveNotice_ID);
  }

  s_ToteHelpChange(lend?: string | null, takeBack?: string | null): void {
    const change = { UpPetId: lend ?? '', DownPetId: takeBack ?? '' };
    this.ask(ProtoId.C2STotemHelpPetChange_ID, change);
  }

  s_toteUnlcok(TotemId: number, outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2STotemUnlock_ID, { TotemId }, outcomes);
  }

  /** Without a pet the slot is cleared. */
  s_totePetChange(TotemId: number, Pos: number, PetId = '', OwnerUserId = 0): void {
    this.ask(ProtoId.C2STotemPetChange_ID, { TotemId, Pos, PetId, OwnerUserId });
  }

  s_toteAutoChange(TotemId: number, Type: TotemArranging): void {
    this.ask(ProtoId.C2STotemPetAutoChange_ID, { TotemId, Type });
  }

  s_totemGear(TotemId: number): void {
    this.ask(ProtoId.C2STotemGearUp_ID, { TotemId }, { repeats: true });
  }

  s_famInfo(): void {
    this.send(ProtoId.C2SFamilyInfo_ID);
  }

  // New pets

  /** The new-pet popup calls this when it closes. */
  showNextNewPet(): void {
    if (this.HCPetState) this.curHCPet.shift();
    const [group] = this.curHCPet;
    this.HCPetState = !!group;
    if (group) this.showNewPets(group);
    else E.I.onE(EId.On_FinishPetShow);
  }

  /** A popup that cannot be had makes way for the next group. */
  showNewPets(group: readonly Pet2[]): void {
    const popup = { prefabName: 'p/m/pet/PetGet', parent: GmMgr.I.topUI };
    const fill = (node: Node) => Views.PetGet.of(node)?.setD(group[0], group.length);
    const arrived = (prefab: Prefab) => placeInstance(prefab, { ...popup, callFunc: fill });
    loadPrefab(popup.prefabName, maxTry, arrived, () => this.showNextNewPet());
  }

  /** The park's automatic search goes on when a result closes, and no popup must hold it up. */
  private getPetCrossZoo(pet: Pet2, count: number): void {
    MsgToast.ShowWithColor(`获得宠物${nameOf(pet)}${count > 1 ? `×${count}` : ''}`);
    E.I.onE(EId.On_FightResult_Close);
  }

  private S2CUnlockNewPet2({ Pet2: pets, IsShow }: Wire.S2CUnlockNewPet2): void {
    for (const pet of pets) {
      this.store(pet);
      PetM.I.updatePetTxRed(pet.Id);
    }
    // The automatic search ends below, before the event that this badge hears.
    RDM.I.recheck(PetBadge.Pet_Deploy);
    E.I.onE(EId.On_RedDot_State_Change);
    const species = IsShow ? [] : [...new Set(pets.map(({ IId }) => IId))];
    const groups = species.map((id) => pets.filter(({ IId }) => IId === id));
    const { park, pasture } = SectM.I;
    if (
      groups.length &&
      ((park.aSchF && isOnInstance(MapType.LSY)) || (pasture.aCrsASch && isOnInstance(MapType.KFLSY)))
    ) {
      for (const group of groups) this.getPetCrossZoo(group[0], group.length);
      return;
    }
    this.curHCPet.push(...groups);
    if (groups.length && !this.HCPetState) this.showNextNewPet();
    E.I.onE(EId.On_PetAttrChg);
    E.I.onE(EId.On_UnlockNewPet2);
  }

  private S2CPetListFullTips(): void {
    this.bFullTip = true;
    if (!this.HCPetState) this.checkShowFullTip();
  }

  private checkShowFullTip(): void {
    if (!this.bFullTip) return;
    this.bFullTip = false;
    const func = () => Link.I.To(PetFn.devour);
    const buttons = { btnType: MsgBoxBtnType.Close_Confirm, btnConfirm: { text: '确定', func }, btnClose: { func } };
    MsgBox.Show(Config.I.getMsgC(LIST_FULL_TEXT), buttons, '', (box) => {
      if (this.fullBox?.isValid) this.fullBox.colse();
      this.fullBox = box;
    });
  }

  // Replies

  private s_S2CPet2Info({ Pet2 }: Carrier): void {
    this.change([Pet2], [], () => E.I.onE(EId.On_Pet_Update));
  }

  private S2CPet2Lock({ Id, Lock }: Wire.S2CPet2Lock): void {
    if (!this.patch(Id, { Lock })) return;
    E.I.onE(EId.On_PetAttrChg);
    E.I.onE(EId.On_PetLockPus, Id);
  }

  private S2CPet2BattlePos({ Id, Pos, RestId }: Wire.S2CPet2BattlePos): void {
    if (!this.patch(Id, { B: Pos })) return;
    if (RestId !== Id) this.patch(RestId, { B: 0 });
    this.announce([Id]);
    E.I.onE(EId.On_PetBPos, Pos);
  }

  private S2CPet2RaiseUp({ Pet2: pet }: Carrier): void {
    if (!pet) return;
    this.store(pet);
    E.I.onE(EId.On_PetAttrChg, PetM.I.gPById(pet.Id));
    E.I.onE(EId.On_Red_PetAttrChg_ById, pet.Id);
  }

  private S2CPet2TalentUp({ Type, Pet2: pet }: Wire.S2CPet2TalentUp): void {
    const talent = TALENTS[Type - 1];
    if (!pet || !talent) return;
    const increase = pet[talent] - (PetM.I.gPById(pet.Id)?.[talent] ?? 0);
    this.change([pet], [], () => E.I.onE(EId.On_PetAttrUP, Type, increase));
  }

  private S2CPet2SkillBook({ NewPet, newId }: Wire.S2CPet2SkillBook): void {
    if (!NewPet || !PetM.I.gPById(NewPet.Id)) return;
    this.change([NewPet]);
    E.I.onE(EId.On_PetSkChg, newId);
    E.I.onE(EId.On_PetXueSuc);
  }

  private S2CPet2Compose(reply: Wire.S2CPet2Compose): void {
    reply.NewPet?.S.sort((a, b) => b.I - a.I);
    this.change([reply.NewPet], [reply.Id1, reply.Id2].filter(Boolean), () => E.I.onE(EId.On_Pet2Compose, reply));
  }

  private S2CPet2Devour({ Pet2: after, Type }: Wire.S2CPet2Devour): void {
    if (!after) return;
    const { before, paid } = this.takePayment(ProtoId.C2SPet2Devour_ID, after);
    this.change([after], paid, () => {
      Views.TunSuc.Show([before, after], 0, Type);
      E.I.onE(EId.On_Pet2Devour, [before, after], Type);
    });
  }

  private r_petAwk(reply: Wire.S2CPetAwaken): void {
    if (!reply.Pet2) return;
    const { paid } = this.takePayment(ProtoId.C2SPetAwaken_ID, reply.Pet2);
    this.change([reply.Pet2], paid, () => E.I.onE(EId.On_PetAwken, reply));
  }

  private S2CPet2GiveUp({ Id }: Wire.S2CPet2GiveUp): void {
    MsgToast.ShowWithColor('放生成功');
    Views.PetLnS.I?.selectAfter(Id);
    this.change([], [Id]);
  }

  private sGiveUp({ ItemInfo: items, Ids }: Wire.S2CBatchPet2GiveUp): void {
    if (items.length) Views.Reward1.Show(asRewards(items), true);
    else MsgToast.Show('太可惜了，放生之后什么也没有得到');
    this.change([], Ids);
  }

  private sReset({ ItemInfo: items, Pet2: pet }: Wire.S2CPet2Reset): void {
    if (items.length) Views.Reward1.Show(asRewards(items), true);
    this.change([pet], [], () => pet && PetM.I.petTeamReduce(pet.Id));
    E.I.onE(EId.On_Pet2Reset);
  }

  private r_petAwkBack({ Pets, Items, Pet2: pet }: Wire.S2CPetAwakenBack): void {
    if (Pets.length || Items.length) Views.Reward1.ShowPetItems(Pets, asRewards(Items));
    this.change([...Pets, pet], [], () => {
      if (!pet) return;
      PetM.I.petTeamReduce(pet.Id);
      E.I.onE(EId.On_PetAwkBack, pet);
    });
  }

  private hearTotems(): void {
    this.relay(ProtoId.S2CFamilyInfo_ID, EId.On_PetToTe_SFamy, ({ TotemPets, Members }) => {
      PetM.I.ToteFamData = { TotemPets, Members };
    });
    // What a family lends goes with it.
    this.addE(RoleM.I.getAttrEId('FamilyId'), () => {
      PetM.I.ToteFamData = { TotemPets: [], Members: [] };
      E.I.onE(EId.On_PetToTe_SFamy);
    });
    this.relay(ProtoId.S2CFamilyTotemPetsUpd_ID, EId.On_FamPetToTeUpd, ({ TotemPets }) => {
      PetM.I.ToteFamData.TotemPets = TotemPets;
    });
    this.relay(ProtoId.S2CTotemPetPassiveNoticeStatus_ID, EId.On_PetTotemNotState, ({ Status }) => {
      PetM.I.TotemPushState = Status > 0;
    });
    this.hearTotem(ProtoId.S2CTotemPetChange_ID, () => E.I.onE(EId.On_PetToTeChange));
    this.hearTotem(ProtoId.S2CTotemPetAutoChange_ID, () => E.I.onE(EId.On_PetToTeChange));
    this.hearTotem(ProtoId.S2CTotemUnlock_ID, (reply) => E.I.onE(EId.On_PetToTeUnlock, reply));
    this.hearTotem(ProtoId.S2CTotemGearUp_ID, (reply) => E.I.onE(EId.On_PetTotemGearUp, reply));
    this.hearDone(ProtoId.S2CTotemHelpPetChange_ID, (reply) => {
      const kept = RoleM.I.toteHelpPets.filter((id) => id !== reply.DownPetId && id !== reply.UpPetId);
      RoleM.I.setTotehelpPets(reply.UpPetId ? [...kept, reply.UpPetId] : kept);
      E.I.onE(EId.On_PetToTeHelpChange, reply);
    });
    this.hearDone(ProtoId.S2CTotemPetPassiveNotice_ID, ({ Notices }) => E.I.onE(EId.On_PetTotemNotLi, Notices));
  }

  private hearTotem<Reply extends TotemReply>(id: MessageId<Reply>, tell: (reply: Reply) => void): void {
    this.hearDone(id, (reply) => {
      const { Info, TotemId, Gear = 0 } = reply;
      if (Info) keepTotem(Info);
      else if (TotemId) keepGear(TotemId, Gear);
      tell(reply);
      E.I.onE(EId.On_RedDot_State_Change);
    });
  }

  // Keeping the list

  /** For a request whose reply does not name the pets that it has used up. */
  private askPaying<Q>(request: RequestId<Q>, message: Wire.Sent<Q>, id: string, paid: string[]) {
    const before = PetM.I.newPetById(id);
    if (!before || this.isAsking(request)) return;
    this.paying.set(request, { before, paid: [...paid] });
    this.ask(request, message, { refused: () => this.paying.delete(request) });
  }

  /** After a time-out nobody knows what was paid, so the whole list is fetched again. */
  private takePayment(request: MessageId, after: Pet2): { before: Pet2; paid: string[] } {
    const payment = this.paying.get(request);
    if (payment?.before.Id === after.Id) {
      this.paying.delete(request);
      return payment;
    }
    this.send(ProtoId.C2SAllPet2_ID);
    return { before: PetM.I.newPetById(after.Id) ?? after, paid: [] };
  }

  /** On the wire a position of 0 is no position at all; a pet leaves its own only by `S2CPet2BattlePos`. */
  private store(pet: Pet2): void {
    PetM.I.chAttr(pet.Id, { ...pet, B: pet.B || undefined });
  }

  /** False for a pet that is not held. */
  private patch(id: string, fields: Partial<Pet2>): boolean {
    const pet = PetM.I.gPById(id);
    if (pet) PetM.I.chAttr(id, { ...pet, ...fields });
    return !!pet;
  }

  /** Removes and stores, runs `tell`, and raises the events of a change. */
  private change(stored: (Pet2 | null | undefined)[], removed: string[] = [], tell?: () => unknown): void {
    const pets = stored.filter((pet) => !!pet);
    for (const id of removed) PetM.I.chAttr(id, null);
    for (const pet of pets) this.store(pet);
    tell?.();
    this.announce([...removed, ...pets.map(({ Id }) => Id)]);
  }

  private announce(ids: string[]): void {
    E.I.onE(EId.On_PetAttrChg);
    for (const id of ids) E.I.onE(EId.On_Red_PetAttrChg_ById, id);
  }
}
