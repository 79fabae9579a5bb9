import type { Node } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import type { Pet2 } from '#types/proto';
import type { BatUnitHead } from './BatUnitHead';

export enum PartnerTab {
  Pet = 0,
  Fairy = 1,
  Hero = 2,
  Alien = 3,
}

interface FairyEntry {
  Get_Item?: { B?: number } | null;
  Cfg_Item: { PetAId: number; Quality: number };
}

/** A pet, a fairy, or the id of a hero or an alien beast. */
export type PartnerEntry = Pet2 | FairyEntry | number;

function idOf(entry: PartnerEntry | null | undefined): number | string | undefined {
  if (!entry || typeof entry === 'number') return entry ?? undefined;
  return 'Cfg_Item' in entry ? entry.Cfg_Item.PetAId : entry.Id;
}

/** A candidate in a partner picker. */
export class PBstIm extends CmpBse {
  head!: BatUnitHead;
  chosen!: Node;

  /** `fightingId` is the line-up's hero or alien beast; pets and fairies say themselves whether they fight. */
  stData<Entry extends PartnerEntry>(
    tab: PartnerTab,
    entry: Entry,
    selected?: Entry | null,
    fightingId = 0,
    onPick?: (entry: Entry) => void,
  ): void {
    this.draw(tab, entry, fightingId);
    this.chosen.active = idOf(entry) === idOf(selected);
    setTap(this.node, onPick && (() => onPick(entry)));
  }

  private draw(tab: PartnerTab, entry: PartnerEntry, fightingId: number): void {
    const show = (fights: unknown, ...unit: Parameters<BatUnitHead['setDt']>) => {
      this.head.options = { showName: true, showPetLv: true, showPetType: true, showtBatMk: Boolean(fights) };
      this.head.setDt(...unit);
    };
    if (typeof entry === 'number')
      show(entry === fightingId, tab === PartnerTab.Hero ? UNIT_TYPE.Hero : UNIT_TYPE.Alien, entry);
    else if ('Cfg_Item' in entry)
      show(entry.Get_Item?.B, UNIT_TYPE.PetA, entry.Cfg_Item.PetAId, '', entry.Cfg_Item.Quality);
    else show(entry.B, UNIT_TYPE.Pet, entry.IId, entry.Id, entry.Q, 0, 0, entry.PetType);
  }
}
