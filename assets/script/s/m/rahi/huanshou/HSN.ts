import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type CommonType, type HSData, ProtoId } from '#types/proto';
import { RahiFn } from '../ids';
import { HSM } from './HSM';

/** The messages of the illusion beasts, their eggs, their domain skills and their codex. */
export class HSN extends NetBse {
  static get I(): HSN {
    return single(HSN);
  }

  override init(): void {
    const bus = E.I;
    const model = HSM.I;
    const takeBeast = ({ Data }: { Data?: HSData | null }) => {
      if (!Data) return;
      model.store(Data);
      bus.onE(EId.On_SingleHSData, Data);
    };

    this.addEach([EId.On_Login_Success, EId.On_Role_LevelUp], this.askForBadges);
    this.relay(ProtoId.S2CHSData_ID, EId.On_HSData, ({ HSData, BagSize, BagAddCost, BreedTime }) => {
      model.HSData = HSData;
      model.BagSize = BagSize;
      model.BagAddCost = BagAddCost;
      model.BreedTime = BreedTime;
    });
    this.relay(ProtoId.S2CHSLev_ID, EId.On_HSData, takeBeast);
    this.relay(ProtoId.S2CHSELev_ID, EId.On_HSData, takeBeast);
    this.relay(ProtoId.S2CHSSELev_ID, EId.On_HSData, takeBeast);
    this.relay(ProtoId.S2CHSAttach_ID, EId.On_HSData, ({ Id }) => MsgToast.Show(Id ? '附体成功' : '已解除附体'));
    this.relay(ProtoId.S2CHSRefine_ID, EId.On_HSData, ({ Ids }) => {
      model.HSData = model.HSData.filter(({ Id }) => !Ids.includes(Id));
    });
    this.relay(ProtoId.S2CHSBagAdd_ID, EId.On_HSData, ({ BagSize, BagAddCost }) =>
      Object.assign(model, { BagSize, BagAddCost }),
    );
    this.relay(ProtoId.S2CHSHatch_ID, EId.On_HSData, ({ HSData }) => {
      for (const beast of HSData) model.store(beast);
      if (model.HSXGJDState) MsgToast.Show(`孵化出${HSData.length}只幻兽`);
      else model.HSGetListFn(HSData);
    });
    this.relay(ProtoId.S2CHSBreed_ID, EId.On_HSData, ({ BreedTime }) => {
      model.BreedTime = BreedTime;
    });
    this.relay(ProtoId.S2CHSSkillStudy_ID, EId.On_HSData, (reply) => {
      takeBeast(reply);
      bus.onE(EId.On_HSSkillStudy, reply.Data?.Id ?? 0, reply.Skill);
    });
    this.relay(ProtoId.S2CHSSkillLock_ID, EId.On_HSData, (reply) => {
      const skill = model.gHSDataById(reply.Id)?.SkillStudy.find(({ SkillId }) => SkillId === reply.Skill);
      if (skill) skill.Lock = reply.State;
    });
    this.relay(ProtoId.S2CHSSkillRecove_ID, EId.On_HSData, () => bus.onE(EId.On_HSSkillRecove));

    this.hear(ProtoId.S2CHSPhotoBook_ID, (reply) => {
      model.codex.clear();
      for (const entry of reply.HSPhotoBookData) model.codex.set(entry.Id, entry);
      bus.onE(EId.On_TuJianList, reply);
    });
    this.relay(ProtoId.S2CHSPhotoBookActive_ID, EId.On_HSData, ({ Data }) => {
      if (!Data) return;
      model.codex.set(Data.Id, Data);
      bus.onE(EId.On_HSPhotoBookActive, Data);
    });
    this.relay(ProtoId.S2CHSPhotoBookStar_ID, EId.On_HSData, (reply) => {
      const entry = model.codex.get(reply.Id);
      if (entry) {
        entry.Star = reply.Star;
        entry.Fv = reply.Fv;
      }
      bus.onE(EId.On_PhotoBookStar, reply);
    });
  }

  s_hsData(): void {
    this.send(ProtoId.C2SHSData_ID);
  }

  s_HSLev(Id: number): void {
    this.ask(ProtoId.C2SHSLev_ID, { Id }, { repeats: true });
  }

  s_HSELev(Id: number): void {
    this.ask(ProtoId.C2SHSELev_ID, { Id }, { repeats: true });
  }

  s_HSSELev(Id: number): void {
    this.ask(ProtoId.C2SHSSELev_ID, { Id }, { repeats: true });
  }

  /** 0 takes the attached beast off. */
  s_attach(Id: number): void {
    this.ask(ProtoId.C2SHSAttach_ID, { Id });
  }

  s_refine(Ids: number[]): void {
    this.ask(ProtoId.C2SHSRefine_ID, { Ids });
  }

  s_bagAdd(): void {
    this.ask(ProtoId.C2SHSBagAdd_ID);
  }

  s_hatch(EggId: number, Count: number): void {
    this.ask(ProtoId.C2SHSHatch_ID, { EggId, Count });
  }

  s_breed(Ids: number[]): void {
    this.ask(ProtoId.C2SHSBreed_ID, { Ids });
  }

  s_SkillStudy(Id: number, ItemId: number): void {
    this.ask(ProtoId.C2SHSSkillStudy_ID, { Id, ItemId });
  }

  s_SkillLock(Id: number, Skill: number, State: number): void {
    this.ask(ProtoId.C2SHSSkillLock_ID, { Id, Skill, State });
  }

  r_SkillRecove(Books: CommonType[]): void {
    this.ask(ProtoId.C2SHSSkillRecove_ID, { Books });
  }

  s_tuJian(): void {
    this.send(ProtoId.C2SHSPhotoBook_ID);
  }

  s_tuJianAct(Id: number): void {
    this.ask(ProtoId.C2SHSPhotoBookActive_ID, { Id });
  }

  s_tujianStar(Id: number): void {
    this.ask(ProtoId.C2SHSPhotoBookStar_ID, { Id }, { repeats: true });
  }

  /** The lobby's badge and the line-up's fight value need these before the window has been opened. */
  private askForBadges(): void {
    if (!HSM.I.BagSize && OpenLmtM.isOpen(RahiFn.illusion)) this.s_hsData();
    if (!HSM.I.codex.size && OpenLmtM.isOpen(RahiFn.codex)) this.s_tuJian();
  }
}
