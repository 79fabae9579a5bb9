import { type Node, RADIANS_PER_DEGREE } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Tool } from '#m/uts/Tool';

export enum CirgenType {
  /** From the right, clockwise. */
  FULL = 0,
  /** From the left over the top to the right. */
  SEMI = 1,
}

/** Places nodes evenly on a circle or a half circle. */
export class Cirgen extends CmpBse {
  /** 分布类型：FULL为完整圆， SEMI为半圆 */
  Type = CirgenType.FULL;
  /** 圆的半径 */
  radius = 0;
  private _nodeList: readonly Node[] = [];

  init(nodes: readonly Node[]): void {
    this._nodeList = nodes;
  }

  /** Shows the first `count` nodes and hides the rest. */
  Show(count: number): void {
    if (!this.radius || !count) return;
    const [total, divisions] = this.Type === CirgenType.SEMI ? [180, Math.max(1, count - 1)] : [360, count];
    this._nodeList.forEach((node, index) => {
      node.active = index < count;
      if (!node.active) return;
      const angle = (total - (index * total) / divisions) * RADIANS_PER_DEGREE;
      node.setPosition(this.radius * Math.cos(angle), this.radius * Math.sin(angle));
      Tool.I.log(`x = ${Math.floor(node.x)} y = ${Math.floor(node.y)}`);
    });
  }
}
