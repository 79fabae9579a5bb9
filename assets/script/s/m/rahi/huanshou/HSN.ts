import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type CommonType, type HSData, type MessageId, ProtoId } from '#types/proto';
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
    /** Every success is followed by `On_HSData`. */
    const onDone = <Reply extends { Tag: number }>(id: MessageId<Reply>, take: (reply: Reply) => unknown) =>
      this.hearDone(id, (reply) => {
        take(reply);
        bus.onE(EId.On_HSData);
      });
    const takeBeast = ({ Data }: { Data?: HSData | null }) => {
      if (!Data) return;
      model.store(Data);
      bus.onE(EId.On_SingleHSData, Data);
    };

    this.addEach([EId.On_Login_Success, EId.On_Role_LevelUp], this.askForBadges);
    this.hear(ProtoId.S2CHSData_ID, ({ HSData, BagSize, BagAddCost, BreedTime }) => {
      model.HSData = HSData;
      model.BagSize = BagSize;
      model.BagAddCost = BagAddCost;
      model.BreedTime = BreedTime;
      bus.onE(EId.On_HSData);
    });
    onDone(ProtoId.S2CHSLev_ID, takeBeast);
    onDone(ProtoId.S2CHSELev_ID, takeBeast);
    onDone(ProtoId.S2CHSSELev_ID, takeBeast);
    onDone(ProtoId.S2CHSAttach_ID, ({ Id }) => MsgToast.Show(Id ? '附体成功' : '已解除附体'));
    onDone(ProtoId.S2CHSRefine_ID, ({ Ids }) => {
      model.HSData = model.HSData.filter(({ Id }) => !Ids.includes(Id));
    });
    onDone(ProtoId.S2CHSBagAdd_ID, ({ BagSize, BagAddCost }) => Object.assign(model, { BagSize, BagAddCost }));
    onDone(ProtoId.S2CHSHatch_ID, ({ HSData }) => {
      for (const beast of HSData) model.store(beast);
      if (model.HSXGJDState) MsgToast.Show(`孵化出${HSData.length}只幻兽`);
      else model.HSGetListFn(HSData);
    });
    onDone(ProtoId.S2CHSBreed_ID, ({ BreedTime }) => {
      model.BreedTime = BreedTime;
    });
    onDone(ProtoId.S2CHSSkillStudy_ID, (reply) => {
      takeBeast(reply);
      bus.onE(EId.On_HSSkillStudy, reply.Data?.Id ?? 0, reply.Skill);
    });
    onDone(ProtoId.S2CHSSkillLock_ID, (reply) => {
      const skill = model.gHSDataById(reply.Id)?.SkillStudy.find(({ SkillId }) => SkillId === reply.Skill);
      if (skill) skill.Lock = reply.State;
    });
    onDone(ProtoId.S2CHSSkillRecove_ID, () => bus.onE(EId.On_HSSkillRecove));

    this.hear(ProtoId.S2CHSPhotoBook_ID, (reply) => {
      model.codex.clear();
      for (const entry of reply.HSPhotoBookData) model.codex.set(entry.Id, entry);
      bus.onE(EId.On_TuJianList, reply);
    });
    onDone(ProtoId.S2CHSPhotoBookActive_ID, ({ Data }) => {
      if (!Data) return;
      model.codex.set(Data.Id, Data);
      bus.onE(EId.On_HSPhotoBookActive, Data);
    });
    onDone(ProtoId.S2CHSPhotoBookStar_ID, (reply) => {
      const entry = model.codex.get(reply.Id);
      if (entry) {
        entry.Star = reply.Star;
        entry.Fv = reply.Fv;
      }
      bus.onE(EId.On_PhotoBookStar, reply);
    });
  }

  s_hsData(): void {
    NetMgr.I.sendMessage(ProtoId.C2SHSData_ID, {});
  }

  s_HSLev(Id: number): void {
    this.ask(ProtoId.C2SHSLev_ID, { Id }, ProtoId.S2CHSLev_ID, { repeats: true });
  }

  s_HSELev(Id: number): void {
    this.ask(ProtoId.C2SHSELev_ID, { Id }, ProtoId.S2CHSELev_ID, { repeats: true });
  }

  s_HSSELev(Id: number): void {
    this.ask(ProtoId.C2SHSSELev_ID, { Id }, ProtoId.S2CHSSELev_ID, { repeats: true });
  }

  /** 0 takes the attached beast off. */
  s_attach(Id: number): void {
    this.ask(ProtoId.C2SHSAttach_ID, { Id }, ProtoId.S2CHSAttach_ID);
  }

  s_refine(Ids: number[]): void {
    this.ask(ProtoId.C2SHSRefine_ID, { Ids }, ProtoId.S2CHSRefine_ID);
  }

  s_bagAdd(): void {
    this.ask(ProtoId.C2SHSBagAdd_ID, {}, ProtoId.S2CHSBagAdd_ID);
  }

  s_hatch(EggId: number, Count: number): void {
    this.ask(ProtoId.C2SHSHatch_ID, { EggId, Count }, ProtoId.S2CHSHatch_ID);
  }

  s_breed(Ids: number[]): void {
    this.ask(ProtoId.C2SHSBreed_ID, { Ids }, ProtoId.S2CHSBreed_ID);
  }

  s_SkillStudy(Id: number, ItemId: number): void {
    this.ask(ProtoId.C2SHSSkillStudy_ID, { Id, ItemId }, ProtoId.S2CHSSkillStudy_ID);
  }

  s_SkillLock(Id: number, Skill: number, State: number): void {
    this.ask(ProtoId.C2SHSSkillLock_ID, { Id, Skill, State }, ProtoId.S2CHSSkillLock_ID);
  }

  r_SkillRecove(Books: CommonType[]): void {
    this.ask(ProtoId.C2SHSSkillRecove_ID, { Books }, ProtoId.S2CHSSkillRecove_ID);
  }

  s_tuJian(): void {
    NetMgr.I.sendMessage(ProtoId.C2SHSPhotoBook_ID, {});
  }

  s_tuJianAct(Id: number): void {
    this.ask(ProtoId.C2SHSPhotoBookActive_ID, { Id }, ProtoId.S2CHSPhotoBookActive_ID);
  }

  s_tujianStar(Id: number): void {
    this.ask(ProtoId.C2SHSPhotoBookStar_ID, { Id }, ProtoId.S2CHSPhotoBookStar_ID, { repeats: true });
  }

  /** The lobby's badge and the line-up's fight value need these before the window has been opened. */
  private askForBadges(): void {
    if (!HSM.I.BagSize && OpenLmtM.isOpen(RahiFn.illusion)) this.s_hsData();
    if (!HSM.I.codex.size && OpenLmtM.isOpen(RahiFn.codex)) this.s_tuJian();
  }
}
