/** The player's totems as the page lists them, their badges, and the pets that the family lends. */
import { isValid, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { gtVpNl } from '#m/uts/gameTexts';
import { WorldStrFormat } from '#m/uts/texts';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { ShowRemoteSpine } from '#s/uts/remoteSkeleton';
import type { FamilyTotemPet, Pet2, TotemInfo, TotemPetUse, TotemPower } from '#types/proto';
import { PetM } from '../PetM';
import { TotemCondition } from './ids';

export type TotemRow = Row<'Cfg_Pet_Totem'>;
export type PowerStep = Row<'Cfg_Pet_Totem_Power'> & { AttrInfo: Attribute };
type Demand = Pick<PowerStep, 'PetQuality' | 'PetRarity'>;

/** An own pet or a lent one. */
export type SlotPet = Pick<Pet2, 'Id' | 'IId' | 'Q' | 'Awaken' | 'PetType'>;
export type FamilyPet = SlotPet & { OwnerUserId: number; TotemId: number; ShowName: string };

export interface OpeningCondition {
  State?: boolean;
  desc?: string;
  itemId?: number;
  itemNum?: number;
  hasNum?: number;
}

export interface Totem extends TotemRow {
  /** 1 once it is open. */
  State: number;
  UnTotemInfo?: TotemInfo;
  UnLimitInfo?: OpeningCondition;
  PowerList: PowerStep[];
  /** It can be opened, or pets are at hand for its next power step. */
  RedS: boolean;
  /** Its gear can be raised. */
  RedSS: boolean;
}

const rarityOf = (speciesId: number) => PetM.I.petCfg(speciesId)?.Rarity ?? 0;

export const meets = ({ IId, Q }: Pick<Pet2, 'IId' | 'Q'>, step: Demand) =>
  Q >= step.PetQuality && rarityOf(IId) >= step.PetRarity;

export const totemRowOf = (totemId: number) => Config.I.Cfg_Pet_Totem.find(({ TotemId }) => TotemId === totemId);

/** The key is the totem's quality and the gear, joined by "_". */
export const gearRow = (key: string) => Config.I.Cfg_Pet_Totem_Gear[key];

export function openingCondition({ UnlockId }: Pick<TotemRow, 'UnlockId'>): OpeningCondition {
  if (!UnlockId) return { desc: '图腾功能开启', State: true };
  const { ConditionFunc, Param1 = 0, Param2 = 0 } = Config.I.Cfg_LimitCondition_Data[UnlockId] ?? {};
  const role = RoleM.I;
  switch (ConditionFunc) {
    case TotemCondition.Stage:
      return { desc: `通关关卡达到${Param1}关解锁`, State: role.d.CurrStage >= Param1 };
    case TotemCondition.Level:
      return { desc: `角色等级达到${Param1}级解锁`, State: role.getLevel() >= Param1 };
    case TotemCondition.Vip: {
      const { N, L } = gtVpNl(Param1);
      return { desc: `${N}等级达到${L}级解锁`, State: role.d.VipLevel >= Param1 };
    }
    case TotemCondition.Item: {
      const hasNum = held(Param1);
      return { itemId: Param1, itemNum: Param2, hasNum, State: hasNum >= Param2 };
    }
    default:
      return {};
  }
}

/** Every pet that stands in one of the player's totems. */
export function placedPets() {
  return RoleM.I.gTotemInfos.flatMap(({ TotemId, TotemPets }) =>
    TotemPets.map(({ OwnerUserId, PetId }) => ({ OwnerUserId, PetId, TotemId, TagUI: totemRowOf(TotemId)?.TagUI })),
  );
}

/** Takes the server's record of one totem. */
export function keepTotem(info: TotemInfo): void {
  RoleM.I.setTotemInfo([...RoleM.I.gTotemInfos.filter(({ TotemId }) => TotemId !== info.TotemId), info]);
}

/** For a server that tells no more than the gear of a totem. One just opened has 0. */
export function keepGear(TotemId: number, Gear: number): void {
  const held = RoleM.I.gTotemInfos.find((info) => info.TotemId === TotemId);
  keepTotem({ TotemPowers: [], TotemPets: [], ...held, TotemId, Gear });
}

export const ownUseOf = (uses: readonly TotemPetUse[]) => uses.find(({ UserId }) => UserId === RoleM.I.userID);

/** What the other members lend. */
export const lentByOthers = () => PetM.I.ToteFamData.TotemPets.filter(({ UserId }) => UserId !== RoleM.I.userID);

/** As many other members use it as may. */
export function isTaken({ UseUsers }: FamilyTotemPet): boolean {
  const most = Config.I.Cfg_Pet_Totem_Config.HelpPetUsers;
  return most > 0 && UseUsers.length >= most && !ownUseOf(UseUsers);
}

export function asFamilyPet(entry: FamilyTotemPet): FamilyPet {
  const { PetId: Id, PetIId: IId, UseUserId: OwnerUserId, Quality: Q, PetAwaken: Awaken, PetType, TotemId } = entry;
  const owner = PetM.I.ToteFamData.Members.find((member) => member.Id === entry.UserId);
  const ShowName = WorldStrFormat(owner?.World) + (owner?.Nick ?? '');
  return { Id, IId, OwnerUserId, Q, Awaken, PetType, TotemId, ShowName };
}

export function familyPet(petId: string): FamilyPet | undefined {
  const entry = PetM.I.ToteFamData.TotemPets.find(({ PetId }) => PetId === petId);
  return entry && asFamilyPet(entry);
}

/** The own pets that stand in no totem, or in this one. */
function ownPetsFor(totemId = 0): Pet2[] {
  const elsewhere = placedPets().filter(({ TotemId }) => TotemId !== totemId);
  return PetM.I.petLis.filter(({ Id }) => !elsewhere.some(({ PetId }) => PetId === Id));
}

function familyPetsFor(totemId = 0): FamilyPet[] {
  return lentByOthers()
    .filter((entry) => !isTaken(entry) && (ownUseOf(entry.UseUsers)?.TotemId ?? totemId) === totemId)
    .map(asFamilyPet);
}

const nextStep = (powers: readonly TotemPower[], steps: readonly PowerStep[]) =>
  steps.find((_, at) => !powers[at]?.IsActive);

/** The step that the slots ask for: the first that is not active, or the last. */
export const governingStep = (powers: readonly TotemPower[], steps: readonly PowerStep[]) =>
  nextStep(powers, steps) ?? steps.at(-1);

export function powerStepsOf(totemId: number): PowerStep[] {
  const steps = Config.I.Cfg_Pet_Totem_Power.filter(({ TotemId }) => TotemId === totemId);
  return steps.map((step) => ({ ...step, AttrInfo: AttrModel.GetAttrPet(step.AttrId) }));
}

function described(row: TotemRow): Totem {
  const { TotemId, TotemQuality, ItemId, MaxPetNum } = row;
  const PowerList = powerStepsOf(TotemId);
  const info = RoleM.I.gTotemInfos.find((each) => each.TotemId === TotemId);
  if (!info) {
    const UnLimitInfo = openingCondition(row);
    return { ...row, PowerList, State: 0, UnLimitInfo, RedS: Boolean(UnLimitInfo.State), RedSS: false };
  }
  const { Gear, TotemPowers } = info;
  const gear = gearRow(`${TotemQuality}_${Gear + 1}`);
  const step = nextStep(TotemPowers, PowerList);
  const fit = step ? [...ownPetsFor(TotemId), ...familyPetsFor(TotemId)].filter((pet) => meets(pet, step)) : [];
  return {
    ...row,
    PowerList,
    State: 1,
    UnTotemInfo: { TotemId, Gear, TotemPowers, TotemPets: info.TotemPets.toSorted((a, b) => a.Pos - b.Pos) },
    RedS: fit.length >= MaxPetNum,
    RedSS: canPay(gear && { id: ItemId, num: gear.NeedNum }),
  };
}

/** Those that can be opened, then the open ones, both best first; then the locked ones, nearest first. */
export function totemList(): Totem[] {
  const totems = Config.I.Cfg_Pet_Totem.map(described).sort((a, b) => b.TotemQuality - a.TotemQuality);
  const closed = totems.filter(({ State }) => !State);
  const locked = closed.filter(({ RedS }) => !RedS).sort((a, b) => a.TotemQuality - b.TotemQuality);
  return [...closed.filter(({ RedS }) => RedS), ...totems.filter(({ State }) => State), ...locked];
}

/** A quality above 0 when an unplaced own pet would fill the slot, or outdo the pet in it. */
export function betterOwn(pet: SlotPet | undefined, row: { Rarity: number } | undefined, step: Demand): number {
  const free = ownPetsFor();
  if (!pet) return free.some((other) => meets(other, step)) ? step.PetQuality : 0;
  const outdoes = ({ Id, IId, Q }: Pet2) => {
    const rarer = rarityOf(IId) - (row?.Rarity ?? 0);
    return Id !== pet.Id && (Q > pet.Q ? rarer >= 0 : Q === pet.Q && rarer > 0);
  };
  return free.some(outdoes) ? pet.Q : 0;
}

/** The same among the family's pets that the player does not use. */
export function betterLent(pet: SlotPet | undefined, _row: unknown, step: Demand): number {
  const free = familyPetsFor();
  if (!pet) return free.find((other) => meets(other, step))?.Q ?? 0;
  return free.some((other) => other.Id !== pet.Id && meets(other, { ...step, PetQuality: pet.Q + 1 })) ? pet.Q : 0;
}

/** The slot keeps the step from being reached, and a free pet would do. */
export function slotCalls(pet: SlotPet | undefined, step: Demand | undefined, _steps?: unknown): boolean {
  if (!step || (pet && meets(pet, step))) return false;
  return betterOwn(undefined, undefined, step) + betterLent(undefined, undefined, step) > 0;
}

export const lentPets = () => ({ petList: RoleM.I.toteHelpPets, maxLen: Config.I.Cfg_Pet_Totem_Config.HelpPetMax });

/** Does nothing on a node that shows something already; emptying the node calls a load off. */
export function showTotemAni(effectId: number, node: Node, skeleton = ''): void {
  if (!isValid(node) || node.childrenCount) return;
  if (skeleton) {
    ShowRemoteSpine(node, `i/m/pet/totemRes/${skeleton}/`, skeleton, 'animation');
    return;
  }
  const slot = Object.assign(new Node('totem'), { y: 210, scale: 1.25 });
  node.addChild(slot);
  AiaCfg.I.createAnimaForSheet(`e/pet/ui_${effectId}`, (effect) => slot.addChild(effect), slot, 'loop');
}
