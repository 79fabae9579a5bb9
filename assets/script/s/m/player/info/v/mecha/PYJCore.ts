import type { Label, Node, RichText } from '#engine';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { Attribute } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import type { SkName } from '#s/com/v/SkName';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { gYJCoreSkillInfo } from '#s/m/yanJia/rows';
import { PInfoM } from '../../PInfoM';
import { PYJCIt } from './PYJCIt';

/** The cores of another player's mecha. */
export class PYJCore extends WinMi {
  static Show(): void {
    UIMgr.I.showWindowFrameMiddle<PYJCore>({ prefabName: 'p/m/player/info/PYJCore', title: '核心' });
  }

  cores!: Node;
  figure!: Node;
  namePlate!: SkName;
  power!: ZhanLiNode;
  attrs!: AttrBlock;
  skillName!: Label;
  skillDesc!: RichText;

  override start(): void {
    this.addE(EId.On_YJ_Core_sel, this.show);
    this.show(0);
  }

  private show(chosen: number): void {
    const player = Object.assign(PInfoM.I, { curCore_sel: chosen });
    const cores = player.sortCoreList();
    showEach(this.cores, cores, (cell, core, at) => {
      cell.name = `core${at}`;
      cell.need('', PYJCIt).setData1(core, at, chosen);
    });
    if (!cores[chosen]) return;
    const { core_cfg: row, core_sev: record } = cores[chosen];
    const { core_attr, core_addattr } = player.gYJCoreAttr(row, record);
    const { name, desc } = gYJCoreSkillInfo(row, record);
    showOnlyEffect(this.figure, `e/yanjia/ui_${row.AnimId}`);
    this.namePlate.init({ q: row.Quality, name: row.Name, starL: record?.Star ?? 0 });
    this.power.showSets(core_attr.fightValue, Boolean(record), {
      核心激活属性: core_attr,
      核心升级属性: core_addattr,
    });
    this.attrs.show(Attribute.add1(core_attr, core_addattr).mul(1));
    this.skillName.string = `核心技·${name}${record ? '' : '（未激活）'}`;
    this.skillDesc.string = desc;
  }
}
