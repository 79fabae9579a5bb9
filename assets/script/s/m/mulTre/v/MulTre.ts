import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { pavilionFloors } from '../ids';
import { MlTrIt } from './MlTrIt';
import { MlTrRd } from './MlTrRd';

/** The treasure pavilion: its floors and the prizes for collecting. */
export class MulTre extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<MulTre>({ prefabName: 'p/m/mulTre/MulTre' });
  }

  power!: ZhanLiNode;
  tally!: Label;
  floors!: List;
  prizes!: Node;

  override init(): void {
    this.addEach([EId.On_S2CPhotoBookLevelUp, EId.On_PhotoBookStrength, EId.On_PhotoBookRewardRecord], () =>
      this.draw(),
    );
    this.draw();
  }

  renderFloor(row: Node, index: number): void {
    row.name = `floor${index + 1}`;
    row.need('', MlTrIt).stData(pavilionFloors()[index]);
  }

  private draw(): void {
    const { prizes } = HdBoM.I;
    const floors = pavilionFloors().map((floor) => HdBoM.I.gtTTSuit(floor));
    const sumOf = (field: 'Cur' | 'All' | 'FitV') => floors.reduce((sum, floor) => sum + floor[field], 0);
    this.power.show(sumOf('FitV'));
    this.tally.string = `已收集 ${sumOf('Cur')}/${sumOf('All')}`;
    this.floors.numItems = floors.length;
    showEach(this.prizes, prizes, (cell, prize) => cell.need('', MlTrRd).upt(prize));
  }
}
