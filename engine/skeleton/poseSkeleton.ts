import { Color } from '../core/Color';
import { lerp, RADIANS_PER_DEGREE } from '../core/geometry';
import { MeshPatch } from '../graphics/patches';
import type { Pose, SkeletonAnimation, SkeletonData, SkeletonKey } from './SkeletonData';

/** x' = a x + c y + tx, y' = b x + d y + ty. */
type Matrix = readonly [a: number, b: number, c: number, d: number, tx: number, ty: number];

const IDENTITY: Matrix = [1, 0, 0, 1, 0, 0];
/** Top left, top right, bottom right, bottom left; as shares of a picture from its top left. */
const CORNERS = [
  [0, 0],
  [1, 0],
  [1, 1],
  [0, 1],
] as const;

function within([a, b, c, d, tx, ty]: Matrix, { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 }: Pose): Matrix {
  const cos = Math.cos(rotation * RADIANS_PER_DEGREE);
  const sin = Math.sin(rotation * RADIANS_PER_DEGREE);
  return [
    (a * cos + c * sin) * scaleX,
    (b * cos + d * sin) * scaleX,
    (c * cos - a * sin) * scaleY,
    (d * cos - b * sin) * scaleY,
    a * x + c * y + tx,
    b * x + d * y + ty,
  ];
}

/** Null before the first key, where the set-up pose holds. */
function around(keys: SkeletonKey[] | undefined, time: number): [SkeletonKey, SkeletonKey, number] | null {
  const index = keys?.findLastIndex((key) => (key.time ?? 0) <= time) ?? -1;
  if (!keys || index < 0) return null;
  const from = keys[index];
  const to = keys[index + 1];
  if (!to || from.curve === 'stepped') return [from, from, 0];
  const start = from.time ?? 0;
  return [from, to, (time - start) / ((to.time ?? 0) - start)];
}

function valueAt(keys: SkeletonKey[] | undefined, time: number, field: 'x' | 'y' | 'angle', neutral: number): number {
  const found = around(keys, time);
  if (!found) return neutral;
  const from = found[0][field] ?? neutral;
  let to = found[1][field] ?? neutral;
  if (field === 'angle') to -= Math.round((to - from) / 360) * 360;
  return lerp(from, to, found[2]);
}

/** The pictures of a skeleton at one moment of an animation, from back to front. */
export function poseSkeleton(data: SkeletonData, animation: SkeletonAnimation, time: number): MeshPatch[] {
  const { bones, slots, skins } = data.json;
  const matrices = new Map<string | undefined, Matrix>();
  for (const bone of bones) {
    const { rotate, translate, scale } = animation.bones?.[bone.name] ?? {};
    const pose = {
      x: (bone.x ?? 0) + valueAt(translate, time, 'x', 0),
      y: (bone.y ?? 0) + valueAt(translate, time, 'y', 0),
      rotation: (bone.rotation ?? 0) + valueAt(rotate, time, 'angle', 0),
      scaleX: (bone.scaleX ?? 1) * valueAt(scale, time, 'x', 1),
      scaleY: (bone.scaleY ?? 1) * valueAt(scale, time, 'y', 1),
    };
    matrices.set(bone.name, within(matrices.get(bone.parent) ?? IDENTITY, pose));
  }

  return slots.flatMap((slot) => {
    const tracks = animation.slots?.[slot.name];
    const shown = around(tracks?.attachment, time);
    const name = (shown ? shown[0].name : slot.attachment) ?? '';
    const attachment = skins.default?.[slot.name]?.[name];
    const region = attachment && data.regions.get(attachment.path ?? name);
    if (!region) return [];

    const { rect } = region;
    const mesh = new MeshPatch(data.texture, rect);
    const [a, b, c, d, tx, ty] = within(matrices.get(slot.bone) ?? IDENTITY, attachment);
    for (const [across, down] of CORNERS) {
      const x = (across - 0.5) * attachment.width;
      const y = (0.5 - down) * attachment.height;
      const [u, v] = region.rotated ? [down, 1 - across] : [across, down];
      mesh.vertex(a * x + c * y + tx, b * x + d * y + ty, rect.x + u * rect.width, rect.y + v * rect.height);
    }
    const tint = around(tracks?.color, time);
    if (tint) mesh.color = Color.fromHEX(tint[0].color ?? '').lerp(Color.fromHEX(tint[1].color ?? ''), tint[2]);
    else if (slot.color) mesh.color = Color.fromHEX(slot.color);
    return mesh.closeQuad(0);
  });
}
