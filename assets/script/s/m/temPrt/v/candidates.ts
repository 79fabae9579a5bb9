/** The kinds of partner among which the battle-position window lets the player choose. */

import { RoleM } from '#m/mgr/RoleM';
import { type PartnerEntry, PartnerTab } from '#s/com/pet/v/PBstIm';
import { FairyM } from '#s/m/fairy/FairyM';
import { FairyN } from '#s/m/fairy/FairyN';
import { FuncType } from '#s/m/grade/FuncType';
import { HeroM } from '#s/m/hero/HeroM';
import { HeroN } from '#s/m/hero/HeroN';
import { PetM } from '#s/m/pet/PetM';
import { RahiM } from '#s/m/rahi/RahiM';
import { RahiN } from '#s/m/rahi/RahiN';
import { asFairy, fightingFairy } from '../partnerKinds';

export interface Candidate {
  /** A pet's own id; of any other partner the id of its row. */
  key: string | number;
  entry: PartnerEntry;
  /** A pet's species. */
  speciesId?: number;
  /** It is part of another partner, and cannot fight. */
  isUsed?: boolean;
}

interface Choice {
  name: string;
  kind: FuncType;
  all(): Candidate[];
  /** Pets have positions instead of these two. */
  fighter?(): number;
  sendToFight?(id: number): void;
}

const FAIRY_POSITION = 1;

const byId = (ids: readonly number[] = []) => ids.map((id) => ({ key: id, entry: id }));

function fairies(): Candidate[] {
  const owned = [FairyM.I.getMergedFairy() ?? [], FairyM.I.getActPets()].flat().map(asFairy);
  return owned.map((entry) => ({ key: entry.Cfg_Item.PetAId, entry, isUsed: Boolean(entry.Get_Item?.Use) }));
}

export const CHOICES: Record<PartnerTab, Choice> = {
  [PartnerTab.Pet]: {
    name: '宠物',
    kind: FuncType.Pet,
    all: () => PetM.I.sort([...PetM.I.petLis]).map((entry) => ({ key: entry.Id, entry, speciesId: entry.IId })),
  },
  [PartnerTab.Fairy]: {
    name: '天仙',
    kind: FuncType.Fairy,
    all: fairies,
    fighter: () => fightingFairy()?.Cfg_Item.PetAId ?? 0,
    sendToFight: (id) => FairyN.I.CSPABPos(id, FAIRY_POSITION),
  },
  [PartnerTab.Hero]: {
    name: '英雄',
    kind: FuncType.Hero,
    all: () => byId(HeroM.I.gFightList()),
    fighter: () => RoleM.I.d.Show_HeroId,
    sendToFight: (id) => HeroN.I.cIntoBattle(id),
  },
  [PartnerTab.Alien]: {
    name: '异兽',
    kind: FuncType.YIShow,
    all: () => byId(RahiM.I.gFightList()),
    fighter: () => RoleM.I.d.Show_Alien_Id,
    sendToFight: (id) => RahiN.I.cIntoBattle(id),
  },
};
