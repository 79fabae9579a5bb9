import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { namingLack } from '#s/m/bag/costs';
import { type MessageId, Msg, ProtoId, type S2CSwordZhenStar, type SwordSoulInfo, type SwordZhen } from '#types/proto';
import { SwordM } from './SwordM';

function inlay({ SwordSoulCells }: SwordSoulInfo, CellId: number, ItemId: string): void {
  const cell = SwordSoulCells.find((other) => other.CellId === CellId);
  if (cell) cell.ItemId = ItemId;
  else SwordSoulCells.push(new Msg.SwordSoulCell({ CellId, ItemId }));
}

function addStep({ Tulu }: SwordSoulInfo, soulId: number, by: number): void {
  const entry = Tulu.find(({ k }) => k === soulId);
  if (entry) entry.v += by;
  else Tulu.push(new Msg.IntAttr({ k: soulId, v: by }));
}

/** The requests about sword souls and formations. A reply is stored before it is raised. */
export class SwordN extends NetBse {
  static get I(): SwordN {
    return single(SwordN);
  }

  override init(): void {
    const bus = E.I;
    const onSouls = <Reply extends { Tag: number; Info: SwordSoulInfo | null }>(
      id: MessageId<Reply>,
      tell: (reply: Reply) => void,
      change?: (record: SwordSoulInfo, reply: Reply) => void,
    ) => {
      const store = (reply: Reply) => {
        if (reply.Tag === 0) {
          const record = reply.Info ?? RoleM.I.getSwordSoul() ?? new Msg.SwordSoulInfo();
          if (!reply.Info) change?.(record, reply);
          RoleM.I.setSwordSoul(record);
        }
        tell(reply);
      };
      this.hear(id, store);
    };
    onSouls(
      ProtoId.S2CSwordSoulEquip_ID,
      (reply) => bus.onE(EId.On_S2CSwordSoulEquip, reply),
      (record, { CellId, ItemId }) => inlay(record, CellId, ItemId),
    );
    onSouls(ProtoId.S2CSwordSoulLvUp_ID, (reply) => bus.onE(EId.On_S2CSwordSoulLvUp, reply));
    onSouls(ProtoId.S2CSwordSoulHeCheng_ID, (reply) => bus.onE(EId.On_S2CSwordSoulHeCheng, reply));
    onSouls(ProtoId.S2CSwordSoulResolve_ID, (reply) => bus.onE(EId.On_S2CSwordSoulResolve, reply));
    onSouls(ProtoId.S2CSwordSoulResolveQuality_ID, (reply) => bus.onE(EId.On_S2CSwordSoulResolveQuality, reply));
    onSouls(
      ProtoId.S2CSwordSoulStarUp_ID,
      (reply) => reply.Tag === 0 && bus.onE(EId.On_S2CSwordSoulStarUp, reply),
      (record, { ItemIId }) => addStep(record, ItemIId, 1),
    );
    onSouls(
      ProtoId.S2CSwordSoulStarDown_ID,
      (reply) => bus.onE(EId.On_S2CSwordSoulStarDown, reply),
      (record, { ItemIId }) => addStep(record, ItemIId, -1),
    );
    onSouls(
      ProtoId.S2CSwordSoulStrength_ID,
      (reply) => bus.onE(EId.On_S2CSwordSoulStrength, reply),
      (record, { Level }) => {
        record.StrengthLv = Level;
      },
    );
    this.hear(ProtoId.S2CSwordZhenData_ID, ({ Zhens }) => this.onFormations(Zhens));
    this.hear(ProtoId.S2CSwordZhenStar_ID, (reply) => this.onStep(reply));
    this.hear(ProtoId.S2CSwordZhenGradeUp_ID, (reply) => this.onStep(reply));
    this.hear(ProtoId.S2CSwordZhenActive_ID, (reply) => this.onFormation(reply, true));
  }

  /** Without a soul it takes the slot's soul off. */
  c_C2SSwordSoulEquip(CellId: number, ItemId = ''): void {
    this.ask(ProtoId.C2SSwordSoulEquip_ID, { CellId, ItemId });
  }

  c_C2SSwordSoulLvUp(ItemId: string): void {
    this.ask(ProtoId.C2SSwordSoulLvUp_ID, { ItemId }, { repeats: true });
  }

  c_C2SSwordSoulHeCheng(Id: number, ItemIds: string[], answered: () => void): void {
    const outcomes = { repeats: true, done: answered, refused: answered };
    this.ask(ProtoId.C2SSwordSoulHeCheng_ID, { Id, ItemIds }, outcomes);
  }

  c_C2SSwordSoulResolve(ItemIds: string[]): void {
    this.ask(ProtoId.C2SSwordSoulResolve_ID, { ItemIds });
  }

  c_C2SSwordSoulResolveQuality(Quality: number[], Auto: boolean): void {
    const request = { Quality, Auto };
    this.ask(ProtoId.C2SSwordSoulResolveQuality_ID, request, {
      done: ({ Info }) => {
        const record = RoleM.I.getSwordSoul();
        if (record && !Info) Object.assign(record, { ResolveQuality: Quality, AutoResolve: Auto });
      },
    });
  }

  c_C2SSwordSoulStarUp(ItemIId: number): void {
    this.ask(ProtoId.C2SSwordSoulStarUp_ID, { ItemIId }, { repeats: true });
  }

  c_C2SSwordSoulStarDown(ItemIId: number): void {
    this.ask(ProtoId.C2SSwordSoulStarDown_ID, { ItemIId }, { repeats: true });
  }

  c_C2SSwordSoulStrength(): void {
    this.ask(ProtoId.C2SSwordSoulStrength_ID, {}, { repeats: true });
  }

  c_C2SSwordZhenActive(Id: number): void {
    const { cost } = SwordM.I.jz.conditionOf(Id);
    this.ask(ProtoId.C2SSwordZhenActive_ID, { Id }, namingLack(cost));
  }

  c_C2SSwordZhenStar(Id: number, Count: number): void {
    this.send(ProtoId.C2SSwordZhenStar_ID, { Id, Count });
  }

  c_C2SSwordZhenGradeUp(Id: number): void {
    this.send(ProtoId.C2SSwordZhenGradeUp_ID, { Id });
  }

  private onFormations(records: SwordZhen[]): void {
    SwordM.I.jz.jz_data = records;
    E.I.onE(EId.On_SwrdJZ_UpdateJZ);
  }

  private onStep(reply: S2CSwordZhenStar): void {
    if (reply.Tag) tellRefusal(reply.Tag);
    this.onFormation(reply);
  }

  private onFormation({ Tag, Zhen }: S2CSwordZhenStar, isNew = false): void {
    if (Tag !== 0 || !Zhen) return;
    SwordM.I.jz.store(Zhen);
    E.I.onE(EId.On_SwrdJZ_UpdateJZ);
    if (isNew) E.I.onE(EId.On_SwrdJZ_ActiveSuccess, Zhen.Id);
  }
}
