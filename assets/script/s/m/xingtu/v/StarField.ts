import { instantiate, type Node, Sprite, type Vec2 } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { String2Items } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { STAR_ART, StarState } from '../ids';
import { prerequisitesOf, type StarLevels, type StarRow, stateOf } from '../rules';
import { StarChIt } from './StarChIt';

/** The positions of one star map and the lines between them. Their nodes serve every later drawing. */
export class StarField extends CmpBse {
  lines!: Node;
  stars!: Node;
  xxTpl!: Node;

  /** Where a position lies; nowhere for one that this chart has no place for. */
  pointOf: (pos: number) => Vec2 | undefined = () => undefined;
  /** The first row can be activated whatever it names. */
  opensFirst = false;

  private readonly items = new Map<number, StarChIt>();
  private rows: readonly StarRow[] = [];
  private levels: StarLevels = {};
  private labelled = false;
  private inSight: (point: Vec2) => boolean = () => true;
  private costIds: number[] = [];

  override onLoad(): void {
    this.addE(EId.On_Bag_Item_Change, (changed) => this.costIds.some((id) => changed[id]) && this.drawArrows());
    this.addE(
      EId.On_RoleAttr_Change,
      (changed) => ('His_Star_Max' in changed || 'Cost_Star_Num' in changed) && this.drawArrows(),
    );
  }

  draw(rows: readonly StarRow[], levels: StarLevels): void {
    if (rows !== this.rows) {
      this.costIds = [...new Set(rows.flatMap(({ LevelItems }) => String2Items(LevelItems).map(({ id }) => id)))];
      for (const item of this.items.values()) item.select(false);
    }
    [this.rows, this.levels] = [rows, levels];
    for (const { node } of this.items.values()) node.active = false;
    this.drawLines();
    this.showWithin(this.inSight);
  }

  /** Only what can be seen is shown, and made when it first is. */
  showWithin(inSight: (point: Vec2) => boolean): void {
    this.inSight = inSight;
    for (const row of this.rows) {
      const point = this.pointOf(row.Pos);
      const item = this.items.get(row.Pos);
      if (point && inSight(point)) this.show(row, point);
      else if (item) item.node.active = false;
    }
  }

  showLabels(labelled: boolean): void {
    this.labelled = labelled;
    for (const item of this.shown()) item.labShow(labelled);
  }

  tap(row: StarRow): void {
    const point = this.pointOf(row.Pos);
    if (point) this.show(row, point).clk();
  }

  private shown(): StarChIt[] {
    return [...this.items.values()].filter(({ node }) => node.active);
  }

  private drawArrows(): void {
    for (const item of this.shown()) item.drawArrow();
  }

  private show(row: StarRow, point: Vec2): StarChIt {
    const item = this.items.get(row.Pos) ?? this.make(row.Pos, point);
    if (item.node.active) return item;
    const least = this.opensFirst && row === this.rows[0] ? StarState.reachable : StarState.locked;
    item.node.active = true;
    item.upD(row, this.levels[row.Pos] ?? 0, Math.max(least, stateOf(row, this.levels)));
    item.labShow(this.labelled);
    return item;
  }

  private make(pos: number, point: Vec2): StarChIt {
    const node = Object.assign(instantiate(this.xxTpl), { name: `star${pos}`, position: point });
    // Labels hang below their star, so the higher one is drawn later.
    this.stars.addChild(node, Math.round(point.y));
    const item = node.need('', StarChIt);
    this.items.set(pos, item);
    return item;
  }

  private drawLines(): void {
    const links = this.rows.flatMap((row) =>
      prerequisitesOf(row).flatMap((before) => {
        const from = this.pointOf(before);
        const to = this.pointOf(row.Pos);
        const isLit = this.levels[before] && this.levels[row.Pos];
        return from && to ? { name: `${before}_${row.Pos}`, from, to, isLit } : [];
      }),
    );
    showEach(this.lines, links, (cell, { name, from, to, isLit }) => {
      const dx = to.x - from.x;
      const dy = to.y - from.y;
      const lie = {
        x: from.x + dx / 2,
        y: from.y + dy / 2,
        width: Math.hypot(dx, dy),
        angle: (Math.atan2(dy, dx) * 180) / Math.PI,
      };
      const line = Object.assign(cell, { name, ...lie });
      setSprite(line.need('', Sprite), STAR_ART + (isLit ? 'img_lxian' : 'img_axian'));
    });
  }
}
