import type { Node } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { type BatUnitData, getDtByType, isSameUnit } from '#s/com/batUnits';
import type { UnitPicker } from '#s/com/v/UnitPicker';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FairyM } from '#s/m/fairy/FairyM';
import { FairyN } from '#s/m/fairy/FairyN';
import { FuncType } from '#s/m/grade/FuncType';
import { PetM } from '#s/m/pet/PetM';
import { PetAni } from '#s/m/pet/v/com/PetAni';
import { showFigure } from '#s/m/role/showFigure';
import { limitMsg } from '#s/m/temPrt/limitMsg';
import { partnerWithId } from '#s/m/temPrt/partnerKinds';
import type { BattlePlace } from '#s/m/temPrt/v/BattlePlace';
import type { BangDanJJUnitData } from '#types/proto';
import { PET_SEATS } from '../ids';
import { RnkCptM } from '../RnkCptM';
import { RnkCptN } from '../RnkCptN';
import { keyOf, placeable, seatsOf } from './placeable';

/** The places whose partner is chosen for each boss, by function type. */
const CHOSEN: Partial<Record<number, { type: UNIT_TYPE; seat: 'PetAId' | 'HeroId' | 'AlienId' }>> = {
  [FuncType.Fairy]: { type: UNIT_TYPE.PetA, seat: 'PetAId' },
  [FuncType.Hero]: { type: UNIT_TYPE.Hero, seat: 'HeroId' },
  [FuncType.YIShow]: { type: UNIT_TYPE.Alien, seat: 'AlienId' },
};

/** The line-up against one boss of the rank challenge. */
export class RkCpBS extends WinMi {
  static Show(jjId: number): void {
    UIMgr.I.showWindowFrameMiddle<RkCpBS>(
      { prefabName: 'p/m/boss/rnkCpt/RkCpBS', title: '阵容设置', size: { width: 650, height: 888 } },
      jjId,
    );
  }

  mPos!: Node;
  petPos: BattlePlace[] = [];
  kindPlaces: BattlePlace[] = [];
  fvLb!: ZhanLiNode;
  picker!: UnitPicker;
  /** About the pets. */
  tip!: Node;

  private jjId = 0;
  private readonly choices = new Map<UNIT_TYPE, BatUnitData>();

  private get lineUp(): BangDanJJUnitData {
    return RnkCptM.I.lineUp(this.jjId);
  }

  override onShow([jjId]: [number]): void {
    this.jjId = jjId;
    const { picker, lineUp } = this;
    showFigure(this.mPos, AiaMgr.I.getMeRoleNode(), false);
    for (const [at, place] of this.petPos.entries()) UIMgr.I.clk(place.btn, () => this.placePet(at), this);
    for (const place of this.kindPlaces) UIMgr.I.clk(place.btn, () => this.fightOut(place.kind), this);
    // In the order of the opening, so that no cell moves away from under the finger.
    picker.source = (type) => placeable(type, lineUp);
    picker.isPlaced = (unit) => this.isPlaced(unit);
    picker.onChange = () => this.choose();
    this.addEach([EId.On_S2CBangDanJJSetPartnerPos, EId.On_Fairy_List], () => picker.show());
    if (!FairyM.I.htPetInfo) FairyN.I.sendMergeInfo();
    picker.show();
  }

  private isPlaced(unit: BatUnitData): boolean {
    return seatsOf(unit.UnitType).some((seat) => this.lineUp[seat] === keyOf(unit));
  }

  /** Each kind keeps a choice of its own, at first its first partner. */
  private choose(): void {
    const { type, chosen, source } = this.picker;
    const last = chosen ?? this.choices.get(type);
    const next = source(type).find((unit) => isSameUnit(unit, last)) ?? source(type).at(0);
    if (next) this.choices.set(type, next);
    if (next && !chosen) this.picker.show(type, next);
    else this.updateUI();
  }

  private updateUI(): void {
    const { chosen, type } = this.picker;
    this.tip.active = type === UNIT_TYPE.Pet;
    for (const at of this.petPos.keys()) this.showPet(at);
    for (const place of this.kindPlaces) {
      const choice = CHOSEN[place.kind];
      const placedId = choice ? this.lineUp[choice.seat] : 0;
      place.showPartner(choice && partnerWithId(place.kind, placedId));
      if (!OpenLmtM.isOpen(place.kind)) place.RichLock.string = `${limitMsg(place.kind, '主角达到\n', '且')}开启`;
      if (place.kind === FuncType.FairyBoy) place.condition.active = false;
      place.offer(choice?.type === type && chosen && chosen.Id !== placedId ? (placedId ? '替换' : '出战') : '');
    }
    const kinds = [UNIT_TYPE.Pet, UNIT_TYPE.PetA, UNIT_TYPE.Hero, UNIT_TYPE.Alien];
    const placed = kinds.flatMap(getDtByType).filter((unit) => this.isPlaced(unit));
    this.fvLb.show(Math.round(placed.reduce((sum, { Fv }) => sum + Fv, 0)));
  }

  private showPet(at: number): void {
    const place = this.petPos[at];
    const { b: isOpen, s: condition } = PetM.I.gFlOpen(at + 1);
    const pet = PetM.I.gPById(this.lineUp[PET_SEATS[at]]);
    const chosenId = isOpen ? this.picker.chosen?.IdStr : undefined;
    place.showState(Boolean(pet), isOpen ? undefined : condition);
    const figure = place.NodeAni.need('', PetAni);
    figure.stData(pet, false);
    figure.pos.node.active = false;
    place.offer(!chosenId ? '' : !pet ? '出战' : pet.Id === chosenId ? '休息' : '替换');
  }

  private placePet(at: number): void {
    const petId = this.picker.chosen?.IdStr;
    const seat = PET_SEATS[at];
    if (petId)
      this.store({ ...RnkCptM.I.lineUpWithout(this.jjId, petId), [seat]: this.lineUp[seat] === petId ? '' : petId });
  }

  private fightOut(kind: number): void {
    const { chosen } = this.picker;
    const choice = CHOSEN[kind];
    if (chosen && choice) this.store({ ...this.lineUp, [choice.seat]: chosen.Id });
  }

  private store(lineUp: BangDanJJUnitData): void {
    RnkCptN.I.c_C2SBangDanJJSetPartnerPos(this.jjId, lineUp);
  }
}
