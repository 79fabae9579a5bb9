import { basename } from 'node:path';
import type { SkeletonJson } from '#engine/skeleton/SkeletonData';
import { ALL, around, design, faint, outward, rays, SCALE, Sprite, star } from '#look/interface/paint/index';
import { json, pack, picture } from '#look/workshop/index';
import { type Move, tracksOf } from './moves';
import { drawSubject, type Subject } from './subject';
import { maker } from './Work';

interface Part {
  is: Subject;
  size: number;
  /** Of its middle, from the middle of its parent or from the skeleton's origin; y up. */
  at?: readonly [x: number, y: number];
  /** What it turns and grows about, from its middle. */
  pivot?: readonly [x: number, y: number];
  /** An earlier part, whose moves it shares. */
  on?: string;
  /** Its moves in every animation that does not name it. */
  moves?: readonly Move[];
}

/** By name: how long it lasts, and other moves for some parts. */
type Animations = Record<string, { seconds: number; moves?: Record<string, readonly Move[]> }>;

/** Parts from back to front, each on a bone of its own. */
export const skeleton = maker(
  async (path, parts: Record<string, Part>, animations: Animations = { animation: { seconds: 3 } }) => {
    const entries = Object.entries(parts);
    const packed = pack(
      await Promise.all(
        entries.map(async ([name, { is, size }]) => ({ name, image: (await drawSubject(is, size)).canvas })),
      ),
    );
    const data: SkeletonJson = { bones: [{ name: 'root' }], slots: [], skins: { default: {} }, animations: {} };
    const atlas = [`${basename(path)}.png`];

    for (const [index, [name, { at = [0, 0], pivot = [0, 0], on }]] of entries.entries()) {
      if (on && !data.bones.some((bone) => bone.name === on))
        throw new Error(`"${name}" is on "${on}", which must come before it`);
      const [parentX, parentY] = (on && parts[on].pivot) || [0, 0];
      data.bones.push({ name, parent: on ?? 'root', x: at[0] + pivot[0] - parentX, y: at[1] + pivot[1] - parentY });
      data.slots.push({ name, bone: name, attachment: name });

      // Packing has trimmed the picture, which moves its middle.
      const {
        rect: [left, top, width, height],
        corner,
        size,
      } = packed.frames[index];
      const x = (corner[0] + (width - size[0]) / 2) / SCALE - pivot[0];
      const y = -(corner[1] + (height - size[1]) / 2) / SCALE - pivot[1];
      data.skins.default[name] = { [name]: { x, y, width: width / SCALE, height: height / SCALE } };
      atlas.push(name, `  xy: ${left}, ${top}`, `  size: ${width}, ${height}`);
    }
    for (const [title, { seconds, moves }] of Object.entries(animations)) {
      const tracks = entries.map(([name, part]) => ({ name, ...tracksOf(moves?.[name] ?? part.moves ?? [], seconds) }));
      data.animations[title] = {
        bones: Object.fromEntries(tracks.map(({ name, bone }) => [name, bone])),
        slots: Object.fromEntries(tracks.map(({ name, slot }) => [name, slot])),
      };
    }
    return [
      picture(path, packed.image, { quality: 80 }),
      { file: `${path}.atlas`, data: `${atlas.join('\n')}\n` },
      json(`${path}.skeleton`, data),
    ];
  },
);

function sunWheel(colour: string): Sprite {
  const fading = (opacity: number) =>
    outward(100, 100, 10, 100, [faint('#fffbe8', opacity), faint(colour, opacity * 0.7), faint(colour, 0)]);
  return new Sprite(200, 200).fill(ALL, fading(0.6)).fill(rays(100, 100, 12, 100, 11), fading(0.9));
}

function sparkles(colour: string): Sprite {
  const stars = around(100, 100, 7, (index) => 70 + ((index * 13) % 22)).map(([x, y], index) =>
    star(x, y, 6 + (index % 3) * 2, 1.4, 4),
  );
  return new Sprite(200, 200, 6).fill(stars, '#ffffff', { colour, blur: 5 });
}

/** A prize that hovers in turning light, as one animation of this name. */
export function floating(subject: Subject, colour: string, size = 140, name = 'animation') {
  const parts: Record<string, Part> = {
    light: { is: design(sunWheel, colour), size: size * 1.8, moves: ['spin', 'pulse'] },
    subject: { is: subject, size, moves: ['bob'] },
    sparkles: { is: design(sparkles, colour), size: size * 1.5, moves: ['unspin', 'twinkle'] },
  };
  return skeleton(parts, { [name]: { seconds: 5 } });
}
