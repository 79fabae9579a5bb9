import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { getQualityName } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { canPay } from '#s/m/bag/costs';
import { ConstItem } from '#s/m/bag/itemKinds';
import { type ItemSource, sourcesOf } from '#s/m/bag/itemSources';
import { RnkCptM } from '#s/m/boss/rnkCpt/RnkCptM';
import { FuncType } from '#s/m/grade/FuncType';
import { TePtM } from '#s/m/temPrt/TePtM';
import type { Pet2, S2CFamilyInfo } from '#types/proto';
import * as awakening from './awaken/awakening';
import { PetEqM } from './equip/PetEqM';
import { BATTLE_POSITIONS, PetAttrPerType } from './ids';
import { OwnedPets } from './OwnedPets';
import { PetBsM } from './PetBsM';
import * as codex from './petCodex';
import * as pictures from './petPictures';
import * as rules from './petRules';
import * as totems from './totem/totemRules';

export { AttrIndex, L_PetAwkCostType, PetAttrPerType } from './ids';

const RAISING_ITEMS = ['ExpPill1', 'ExpPill2', 'ExpPill3', 'ExpPill4', 'RebornPill', 'JinLiuLu'] as const;

/** The player's pets. */
export class PetM extends PetBsM {
  static override get I(): PetM {
    return single(PetM);
  }

  /** The wash page does not ask again before a type change. */
  AutoCln = false;
  /** The tick box of the devour question. */
  tunIsCheck = false;
  ToteFamData: Pick<S2CFamilyInfo, 'TotemPets' | 'Members'> = { TotemPets: [], Members: [] };
  /** A totem notice is unread. */
  TotemPushState = false;
  /** Some resting pet ought to fight. */
  petTxRed = false;
  /** The pet that the pages of the pet window and the cultivation window work on. */
  viewedId = '';

  readonly XYS = pictures.showRarity;
  readonly getAnimByRarity = pictures.lookOf;
  readonly gPetNd = pictures.figureOf;
  readonly gPetAwaAni = pictures.auraOf;
  readonly gPetAwkSpr = pictures.showAwakening;
  readonly petAwkSpr = pictures.showAwakening;
  readonly gPetTypeLi = pictures.typeBadges;
  readonly gPetLTypeSpr = pictures.largeTypeBadge;
  readonly QuByName = getQualityName;

  readonly gFlOpen = rules.positionState;
  readonly gPFort = rules.trainState;
  readonly gPPrIm = rules.trainItem;
  readonly gPLvIm = rules.expItem;
  readonly gPfos = rules.itemRow;
  readonly gHvnCf = rules.rebirthRow;
  readonly gAtRUp = rules.rebirthRow;
  readonly gtELst = rules.changeNeeds;

  readonly gtCfgPetInfo = codex.previewOf;
  readonly gtMBPetInfo = codex.bestForms;
  readonly gtFvForCfgPet = codex.freshFightValue;
  readonly petCfgLtBy = codex.codexOf;
  readonly gtPet2 = codex.speciesOfItem;
  readonly skillsOfItem = codex.skillsOfItem;

  /** The pets that may awaken, as of the last `upPetAwkList`. */
  AwkList: Pet2[] = [];
  /** A copy of the pet that is being awakened, as it was. */
  PetAwkBefData: Pet2 | undefined;
  readonly gPetAwaLimit = awakening.mayAwakenAny;
  readonly gAwkCostPet = awakening.riskOfPaying;
  readonly gAwkCostItem = awakening.materialsFor;
  readonly gAwkRedState = awakening.canPayAwakening;
  readonly gAwkUniItem = awakening.universalItemOf;
  readonly gAwkSkill = awakening.awakenedSkills;

  readonly gToTeList = totems.totemList;
  readonly gToteLimitD = totems.openingCondition;
  readonly gTotemCfgId = totems.totemRowOf;
  readonly gTotemGearUpCfg = totems.gearRow;
  readonly gPowerLimicfg = totems.governingStep;
  readonly gPetRedState = totems.slotCalls;
  readonly gPetRedSBySelf = totems.betterOwn;
  readonly gPetRedSByFam = totems.betterLent;
  readonly gPetDByFam = totems.familyPet;
  readonly gFamPetDatByUid = totems.ownUseOf;
  readonly gHelpPets = totems.lentPets;
  readonly showTotemAni = totems.showTotemAni;

