import { instantiate, Label, type Node, type Prefab, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';

export function showBoss(holder: Node, figureId: number): void {
  holder.clearChildren();
  holder.addChild(new AiaCom(figureId, ACTION_RES_TYPE.PET, ACTION_DIRECT.LEFT_DOWN));
}

/** The stage panel's row of five bosses: four heads, and the fifth in person. */
export class BossRow extends CmpBse {
  cell!: Prefab;
  /** The last is its own cell, and its first child holds the figure. */
  slots: Node[] = [];

  setBossLev(bosses: readonly { aid: number; levelNum: number }[], stage: number): void {
    this.slots.forEach((slot, index) => {
      const boss = bosses[index];
      slot.active = Boolean(boss);
      if (!boss) return;
      const isLast = index === this.slots.length - 1;
      if (isLast) showBoss(slot.children[0], boss.aid);
      const cell = isLast ? slot : this.newHead(slot, boss.aid, boss.levelNum < stage);
      cell.need('LabelGuan', Label).string = `第${boss.levelNum}关`;
      markCurrent(cell, boss.levelNum === stage);
    });
  }

  private newHead(slot: Node, figureId: number, isPassed: boolean): Node {
    const cell = instantiate(this.cell);
    slot.clearChildren();
    slot.addChild(cell);
    const head = cell.need('SpriteHead', Sprite);
    setSprite(head, `i/m/pHdIcn/${figureId}`);
    cell.need('SpritePass').active = head.grey = cell.need('SpriteBg1', Sprite).grey = isPassed;
    return cell;
  }
}

function markCurrent(cell: Node, isCurrent: boolean): void {
  for (const [child, sheet] of [
    ['SpriteBg2', 'e/guanKa/ui_8026'],
    ['NodeBatAni', 'e/player/ui_6574'],
  ]) {
    if (isCurrent) AiaCfg.I.showEffect(sheet, cell.need(child), 'loop');
    else cell.need(child).clearChildren();
  }
}
