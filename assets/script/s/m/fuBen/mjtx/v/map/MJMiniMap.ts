import { act, instantiate, type Node, Sprite, type Vec2 } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { cellKey, diamondPos, GRID_ART, GridEventType } from '../../ids';
import { MJTXM } from '../../MJTXM';
import type { MJMap } from './MJMap';

const CELL = { width: 68, height: 36 };
/** A grid whose sides add up to this is shown whole at full size. */
const FITTING_SIDES = 20;

/** The grid from above: a widget that follows the role, or the whole of it. */
export class MJMiniMap extends CmpBse {
  nMap!: Node;
  nRole!: Node;
  nPrefab!: Node;
  isWidget = false;

  private map: MJMap | undefined;
  private readonly CellMap = new Map<string, Node>();

  show(map: MJMap): void {
    if (!this.map) {
      this.addE(EId.On_YJFB_GridData, this.draw);
      this.addE(EId.On_YJFB_MoveStep, (cell) => this.follow(cell, map.StepTime));
    }
    this.map = map;
    this.draw();
    this.follow({ x: map.curX, y: map.curY }, 0);
    if (this.isWidget) return;
    this.nMap.scale = FITTING_SIDES / (map.size.x + map.size.y);
    this.nMap.x = (-(map.size.x + 1) / 2) * CELL.width * this.nMap.scale;
  }

  /** The grid lies in a ring of hidden cells. */
  private draw(): void {
    if (!this.map) return;
    const { size, record } = this.map;
    for (let x = 0; x <= size.x + 1; x++) {
      for (let y = 0; y <= size.y + 1; y++) {
        const cell = MJTXM.I.gCellData(record, x, y);
        const type = MJTXM.I.gEventCfg(cell?.EventId ?? 0)?.EventType ?? 0;
        const node = this.cellAt(x, y);
        const icon = node.need('icon', Sprite);
        setSprite(node.need('', Sprite), `${GRID_ART}img_ditu${cell ? 2 : 1}`);
        icon.node.active = type > 0 && type < GridEventType.coins;
        if (icon.node.active) setSprite(icon, `${GRID_ART}img_dj${type}`);
      }
    }
  }

  private cellAt(x: number, y: number): Node {
    const known = this.CellMap.get(cellKey(x, y));
    if (known) return known;
    const node = Object.assign(instantiate(this.nPrefab), { active: true, position: diamondPos(x, y, CELL) });
    this.nMap.addChild(node, y - x);
    this.CellMap.set(cellKey(x, y), node);
    return node;
  }

  private follow(cell: Vec2, seconds: number): void {
    const { x, y } = diamondPos(cell.x, cell.y, CELL);
    const move = (node: Node, toX: number, toY: number) =>
      seconds && node.activeInHierarchy ? node.runAction(act.moveTo(seconds, toX, toY)) : node.setPosition(toX, toY);
    move(this.nRole, x, y + 10);
    if (this.isWidget) move(this.nMap, -x, -y);
  }
}
