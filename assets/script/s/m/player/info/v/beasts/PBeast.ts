import { type Node, Sprite } from '#engine';
import { rowsOf } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { setSprite, setState } from '#m/uts/sprites';
import { Attribute } from '#s/com/attr/AttrModel';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { SkItem } from '#s/com/v/SkItem';
import type { SkName } from '#s/com/v/SkName';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BEAST_PARTS, beastPicture } from '#s/m/role/beast/kinds';
import { PInfoM } from '../../PInfoM';
import { PBAwST } from './PBAwST';
import { PBsSkT } from './PBsSkT';
import { PBstIt } from './PBstIt';

/** Another player's unlocked beasts, the worn one first, with the pieces and skills of the chosen one. */
export class PBeast extends CmpBse {
  list!: List;
  title!: SkName;
  figure!: Sprite;
  power!: ZhanLiNode;
  nEquipList: Node[] = [];
  nAwakeSkill!: SkItem;
  nSkillList: Node[] = [];
  attrs!: AttrBlock;

  private beastIds: number[] = [];
  private chosenId = 0;

  override onLoad(): void {
    this.addE(EId.On_Beast_Sel, this.show);
  }

  refData(): void {
    const unlocked = rowsOf(PInfoM.I.BeastList).filter(({ IsUnlock }) => IsUnlock);
    this.beastIds = unlocked.sort((a, b) => b.IsWear - a.IsWear).map(({ id }) => id);
    this.show(this.beastIds.includes(this.chosenId) ? this.chosenId : this.beastIds[0]);
    this.list.numItems = this.beastIds.length;
  }

  renderBeast(item: Node, index: number): void {
    item.name = `beast${this.beastIds[index]}`;
    item.need('', PBstIt).updateUI(this.beastIds[index], this.chosenId);
  }

  showAwakening(): void {
    PBAwST.Show(this.chosenId);
  }

  private show(id: number): void {
    const { beasts } = PInfoM.I;
    const beast = beasts.gInfo(id);
    if (!beast) return;
    const own = beasts.ownAttr(beast);
    const worn = beasts.getEqpAttr(id);
    const { SkillName, IconID, Quality } = beasts.gAwarkSkill(id) ?? {};
    this.chosenId = id;
    this.title.init({ q: beast.quality, name: beast.name, starL: beast.BeastStar });
    setSprite(this.figure, beastPicture(beast.spineId));
    this.power.showSets(beast.Fv, true, { 凶兽基础属性: own, 凶兽装备属性: worn ?? null });
    this.attrs.show(Attribute.add1(own, worn));
    this.nAwakeSkill.fill({ Name: SkillName, Icon: IconID, Quality, Active: beast.IsAwaken > 0 });
    for (const part of BEAST_PARTS) {
      this.drawPiece(this.nEquipList[part - 1], part);
      this.drawSkill(this.nSkillList[part - 1], part);
    }
  }

  private drawPiece(slot: Node, part: number): void {
    const { beasts } = PInfoM.I;
    const worn = beasts.gPartEquiped(this.chosenId, part);
    const cell = BgItem.of(slot.need('piece'));
    cell?.fill(worn && { IId: worn.ItemId, Star: worn.Star }, { ...BARE, needLink: true });
    cell?.sLv1(worn?.Level ?? 0);
    slot.need('outline').active = !worn;
    setItemIcon(slot.need('outline', Sprite), beasts.gPartEquip(this.chosenId, part));
    setState(slot.need('outline', Sprite), true);
  }

  private drawSkill(slot: Node, part: number): void {
    const skill = PInfoM.I.beasts.gSkillPart(this.chosenId, part);
    slot.active = Boolean(skill);
    if (!skill) return;
    const { SkillId, SkillName, IconID, Level, Quality } = skill;
    slot.need('SkItem', SkItem).fill({ Name: SkillName, Icon: IconID, Level, Quality, Active: Level > 0 });
    setTap(slot, () => PBsSkT.Show(SkillId));
  }
}
