import { Node, type Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { setSprite } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import { PetM } from '#s/m/pet/PetM';
import type { TeamUnit } from '#types/proto';
import { TEAM_POSITIONS } from './ids';
import { fightingKinds, KIND_MARKS, PARTNER_KINDS } from './partnerKinds';
import { TePtN } from './TePtN';

/** The partners that go with the player into team fights. */
export class TePtM extends ModBse {
  static get I(): TePtM {
    return single(TePtM);
  }

  readonly TEAMFTTYPE = {
    PET: FuncType.Pet,
    TX: FuncType.Fairy,
    ZS: FuncType.Warrior,
    YJ: FuncType.YanJia,
    XY: FuncType.Hero,
    YS: FuncType.YIShow,
    XT: FuncType.FairyBoy,
  } as const;

  /** The captions by unit id, and the fairy girl's by her own. The cards write them. */
  readonly PosCfg = new Map<string, { name: string; qua: number }>();
  /** By position. */
  units: TeamUnit[] = [];

  setUnits(units: readonly TeamUnit[]): void {
    this.units = units.toSorted((a, b) => a.Pos - b.Pos);
    E.I.onE(EId.On_TeamUnit_Change);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  holds(unitId: string): boolean {
    return this.units.some(({ Id }) => Id === unitId);
  }

  /** For a pet that the server has taken out by itself. */
  dropPet(petId: string): void {
    if (this.holds(petId)) this.setUnits(this.units.filter(({ Id }) => Id !== petId));
  }

  fightDown(petId: string): void {
    if (this.holds(petId)) TePtN.I.fightDown(petId);
  }

  /** A position is empty while a partner looks on. */
  hasVacancy(): boolean {
    const partners = [...PetM.I.FgPet.map(({ Id }) => Id), ...fightingKinds().map(String)];
    return this.units.length < TEAM_POSITIONS.length && partners.some((id) => !this.holds(id));
  }

  getMaskSpr(kind: number, sprite: Sprite): void {
    if (KIND_MARKS[kind]) setSprite(sprite, `i/m/temPrt/img_${KIND_MARKS[kind]}`);
  }

  getTmUnitAni({ Id, Type }: TeamUnit): Node {
    const holder = new Node('figure');
    const pet = Type === FuncType.Pet ? PetM.I.gPById(Id) : undefined;
    const figure = pet && PetM.I.gPetNd(pet);
    if (figure) holder.addChild(figure);
    else if (PARTNER_KINDS[Type]?.fights()) PARTNER_KINDS[Type].stand(holder, false);
    return holder;
  }

  /** Fills the places of a formation sketch, named after the positions, with the marks of those who hold them. */
  setUpPos(sketch: Node): void {
    for (const position of TEAM_POSITIONS) {
      const unit = this.units.find(({ Pos }) => Pos === position);
      const mark = sketch.need(`${position}/mark`);
      mark.active = Boolean(unit);
      if (unit && mark.$Sprite) this.getMaskSpr(unit.Type, mark.$Sprite);
    }
  }
}
