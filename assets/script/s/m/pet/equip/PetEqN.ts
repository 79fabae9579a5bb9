import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { OwnedPets } from '../OwnedPets';
import { MOST_IN_A_SMELT, PARTS } from './ids';
import { PetEqM } from './PetEqM';

function activeOn(petId: string) {
  const pet = OwnedPets.I.byId.get(petId);
  const pieces = PetEqM.I.wornBy(pet);
  const { formulas } = PetEqM.I;
  return {
    name: Config.I.Cfg_Pet2_D[pet?.IId ?? 0]?.Name ?? '',
    suits: formulas.activeSuits(pieces).map(({ Id }) => Id),
    effect: formulas.activeEffect(pieces, pet?.IId ?? 0)?.EffectId,
  };
}

/** Notes what is active now. The function that it answers toasts what has become active since. */
function flyWorldActiveTips(petId: string): () => void {
  const before = activeOn(petId);
  return () => {
    const { name, suits, effect } = activeOn(petId);
    if (suits.some((id) => !before.suits.includes(id))) MsgToast.Show(`${name}成功激活装备套装属性`);
    if (effect && effect !== before.effect) MsgToast.Show(`${name}成功激活装备专属效果`);
  };
}

/** The requests of pet equipment. Pieces and pets change by their own messages, so the replies only raise events. */
export class PetEqN extends NetBse {
  static get I(): PetEqN {
    return single(PetEqN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CPetEquipWear_ID, ({ PetId, Id }) => bus.onE(EId.On_PetEquip_WearSuccess, PetId, Id));
    this.hearDone(ProtoId.S2CPetEquipTakeOff_ID, ({ PetId }) => bus.onE(EId.On_PetEquip_TakeOffSuccess, PetId));
    this.hearDone(ProtoId.S2CPetEquipOneKeyWear_ID, ({ PetId }) => bus.onE(EId.On_PetEquip_OneKeyWearSuccess, PetId));
    this.hearDone(ProtoId.S2CPetEquipOneKeyTakeOff_ID, ({ PetId }) =>
      bus.onE(EId.On_PetEquip_OneKeyTakeOffSuccess, PetId),
    );
    this.hearDone(ProtoId.S2CPetEquipLock_ID, ({ Id }) => bus.onE(EId.On_PetEquip_ChangeEquipLock, Id));
    this.hearDone(ProtoId.S2CPetEquipBuild_ID, ({ Id }) => bus.onE(EId.On_S2CPetEquipBuild, Id));
    this.hearDone(ProtoId.S2CPetEquipStarUp_ID, ({ Id }) => bus.onE(EId.On_S2CPetEquipStarUp, Id));
    this.hearDone(ProtoId.S2CPetEquipQualityUp_ID, ({ Id }) => bus.onE(EId.On_S2CPetEquipQualityUp, Id));
    this.relay(ProtoId.S2CPetEquipSmelt_ID, EId.On_S2CPetEquipSmelt);
  }

  c_C2SPetEquipWear(PetId: string, Id: string): void {
    const done = flyWorldActiveTips(PetId);
    this.ask(ProtoId.C2SPetEquipWear_ID, { PetId, Id }, { done, quiet: false });
  }

  c_C2SPetEquipTakeOff(PetId: string, Id: string): void {
    this.ask(ProtoId.C2SPetEquipTakeOff_ID, { PetId, Id });
  }

  /** Puts on what is proposed for each part. */
  c_C2SPetEquipOneKeyWear(PetId: string): void {
    const Ids = PARTS.flatMap((part) => PetEqM.I.proposalFor(PetId, part) ?? []);
    const done = flyWorldActiveTips(PetId);
    if (!Ids.length) MsgToast.Show('没有更好的装备可穿戴');
    else this.ask(ProtoId.C2SPetEquipOneKeyWear_ID, { PetId, Ids }, { done, quiet: false });
  }

  c_C2SPetEquipOneKeyTakeOff(PetId: string): void {
    if (!PetEqM.I.getEquipsByPetId(PetId).length) MsgToast.Show('该宠物未穿戴装备');
    else this.ask(ProtoId.C2SPetEquipOneKeyTakeOff_ID, { PetId });
  }

  c_C2SPetEquipLock(Id: string, isLocked: boolean): void {
    this.ask(ProtoId.C2SPetEquipLock_ID, { Id, Lock: Number(isLocked) });
  }

  c_C2SPetEquipBuild(BuildId: number, EffectId: number): void {
    this.ask(ProtoId.C2SPetEquipBuild_ID, { BuildId, EffectId }, { repeats: true, quiet: false });
  }

  c_C2SPetEquipStarUp(Id: string): void {
    this.ask(ProtoId.C2SPetEquipStarUp_ID, { Id }, { repeats: true, quiet: false });
  }

  c_C2SPetEquipQualityUp(Id: string): void {
    this.ask(ProtoId.C2SPetEquipQualityUp_ID, { Id }, { repeats: true });
  }

  /** A long list goes out in batches. */
  c_C2SPetEquipSmelt(ids: readonly string[]): void {
    for (let at = 0; at < ids.length; at += MOST_IN_A_SMELT)
      this.ask(ProtoId.C2SPetEquipSmelt_ID, { Ids: ids.slice(at, at + MOST_IN_A_SMELT) });
  }
}
