import { type Container, Graphics, Mesh, MeshGeometry, Texture as PixiTexture, Sprite } from 'pixi.js';
import type { Texture } from '../assets/Texture';
import type { Color } from '../core/Color';
import type { MeshPatch, Patch, QuadPatch, ShapePatch } from '../graphics/patches';
import { GpuTexture } from './textures';

/** The display object of one patch. It is kept as long as the patches that follow are of the same kind. */
export class Picture {
  readonly display: Container;
  /** What the display object must be scaled by to fill its patch. */
  stretchX = 1;
  stretchY = 1;
  /** A colour of the patch's own. */
  color: Color | null = null;
  private texture: Texture | null = null;
  private gpu: GpuTexture | null = null;

  constructor(readonly kind: Patch['kind']) {
    if (kind === 'quad') this.display = new Sprite();
    else if (kind === 'shapes') this.display = new Graphics();
    else this.display = new Mesh({ geometry: batchedGeometry(), texture: PixiTexture.EMPTY });
  }

  show(patch: Patch, grey: boolean): void {
    if (patch.kind === 'shapes') {
      showShapes(this.display as Graphics, patch);
      return;
    }
    this.hold(patch.texture);
    const { gpu } = this;
    const texture = !gpu
      ? PixiTexture.EMPTY
      : grey
        ? gpu.greyPart(patch.rect)
        : patch.kind === 'quad'
          ? gpu.part(patch.rect)
          : gpu.whole;
    if (patch.kind === 'quad') this.showQuad(this.display as Sprite, patch, texture);
    else this.showMesh(this.display as Mesh, patch, texture, grey);
  }

  destroy(): void {
    const geometry = this.display instanceof Mesh ? this.display.geometry : null;
    this.display.destroy();
    geometry?.destroy(true);
    this.hold(null);
  }

  private hold(texture: Texture | null): void {
    if (this.texture === texture && this.gpu) return;
    this.gpu?.giveBack();
    this.texture = texture;
    this.gpu = texture && GpuTexture.take(texture);
  }

  private showQuad(sprite: Sprite, { box }: QuadPatch, texture: PixiTexture): void {
    wear(sprite, texture);
    sprite.roundPixels = this.texture?.snapsToPixels ?? false;
    // The box's offset goes into the anchor, so that the sprite's own position stays free for that of its node.
    sprite.anchor.set(-box.x / box.width || 0, (box.y + box.height) / box.height || 0);
    this.stretchX = box.width / texture.orig.width;
    this.stretchY = box.height / texture.orig.height;
  }

  private showMesh(mesh: Mesh, patch: MeshPatch, texture: PixiTexture, grey: boolean): void {
    const { geometry } = mesh;
    const origin = grey ? patch.rect : { x: 0, y: 0 };
    // A bar that grows or a number that changes mostly keeps its count of corners, and typed arrays are slow to make.
    const fitting = (old: Float32Array) =>
      old.length === patch.positions.length ? old : new Float32Array(patch.positions.length);
    const positions = fitting(geometry.positions);
    const uvs = fitting(geometry.uvs);
    for (let at = 0; at < positions.length; at += 2) {
      positions[at] = patch.positions[at];
      positions[at + 1] = -patch.positions[at + 1];
      uvs[at] = (patch.texels[at] - origin.x) / texture.width;
      uvs[at + 1] = (patch.texels[at + 1] - origin.y) / texture.height;
    }
    wear(mesh, texture);
    geometry.positions = positions;
    geometry.uvs = uvs;
    geometry.indices = new Uint32Array(patch.indices);
    this.color = patch.color;
  }
}

/**
 * The library keeps its list of draws when the new texture is on it already. The old one would stay on it, too, also
 * after its end, and break off the frame.
 */
function wear(display: Sprite | Mesh, texture: PixiTexture): void {
  const group = display.parentRenderGroup;
  if (group && display.texture.source !== texture.source) group.structureDidChange = true;
  display.texture = texture;
}

function batchedGeometry(): MeshGeometry {
  const geometry = new MeshGeometry({});
  geometry.batchMode = 'batch';
  return geometry;
}

function showShapes(graphics: Graphics, { shapes }: ShapePatch): void {
  graphics.clear();
  for (const { path, color, lineWidth } of shapes) {
    graphics.beginPath();
    for (const step of path) {
      if (step.op === 'close') graphics.closePath();
      else if (step.op === 'rect') graphics.rect(step.x, -step.y - step.height, step.width, step.height);
      else if (step.op === 'ellipse') graphics.ellipse(step.x, -step.y, step.radiusX, step.radiusY);
      else graphics[step.op](step.x, -step.y);
    }
    const style = { color: color.rgb, alpha: color.a / 255 };
    if (lineWidth === undefined) graphics.fill(style);
    else graphics.stroke({ ...style, width: lineWidth });
  }
}
