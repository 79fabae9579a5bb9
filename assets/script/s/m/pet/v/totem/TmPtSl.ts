import type { Label, Toggle } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { UIMgr } from '#m/ui/UIMgr';
import type { Pet2 } from '#types/proto';
import { blankPet } from '../../PetFormulas';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { asFamilyPet, isTaken, lentByOthers, meets, type PowerStep, type Totem } from '../../totem/totemRules';
import { SlotPicker } from './SlotPicker';
import type { PetTag, ToteHedOptions } from './ToteHed';

type Order = [totem: Totem, position: number];

const FAMILY_TAB = 1;

const loanOf = (petId: string) => lentByOthers().find(({ PetId }) => PetId === petId);

/** Picks the pet of one slot of a totem, among the own pets or the family's. */
export class TmPtSl extends SlotPicker {
  static Show(...order: Order): void {
    UIMgr.I.showWinFSmall1<TmPtSl>({ prefabName: 'p/m/pet/TmPtSl', title: '选择宠物' }, ...order);
  }

  hint!: Label;
  sources: Toggle[] = [];

  private totem!: Totem;
  private position = 0;
  private step: PowerStep | undefined;
  /** The least quality that improves the slot; 0 where nothing does. */
  private betterFrom = 0;

  override onShow([totem, position]: Order): void {
    const { TotemPets = [], TotemPowers = [] } = totem.UnTotemInfo ?? {};
    const petId = TotemPets.find(({ Pos }) => Pos === position)?.PetId ?? '';
    const placed = PetM.I.gPById(petId) ?? PetM.I.gPetDByFam(petId);
    const step = PetM.I.gPowerLimicfg(TotemPowers, totem.PowerList);
    const isAboveAll = placed && placed.Q > (totem.PowerList.at(-1)?.PetQuality ?? 0);
    this.totem = totem;
    this.position = position;
    this.step = step;
    this.betterFrom = !totem.RedS || isAboveAll ? 0 : placed ? placed.Q + 1 : (step?.PetQuality ?? 0);
    this.hint.string = step ? `目标：${step.Desc}` : '';
    this.CurTag = loanOf(petId) ? FAMILY_TAB : 0;
    this.sources[this.CurTag].isChecked = true;
    this.open(petId);
  }

  /** The free pets first, the best leading. */
  protected petsOfTab(): Pet2[] {
    const lent = () => lentByOthers().map((entry) => ({ ...blankPet(), ...asFamilyPet(entry) }));
    const pets = this.CurTag === FAMILY_TAB ? lent() : PetM.I.petLis;
    const tagged = new Set(pets.filter((pet) => this.tagOf(pet)));
    return pets.toSorted(
      (a, b) => Number(tagged.has(a)) - Number(tagged.has(b)) || b.Q - a.Q || PetM.I._baseSort(a, b),
    );
  }

  protected override lookOf(pet: Pet2): ToteHedOptions {
    const isBetter = this.betterFrom > 0 && pet.Q >= this.betterFrom && this.step && meets(pet, this.step);
    const showName = this.CurTag === FAMILY_TAB ? PetM.I.gPetDByFam(pet.Id)?.ShowName : undefined;
    return { isBetter, showName, tag: this.tagOf(pet) };
  }

  protected send(petId: string): void {
    PetN.I.s_totePetChange(this.totem.TotemId, this.position, petId, loanOf(petId)?.UserId ?? RoleM.I.userID);
  }

  private tagOf({ Id }: Pet2): PetTag | undefined {
    if (Id === this._selPetId) return undefined;
    const loan = loanOf(Id);
    const place = PetM.I.ToteSZPetLi.find(({ PetId }) => PetId === Id);
    if (loan && isTaken(loan)) return { picture: 'img_zhanyong', refusal: '该宠物已被其他家族成员使用' };
    const isHere = place?.TotemId === this.totem.TotemId;
    return place && { picture: place.TagUI ?? '', refusal: isHere ? '该宠物已在其他阵位上阵' : '该宠物已上阵其他图腾' };
  }
}
