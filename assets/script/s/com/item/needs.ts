/** What items, attributes and the bag ask of other features. Nothing imports this file for its values. */
import type { Node, Sprite, Vec2 } from '#engine';
import type { Attribute } from '#s/com/attr/Attribute';
import type { WornItems } from '#s/m/bag/BagRules';
import type { Shelf } from '#s/m/bag/BagStore';
import type { ItemData_C } from '#s/m/bag/ItemData_C';
import type { ItemRow } from '#s/m/bag/itemKinds';
import type { ItemData } from '#types/proto';
import type { InfEqp } from './v/InfEqp';
import type { GrantedSkills } from './v/skillRows';

interface RaisedByPercent {
  getBaseFightValue(ratio: number): number;
}

interface EquipmentPopup {
  Show(item: ItemData_C, mode: number, showSell?: boolean): void;
}

declare module '#s/uts/plugs' {
  interface Partner {
    /** The skills of the partner or figure that an item brings, if it brings one of this kind. */
    skillsOfItem(row: ItemRow): GrantedSkills | null;
  }

  interface PetPlug extends RaisedByPercent, Partner {
    /** Shows a rarity's frame. */
    XYS(rarity: number, sprite: Sprite): void;
    /** The pets that the item helps to evolve. */
    chargeEvo(itemId: number): number[] | null;
    chargePetEvo(petId: number): boolean;
    chargePetEvoed(petId: number): boolean;
    chargeOnePetEvoRed(petId: number): boolean;
    getEnIcon(petId: number): string;
  }

  interface GradePlug {
    getSkinInfoById(skinId: number): { fightValue: number } | null | undefined;
    getUserGrade(line: number): { L: number } | null | undefined;
    getGradeTypeName(line: number): string;
    /** The line whose advancement a skin raises, and by how many percent. */
    SkinExAttr(skinId: number): { fId: number; v: number };
  }

  /** The development of the role's equipment. */
  interface ForgePlug {
    gStarFV(item: ItemData_C, worn?: WornItems): number;
    gSthFV(item: ItemData_C, worn?: WornItems): number;
    gBSFV(part: number, worn?: WornItems): number;
    gRfnFV(part: number, worn?: WornItems): number;
    getDjinAtt(part: number, level: number): { AttrId: number } | null | undefined;
    gSdShowLv(part: number, level: number, grade: number, ofOther: boolean): string;
    gSkillDesc(part: number, grade: number, form: number): { skilname: string; skilldesc: string };
    gSDAttr(part: number, level: number, grade: number, flag: boolean, ofOther: boolean): Attribute;
    /** Adds the washing, gem and suit sections, through the popup's `addSection`. */
    addSections(popup: InfEqp): void;
  }

  interface Plugs {
    PetM: PetPlug;
    GradeM: GradePlug;
    EqDevM: ForgePlug;
    SkinM: RaisedByPercent;
    FairyM: RaisedByPercent & Partner;
    FayBoyM: Partner;
    MarsM: Partner;
    SkillM: { gDesc(skillId: number, level: number): string };
    BeastM: { gBaseAttr(item: ItemData_C): Attribute | undefined };
    DragonM: { gBagDrgListByType(souls: Shelf): void };
    PetEqM: { getMakeName(item: ItemData, name: string): string };
    CEquipM: { gStoneNeedQ(socket: number): { Quality: number; Star: number } };
    GhostM: {
      readonly currIdx: number;
      gHLEquipsByIdx(index: number): readonly unknown[];
      suitOf(row: ItemRow): { Count: number; Attr: Attribute }[];
      /** The total and the base fight value of a piece that the companion wears. */
      wornFightValues(item: ItemData_C): [total: number, base: number] | null;
    };

    // Views.
    InfEqpB: { Show(item: ItemData_C, mode: number, detail: null, showSell: boolean): void };
    InfEqTX: EquipmentPopup;
    InfEqpYJ: EquipmentPopup;
    InfEqpWZ: EquipmentPopup;
    InfEqpG: EquipmentPopup;
    InfEqHero: EquipmentPopup;
    InfPEq: EquipmentPopup;
    InfFuShi: { Show(itemId: number, instanceId: string, showSell: boolean): void };
    ItmPv: { Show(row: ItemRow): void };
    /** Shows an item in a chat channel. */
    PrbShw: { Show(kind: number, itemId: number, instanceId: string, at: Vec2): void };
    /** The popup of the items 2001 to 2004. */
    tokenInfo: { Show(item: ItemData, mode: number, extra: null, flag: boolean): void };
    /** The panel of items that are gained or used through a function. */
    specialItemPanel(itemId: number): void;
    consignItem(item: ItemData): void;
    mailItem(item: ItemData): void;
    /** The bag window's second tab. `open` gets the page whenever the tab is chosen. */
    mailPage: { prefabName: string; open(page: Node, args: unknown[]): void };
  }
}
