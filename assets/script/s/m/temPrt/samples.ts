/*
 * Lists ready-made states of the partner view: a veteran's pets, his fairies, a player of level 12
 * and the team line-up. Each names the game it needs and how to open the view.
 */
import type { Samples } from '#m/ui/samples';
import { PartnerTab } from '#s/com/pet/v/PBstIm';
import { FuncType } from '#s/m/grade/FuncType';
import { PetM } from '#s/m/pet/PetM';
import { TePtN } from './TePtN';
import { PetBSt } from './v/PetBSt';

const veteran = { needs: 'game', query: { veteran: 1, kids: 1 } } as const;

export default {
  PetBSt: { ...veteran, open: () => PetBSt.Show() },
  PetBStFairies: { ...veteran, open: () => PetBSt.Show(PartnerTab.Fairy) },
  PetBStLocked: { needs: 'game', query: { level: 12 }, open: () => PetBSt.Show() },
  TemPrt: {
    ...veteran,
    open() {
      // Puts a fighting pet into the first position, so that the line-up is not shown empty.
      TePtN.I.setUnit({ Id: PetM.I.FgPet[0].Id, Type: FuncType.Pet, Pos: 1 });
      PetBSt.ShowLineUp();
    },
  },
} satisfies Samples;
