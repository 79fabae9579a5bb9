/*
 * Records drawing calls as data and hands them over as one patch. Steps gather in the current path
 * and show nothing by themselves; filling or stroking stores that path with its colour as a shape
 * and asks the node for a repaint. `paint` then returns the stored shapes in call order. They stay
 * until `clear`, so a picture that changes has to be cleared and recorded again.
 */
import { Color, type ColorLike } from '../core/Color';
import { Graphic } from './Graphic';
import { NO_PATCHES, type Patch, type PathStep, type Shape } from './patches';

/** Lines and filled shapes, in the node's space. A path can be filled and then stroked; the next step begins a new one. */
export class Graphics extends Graphic {
  static override readonly settings: readonly string[] = ['lineWidth', 'strokeColor', 'fillColor'];

  lineWidth = 1;
  strokeColor: ColorLike = Color.BLACK;
  fillColor: ColorLike = Color.WHITE;
  private shapes: Shape[] = [];
  private path: PathStep[] = [];
  private pathUsed = false;

  moveTo(x: number, y: number): this {
    return this.add({ op: 'moveTo', x, y });
  }

  lineTo(x: number, y: number): this {
    return this.add({ op: 'lineTo', x, y });
  }

  /** (x, y) is the bottom left corner. */
  rect(x: number, y: number, width: number, height: number): this {
    return this.add({ op: 'rect', x, y, width, height });
  }

  ellipse(x: number, y: number, radiusX: number, radiusY: number): this {
    return this.add({ op: 'ellipse', x, y, radiusX, radiusY });
  }

  circle(x: number, y: number, radius: number): this {
    return this.ellipse(x, y, radius, radius);
  }

  close(): this {
    return this.add({ op: 'close' });
  }

  fill(): this {
    // The colour is read at the call, so assigning another `fillColor` later affects only the
    // shapes recorded after that.
    return this.use({ path: this.path, color: Color.from(this.fillColor) });
  }

  stroke(): this {
    return this.use({ path: this.path, color: Color.from(this.strokeColor), lineWidth: this.lineWidth });
  }

  clear(): this {
    // New lists replace the old ones instead of being emptied, so a patch that `paint` gave out
    // earlier keeps its shapes.
    this.shapes = [];
    this.path = [];
    this.node.repaint();
    return this;
  }

  paint(): readonly Patch[] {
    return this.shapes.length > 0 ? [{ kind: 'shapes', shapes: this.shapes }] : NO_PATCHES;
  }

  private add(step: PathStep): this {
    // Recorded shapes hold this very array, so a used path is replaced, not emptied. For example,
    // rect, fill, stroke gives two shapes sharing one path; a circle after that starts its own
    // array, and without this it would also turn up in those two.
    if (this.pathUsed) this.path = [];
    this.pathUsed = false;
    this.path.push(step);
    return this;
  }

  private use(shape: Shape): this {
    this.shapes.push(shape);
    this.pathUsed = true;
    this.node.repaint();
    return this;
  }
}