  private readonly owned = OwnedPets.I;
  private readonly redStates = new Map<string, boolean>();

  override init(): void {
    this.addEach([EId.On_PetAttrChg, EId.On_S2CAllPet2], () => this.viewedId && this.keepViewed());
    this.addE(EId.On_Red_PetAttrChg_ById, this.onPetChanged);
    this.addE(EId.On_PetBPos, this.onPositionsChanged);
    this.addE(EId.On_S2CBangDanJJSetPartnerPos, this.onLineUpsChanged);
  }

  protected override piecesOf(pet: Pet2) {
    return PetEqM.I.wornBy(pet);
  }

  // The list

  get petLis(): Pet2[] {
    return this.owned.list;
  }

  get FgPet(): Pet2[] {
    return this.owned.fighting;
  }

  /** The first of the list, until the player has chosen another. */
  get viewed(): Pet2 | undefined {
    return this.gPById(this.viewedId) ?? this.sort([...this.petLis])[0];
  }

  /** It stays the viewed one, however a gain orders the list. When it goes, the first takes its place. */
  keepViewed(): void {
    this.viewedId = this.viewed?.Id ?? '';
  }

  allpet(pets: Pet2[]): void {
    if (OpenLmtM.canShow(FuncType.BDJJ)) this.fetchLineUps(pets.filter(({ BdjjIds }) => !BdjjIds.length));
    this.owned.replaceAll(pets);
    this.redStates.clear();
    this.onPositionsChanged();
    E.I.onE(EId.On_S2CAllPet2);
  }

  /** Takes a whole record, or with null removes the pet. The caller raises the events. */
  chAttr(id: string, update: Parameters<OwnedPets['merge']>[1] | null): void {
    if (update) this.owned.merge(id, update);
    else this.owned.remove(id);
    this.redStates.delete(id);
  }

  gPById(id: string): Pet2 | undefined {
    return this.owned.byId.get(id);
  }

  gPFgt(id: string): Pet2 | undefined {
    const pet = this.gPById(id);
    return pet?.B ? pet : undefined;
  }

  /** A copy that the caller may change. */
  newPetById(id: string): Pet2 | undefined {
    return structuredClone(this.gPById(id));
  }

  ptByid(speciesId: number): Pet2[] {
    return this.petLis.filter(({ IId }) => IId === speciesId);
  }

  ptByql(quality: number): Pet2[] {
    return this.petLis.filter(({ Q }) => Q === quality);
  }

  ptByqls(leastQuality: number): Pet2[] {
    return this.petLis.filter(({ Q }) => Q >= leastQuality);
  }

  gPtLkI(speciesId: number): ItemSource[] {
    return sourcesOf(this.petCfg(speciesId)?.FromID ?? '');
  }

  /** Raising items went into it. */
  wasRaised(pet: Pet2): boolean {
    return pet.RaiseUpItem.some(({ ItemId }) => RAISING_ITEMS.some((name) => ConstItem[name] === ItemId));
  }

  gResetList(pets: readonly Pet2[]): Pet2[] {
    const raised = pets.filter((pet) => !pet.Awaken && this.wasRaised(pet));
    return this.sort2(raised, true);
  }

  // Order and fight values

  /** In place. The fighting pets lead, by their positions. */
  sort(pets: Pet2[]): Pet2[] {
    return this.sort2(pets).sort((a, b) => (a.B || Number.MAX_VALUE) - (b.B || Number.MAX_VALUE));
  }

  /** In place: fighting, in a ranking line-up, locked, then the best. */
  sort2(pets: Pet2[], reverse = false): Pet2[] {
    const rank = ({ B, BdjjIds, Lock }: Pet2) => 4 * Number(B > 0) + 2 * Number(BdjjIds.length > 0) + Number(Lock > 0);
    pets.sort((a, b) => rank(b) - rank(a) || this._baseSort(a, b));
    return reverse ? pets.reverse() : pets;
  }

  readonly _baseSort = (a: Pet2, b: Pet2): number => {
    const first = this.petCfg(a.IId);
    const second = this.petCfg(b.IId);
    if (!first) console.debug('a', a);
    if (!second) console.debug('b', b);
    if (!first || !second) return b.Q - a.Q;
    const byLooks = second.Rarity - first.Rarity || b.Q - a.Q;
    return byLooks || this.figVaS(b.Id) - this.figVaS(a.Id) || b.IId - a.IId || b.TimeStamp - a.TimeStamp;
  };

