import { instantiate, type Label, type Node } from '#engine';
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { ShowItemList } from '#s/com/item/itemLists';
import { PetM } from '#s/m/pet/PetM';
import { SectM } from '#s/m/sect/SectM';
import type { Pet2 } from '#types/proto';
import { type HeadOptions, PetHed } from './PetHed';

type PetRow = Row<'Cfg_Pet2_D'>;

const showDetail = (petData: Pet2) => Views.PetDtl.Show({ petData }, false);

/** A titled row of pet heads, or of items. */
export class PetCdI extends CmpBse {
  Title!: Label;
  Pets!: Node;
  items!: Node;

  private shown: PetRow[] = [];

  reName(title: string): void {
    this.Title.string = title;
  }

  /** Every visible pet of the quality. */
  lodPts(quality: number): void {
    const rows = rowsOf(Config.I.Cfg_Pet2_D).filter((row) => row.Quality === quality && row.IsVisible === 1);
    this.showHeads(rows, { showName: true });
  }

  addPHd(row: PetRow): void {
    this.showHeads([...this.shown, row], { showName: true });
  }

  /** The pets of the park that are still there. */
  addZPH(ids: readonly number[], showName = false): void {
    const { park, pasture } = SectM.I;
    const rows = ids.flatMap((id) => {
      const pet = park.isOwn ? park.getPetById(id) : pasture.getCrsPetById(id);
      const row = pet && Config.I.GetPetInfoById(pet.PetId);
      return row ? { ...row, Type: pet.Type, Rarity: pet.Rarity, Quality: pet.Quality } : [];
    });
    this.showHeads(rows, { showName, showPaizi: true });
  }

  addBgItm(items: readonly { Id: number }[]): void {
    this.shown = [];
    this.Pets.active = false;
    this.items.active = true;
    ShowItemList(
      this.items,
      items.map(({ Id }) => ({ IId: Id })),
      { needName: true, needNum: false },
    );
  }

  private showHeads(rows: PetRow[], options: HeadOptions): void {
    this.shown = rows;
    this.Pets.active = true;
    this.items.active = false;
    ResMgr.I.getPrefab(
      'p/m/com/PetHed',
      (prefab) => {
        if (this.shown !== rows) return;
        while (this.Pets.childrenCount < rows.length) this.Pets.addChild(instantiate(prefab));
        this.Pets.children.forEach((head, index) => {
          head.active = index < rows.length;
          if (head.active)
            head.need('', PetHed).setdat(PetM.I.gtCfgPetInfo(rows[index]), { ...options, onPick: showDetail });
        });
      },
      this,
    );
  }
}
