import type { Label } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import type { CostRow } from '#s/com/v/CostRow';
import { ensure } from '#s/m/bag/costs';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { itemsOfCost } from '../../petReturns';
import type { PetAni } from '../com/PetAni';
import type { PetChange } from '../com/PetChange';
import { showPetName } from '../com/PetIf';
import { PetPage } from '../com/PetPage';
import { DSGLChose } from './DSGLChose';

/** The evolution page: one pet of a species becomes one of another. */
export class DSGL extends PetPage {
  figures: PetAni[] = [];
  names: Label[] = [];
  change!: PetChange;
  chosenText!: Label;
  cost!: CostRow;

  private row: Row<'Cfg_PetEvolution'> | undefined;
  private chosenId = '';

  private get chosen() {
    const pet = PetM.I.gPById(this.chosenId);
    return pet?.IId === this.row?.PetId ? pet : undefined;
  }

  show(speciesId: number): void {
    this.row = Config.I.getPetEvolution(speciesId);
    this.draw();
    const onChosen = (id: string) => {
      this.chosenId = id;
      this.draw();
    };
    this.addE(EId.On_DSGLPetHedSel, onChosen);
  }

  /** Until a pet is chosen, a fresh one of the species stands for it. */
  draw(): void {
    const { row, chosen } = this;
    const [from, to] = [row?.PetId, row?.ToPetId].map((id) => PetM.I.petCfg(id ?? 0));
    if (!row || !from || !to) return;
    const before = chosen ?? { ...PetM.I.gtCfgPetInfo(from), L: 1, R: 0 };
    const after = { ...before, IId: to.PetId, Q: Math.max(before.Q, to.Quality) };
    for (const [side, pet] of [before, after].entries()) {
      this.figures[side].stData(pet, false);
      this.figures[side].post.active = false;
      showPetName(this.names[side], pet);
    }
    this.change.show(before, after);
    this.chosenText.string = chosen ? '进阶后保留等级、形态与已学技能' : `请选择一只${from.Name}`;
    const cost = itemsOfCost(row.Cost).at(0);
    this.cost.node.active = Boolean(cost);
    if (cost) this.cost.setData(cost.ItemId, cost.ItemNum);
  }

  choose(): void {
    DSGLChose.Show(this.row?.PetId ?? 0);
  }

  evolve(): void {
    const pet = this.chosen;
    if (!pet) MsgToast.ShowWithColor('请先选择要进阶的宠物');
    else if (ensure(this.row?.Cost)) {
      const before = structuredClone(pet);
      const evolved = (after: Pet2) => Views.ClnTip.Show(before, after, 'img_jinjiechenggong');
      PetN.I.C2SPetEvolution(pet.Id, evolved, { quiet: false });
    }
  }
}