  figVaS(id: string): number {
    const pet = this.gPById(id);
    if (!pet) return 0;
    return pet.Equips.length ? this.figPt2(pet, PetAttrPerType.All) : pet.BaseFv;
  }

  getBaseFightValue(ratio = 1): number {
    return this.owned.fightingValue(ratio);
  }

  // Positions and line-ups

  /** The open positions that hold no pet. */
  gtNoCZPetCount(): number {
    const taken = this.FgPet.map(({ B }) => B);
    return BATTLE_POSITIONS.filter((position) => !taken.includes(position) && this.gFlOpen(position).b).length;
  }

  /** It stands in a team line-up. */
  petResTips({ Id }: Pick<Pet2, 'Id'>): boolean {
    return TePtM.I.holds(Id);
  }

  petTeamReduce(id: string): void {
    TePtM.I.dropPet(id);
  }

  /** A slot goes by the id of its pet. An empty one takes any own pet, a filled one a stronger one. */
  isCanT(id: string, slot: string): boolean {
    return this.figVaS(id) > this.figVaS(slot);
  }

  get ToteSZPetLi() {
    return totems.placedPets();
  }

  upPetAwkList(): void {
    this.AwkList = awakening.awakeningList();
  }

  // Evolution

  chargePetEvo(speciesId: number): boolean {
    return !!Config.I.getPetEvolution(speciesId);
  }

  /** Made, and no other pet of the species is left that could evolve. */
  chargePetEvoed(speciesId: number): boolean {
    return !this.ptByid(speciesId).length && this.ptByid(Config.I.getPetEvolution(speciesId)?.ToPetId ?? 0).length > 0;
  }

  getEnIcon(speciesId: number): string {
    return Config.I.getPetEvolution(speciesId)?.Icon ?? '';
  }

  /** The species whose evolution costs that item. */
  chargeEvo(itemId: number): number[] {
    const rows = rowsOf(Config.I.Cfg_PetEvolution);
    return rows.filter(({ Cost }) => String2Items(Cost).some(({ id }) => id === itemId)).map(({ PetId }) => PetId);
  }

  chargeOnePetEvoRed(speciesId: number): boolean {
    const row = Config.I.getPetEvolution(speciesId);
    if (!row || !this.ptByid(speciesId).length) return false;
    return canPay(row.Cost) && OpenLmtM.CalcLimit(FuncType.DSGL, false);
  }

  chargePetEvolutionRed(): number | undefined {
    return rowsOf(Config.I.Cfg_PetEvolution).find(({ PetId }) => this.chargeOnePetEvoRed(PetId))?.PetId;
  }

  // Badges

  /** A resting pet that could take a free position, or that outdoes a fighting one. */
  RedPetTX({ Id, B }: Pick<Pet2, 'Id' | 'B'>): boolean {
    if (B || !this.gPById(Id)) return false;
    return this.gtNoCZPetCount() > 0 || this.FgPet.some((fighter) => this.isCanT(Id, fighter.Id));
  }

  gPetTxRedState(id: string): boolean {
    return this.redStates.get(id) ?? false;
  }

  sPetTxRedState(id: string, state: boolean): void {
    this.redStates.set(id, state);
  }

  setPetTxRed(state: boolean): void {
    this.petTxRed = state;
  }

  /** One pet's change can turn the badge of any other, so the flag is worked out again too. */
  updatePetTxRed(id: string): void {
    const pet = this.gPById(id);
    if (pet) this.sPetTxRedState(id, this.RedPetTX(pet));
    if (this.gPetTxRedState(id)) this.setPetTxRed(true);
    else this.refreshTxRed();
  }

  refreshTxRed(): boolean {
    this.petTxRed = this.petLis.some((pet) => {
      this.sPetTxRedState(pet.Id, this.RedPetTX(pet));
      return this.gPetTxRedState(pet.Id);
    });
    return this.petTxRed;
  }

  private onPetChanged(id: string): void {
    this.updatePetTxRed(id);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  private onPositionsChanged(): void {
    this.refreshTxRed();
    E.I.onE(EId.On_RedDot_State_Change);
  }

  private onLineUpsChanged(): void {
    this.fetchLineUps(this.petLis);
  }

  private fetchLineUps(pets: Pet2[]): void {
    for (const pet of pets) pet.BdjjIds = RnkCptM.I.getPetFightingBdjjIds(pet.Id);
  }
}
