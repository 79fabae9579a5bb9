/*
 * Opens the awakening and totem windows for a veteran whose totems are already open, each with the
 * data it would otherwise get from an earlier step. The data is looked up inside the openers,
 * because PetM has nothing to offer until the game is running.
 */
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { awakeningList } from '../awaken/awakening';
import { PetTab } from '../kinds';
import { PetM } from '../PetM';
import { PetN } from '../PetN';
import { AwkSlot } from '../v/awaken/AwkSlot';
import { PetAkC } from '../v/awaken/PetAkC';
import { PetAkT } from '../v/awaken/PetAkT';
import { PetMSl } from '../v/awaken/PetMSl';
import { TmMyPn } from '../v/totem/TmMyPn';
import { TmPnSl } from '../v/totem/TmPnSl';
import { TmPtSl } from '../v/totem/TmPtSl';
import { ToteFul } from '../v/totem/ToteFul';
import { TotePus } from '../v/totem/TotePus';
import { Pet } from '../v/window/Pet';

const veteran = { needs: 'game', query: { veteran: 1, totems: 1 } } as const;
const ANY_BEAST = { code: 2, count: 2 };
/**
 * Kept as a function so that it reads the pets when called; PetMSl is handed the function itself,
 * not a finished list.
 */
const candidates = () => PetM.I.gAwkCostItem(ANY_BEAST.code, awakeningList()[0]);

/**
 * PetAkC names the last candidate but one, so it needs at least two.
 */
export default {
  PetAwk: { ...veteran, open: () => Pet.Show(PetTab.awakening) },
  PetMSl: { ...veteran, open: () => PetMSl.Show(ANY_BEAST, candidates, new AwkSlot(), 0) },
  PetAkC: { ...veteran, open: () => PetAkC.Show(awakeningList()[0], `index_0|${candidates().at(-2)?.Id}`) },
  PetAkT: {
    ...veteran,
    // This one is loaded as a bare prefab, so its data can be set only in the callback, once the
    // node exists.
    open: () =>
      UIMgr.I.showPrefab('p/m/pet/PetAkT', GmMgr.I.topUI, (node) => node.need('', PetAkT).setData(awakeningList()[0])),
  },
  TotePan: { ...veteran, open: () => Pet.Show(PetTab.totems, 2) },
  TotePanMoving: { ...veteran, open: () => Pet.Show(PetTab.totems, 1) },
  TotePanLocked: { ...veteran, open: () => Pet.Show(PetTab.totems, 4) },
  TmPtSl: { ...veteran, open: () => TmPtSl.Show(PetM.I.gToTeList().filter(({ State }) => State)[0], 1) },
  ToteFul: { ...veteran, open: () => ToteFul.Show(2) },
  TmMyPn: {
    ...veteran,
    // A pet is lent first, so that the window has one to show.
    open() {
      PetN.I.s_ToteHelpChange(PetM.I.petLis[0].Id);
      TmMyPn.Show();
    },
  },
  TmPnSl: { ...veteran, open: () => TmPnSl.Show() },
  TotePus: { ...veteran, open: TotePus.Show },
} satisfies Samples;
