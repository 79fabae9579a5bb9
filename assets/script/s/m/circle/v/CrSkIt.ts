import { type Label, type Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { num2Word } from '#m/uts/numbers';
import { getBorderImg, gSkinR } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { CirclM } from '../CirclM';

/** The cell of a magic circle. Its list takes its taps. */
export class CrSkIt extends CmpBse {
  SpriteQua!: Sprite;
  SpriteIcon!: Sprite;
  gray!: Node;
  status!: Node;
  LabelDesc!: Label;
  SpriteSel!: Node;
  stage!: Label;
  red!: Node;

  circleId = 0;

  stData(id: number, isChosen: boolean, isRed: boolean): void {
    const rarity = CirclM.I.gRarity(id);
    this.circleId = id;
    this.node.name = `circle${id}`;
    setSprite(this.SpriteQua, gSkinR(rarity));
    setSprite(this.node.need('', Sprite), getBorderImg(rarity));
    setItemIcon(this.SpriteIcon, CirclM.I.gIcon(id));
    this.SpriteSel.active = isChosen;
    this.red.active = isRed;
    this.showStage(0);
    this.updateSatusDesc();
  }

  /** The bond stage; 0 shows none. */
  showStage(stage: number): void {
    this.stage.string = stage ? `${num2Word(stage)}重` : '';
  }

  private updateSatusDesc(): void {
    const isActive = CirclM.I.isActive(this.circleId);
    const isWorn = CirclM.I.isHuanHua(this.circleId);
    this.gray.active = !isActive;
    setState(this.SpriteIcon, !isActive);
    this.status.active = isWorn || !isActive;
    this.LabelDesc.string = isWorn ? '幻化中' : '未激活';
    this.LabelDesc.node.color = isWorn ? '#48FF39' : '#ff4242';
  }
}
