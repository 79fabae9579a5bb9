import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { Attribute } from '#s/com/attr/AttrModel';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { LockUnit, SkillCellKind } from '#s/m/fayBoy/ids';
import { FyBTyI } from '#s/m/fayBoy/v/com/FyBTyI';
import type { BookDat } from '#s/m/hdBook/BookDat';
import { CardClass } from '#s/m/hdBook/ids';
import { PInfoM } from '../../PInfoM';
import { showBoySkills } from '../skins/skillRows';

const VIEW_ONLY = 0;

/** Another player's toys, under the skills of that player's toy master. */
export class PBoyTy extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<PBoyTy>({ prefabName: 'p/m/player/info/PBoyTy', title: '玩具' });
  }

  batNd!: ZhanLiNode;
  skillNd!: Node;
  list!: List;
  noNod!: Node;

  listD: BookDat[] = [];

  override start(): void {
    const player = PInfoM.I;
    const { skillA = [] } = player.gToyMaster(player.getMstLv(), player.gStarNumByClass(CardClass.toys)) ?? {};
    const skills = skillA.toSorted((a, b) => a.part - b.part);
    this.listD = player.gtBookL();
    this.list.numItems = this.listD.length;
    this.noNod.active = this.listD.length === 0;
    showBoySkills(
      this.skillNd,
      skills.map((skill) => ({ skill, kind: SkillCellKind.toyMaster, unit: LockUnit.level })),
    );
    this.batNd.showSets(player.getToyFv(), this.listD.length > 0, {
      图鉴升星属性: Attribute.Sum(this.listD.map(({ Attr }) => Attr)),
      图鉴强化属性: Attribute.Sum(this.listD.map(({ stregAttr }) => stregAttr)),
    });
  }

  onReaderList(item: Node, index: number): void {
    item.need('FyBTyI', FyBTyI).stData(VIEW_ONLY, this.listD[index]);
  }
}
