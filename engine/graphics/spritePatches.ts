import type { SpriteFrame } from '../assets/SpriteFrame';
import { clamp, type Rect } from '../core/geometry';
import { MeshPatch, type QuadPatch } from './patches';

export type FillType = 'horizontal' | 'vertical' | 'radial';

/** The whole frame, stretched to the box. */
export function simplePatch(frame: SpriteFrame, box: Rect, trim: boolean): QuadPatch {
  const { rect, scale, overhang, corner } = frame;
  const stretchX = box.width / (trim ? frame.trimmedWidth : frame.width);
  const stretchY = box.height / (trim ? frame.trimmedHeight : frame.height);
  const width = (rect.width / scale) * stretchX;
  const height = (rect.height / scale) * stretchY;
  const left = box.x + ((trim ? 0 : corner.x / scale) - overhang[0]) * stretchX;
  const top = box.y + box.height - ((trim ? 0 : corner.y / scale) - overhang[1]) * stretchY;
  return { kind: 'quad', texture: frame.texture, rect, box: { x: left, y: top - height, width, height } };
}

/** The untrimmed frame at its own size around the origin, as animations show it over and over. */
export function centredPatches(frame: SpriteFrame): readonly QuadPatch[] {
  const { width, height } = frame;
  frame.centred ??= [simplePatch(frame, { x: -width / 2, y: -height / 2, width, height }, false)];
  return frame.centred;
}

/** Nine slices. Corners never stretch: where they must change size, they do so alike in both directions. */
export function slicedPatch(frame: SpriteFrame, box: Rect): MeshPatch {
  const { rect, scale } = frame;
  const [left, top, right, bottom] = frame.inset;
  const [overLeft, overTop, overRight, overBottom] = frame.overhang;
  // A button has side borders only: its ends grow and shrink with its height.
  const natural =
    top + bottom === 0 ? box.height / frame.trimmedHeight : left + right === 0 ? box.width / frame.trimmedWidth : 1;
  const room = (length: number, borders: number) => (borders > 0 ? length / borders : natural);
  const zoom = Math.min(
    natural,
    room(box.width, left + right - overLeft - overRight),
    room(box.height, top + bottom - overTop - overBottom),
  );
  const zoomX = left + right === 0 ? natural : zoom;
  const zoomY = top + bottom === 0 ? natural : zoom;
  const x0 = box.x - overLeft * zoomX;
  const x1 = box.x + box.width + overRight * zoomX;
  const y0 = box.y + box.height + overTop * zoomY;
  const y1 = box.y - overBottom * zoomY;
  const xs = [x0, x0 + left * zoomX, x1 - right * zoomX, x1];
  const ys = [y0, y0 - top * zoomY, y1 + bottom * zoomY, y1];
  const us = [0, left * scale, rect.width - right * scale, rect.width];
  const vs = [0, top * scale, rect.height - bottom * scale, rect.height];

  const mesh = new MeshPatch(frame.texture, rect);
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 4; column++) {
      const at = mesh.vertex(xs[column], ys[row], rect.x + us[column], rect.y + vs[row]);
      if (row < 3 && column < 3) mesh.indices.push(at, at + 1, at + 5, at, at + 5, at + 4);
    }
  }
  return mesh;
}

/** The frame repeated at its own size, from the top left. */
export function tiledPatch(frame: SpriteFrame, box: Rect): MeshPatch {
  const { rect, scale } = frame;
  const mesh = new MeshPatch(frame.texture, rect);
  const tileWidth = Math.max(1, rect.width / scale);
  const tileHeight = Math.max(1, rect.height / scale);
  for (let down = 0; down < box.height; down += tileHeight) {
    for (let across = 0; across < box.width; across += tileWidth) {
      const width = Math.min(tileWidth, box.width - across);
      const height = Math.min(tileHeight, box.height - down);
      mesh.quad(
        { x: rect.x, y: rect.y, width: width * scale, height: height * scale },
        { x: box.x + across, y: box.y + box.height - down - height, width, height },
      );
    }
  }
  return mesh;
}

/** A share of a quad: a stripe, or a sector round its centre. */
export function filledPatch(
  { texture, rect, box }: QuadPatch,
  type: FillType,
  start: number,
  range: number,
): MeshPatch {
  const mesh = new MeshPatch(texture, rect);
  /** u runs to the right and v upwards, both from 0 to 1. */
  const vertex = (u: number, v: number) =>
    mesh.vertex(box.x + u * box.width, box.y + v * box.height, rect.x + u * rect.width, rect.y + (1 - v) * rect.height);
  const share = clamp(range || 0, -1, 1);
  const from = Math.min(start, start + share);
  const to = Math.max(start, start + share);

  if (type !== 'radial') {
    const low = clamp(from, 0, 1);
    const high = clamp(to, 0, 1);
    const [u0, u1, v0, v1] = type === 'horizontal' ? [low, high, 0, 1] : [0, 1, low, high];
    const first = vertex(u0, v0);
    vertex(u1, v0);
    vertex(u1, v1);
    vertex(u0, v1);
    return mesh.closeQuad(first);
  }

  const onRim = (turns: number) => {
    const cos = Math.cos(turns * 2 * Math.PI);
    const sin = Math.sin(turns * 2 * Math.PI);
    const reach = 0.5 / Math.max(Math.abs(cos), Math.abs(sin));
    return vertex(0.5 + cos * reach, 0.5 + sin * reach);
  };
  const centre = vertex(0.5, 0.5);
  // Always five triangles, one for each side that the sector can touch, so that the mesh keeps its size.
  const firstCorner = (Math.floor(from * 4 - 0.5) + 1.5) / 4;
  let previous = onRim(from);
  for (let side = 0; side < 5; side++) {
    const next = onRim(Math.min(to, firstCorner + side / 4));
    mesh.indices.push(centre, previous, next);
    previous = next;
  }
  return mesh;
}
