import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { Attribute } from '#s/com/attr/AttrModel';
import type { PrgPro } from '#s/com/PrgPro';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { type BookDat, HdBoM } from '#s/m/hdBook/HdBoM';
import { CardClass } from '#s/m/hdBook/ids';
import { FayBoyM } from '../FayBoyM';
import { LockUnit, SkillCellKind } from '../ids';
import type { ToyMasterD } from '../ToyMaster';
import { FByAPy } from './com/FByAPy';
import { FyBTyI } from './com/FyBTyI';
import { FyBySk } from './com/FyBySk';

const OWN = 1;

/** The toy master with its skills, over the list of toys. */
export class FyByTy extends CmpBse {
  levelLb!: Label;
  stars!: PrgPro;
  hintLb!: Label;
  skillNd!: Node;
  zhanNd!: ZhanLiNode;
  list!: List;

  private toys: BookDat[] = [];

  override start(): void {
    const changes = [EId.On_S2CPhotoBookLevelUp, EId.On_PhotoBookStrength, EId.On_ToyMaster_Change];
    this.addEach(changes, this.stData);
    this.stData();
  }

  stData(): void {
    const { toyMaster, toyMasterLevel } = FayBoyM.I;
    this.toys = HdBoM.I.gtBookL(CardClass.toys);
    this.list.numItems = this.toys.length;
    const master = toyMaster.gToyMaster(toyMasterLevel, HdBoM.I.gStarNumByClass(CardClass.toys));
    const ofToys = this.toys.flatMap(({ act, Attr, stregAttr, extAttr }) => (act ? [Attr, stregAttr, extAttr] : []));
    const total = Attribute.Sum([...ofToys, master?.lv ? master.attr : null]);
    this.zhanNd.show(total.fightValue, () => FByAPy.Show(total, '玩具属性'));
    if (master) this.drawMaster(master);
  }

  renderToy(item: Node, index: number): void {
    item.need('', FyBTyI).stData(OWN, this.toys[index]);
  }

  private drawMaster({ lv, nowStar, needStar, lim1, lim2, bManji, skillA }: ToyMasterD): void {
    const unmet = [lim1, lim2].find((limit) => limit && !limit.b);
    const plain = bManji ? '玩具大师已满级' : `玩具总星级达到${needStar}星可升至下一级`;
    this.levelLb.string = `玩具大师 ${lv}级`;
    this.stars.setNewData(nowStar, needStar);
    this.hintLb.string = unmet?.s ?? plain;
    this.hintLb.node.color = unmet ? '#ff6b62' : '#fef4df';
    const skills = skillA.toSorted((a, b) => a.part - b.part);
    showEach(this.skillNd, skills, (node, skill) => {
      const cell = node.need('', FyBySk);
      cell.stType(SkillCellKind.toyMaster, LockUnit.level);
      cell.stData(skill);
    });
  }
}
