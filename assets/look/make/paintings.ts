/** Pictures cut from a vista: page tops, banners and cards. */
import { crc32 } from 'node:zlib';
import { loadImage } from '@napi-rs/canvas';
import {
  ALL,
  begonia,
  circle,
  cloud,
  downward,
  faint,
  inCorners,
  type Lettering,
  rim,
  Sprite,
  sideways,
  spriteFiles,
} from '#look/interface/paint/index';
import { randomFrom } from '#look/interface/paint/noise';
import { QUALITIES } from '#look/interface/parts/qualities';
import { dais, pedestal } from '#look/interface/parts/scenery';
import { type Ink, inked, widthOf } from '#look/interface/parts/words';
import type { Vista } from '#look/lands/vistas.list';
import { type Air, radiance, scatter } from './air';
import { drawSubject, type Subject, storedFile } from './subject';
import { maker } from './Work';

/** What drifts there unless a line says otherwise, and the deep colour that lies under letters. */
const HABITS: Record<Vista, [air: Air, deep: string]> = {
  spring: ['petals', '#8f2f5c'],
  autumn: ['leaves', '#7a2c0c'],
  sea: ['cranes', '#103f7e'],
  heaven: ['cranes', '#2c4c94'],
  moon: ['stars', '#0c1c48'],
  frost: ['snow', '#24507c'],
  ember: ['embers', '#380c0c'],
  abyss: ['fireflies', '#200c48'],
  jade: ['bamboo', '#0c4c44'],
  desert: ['clear', '#743410'],
  festival: ['lanterns', '#6c0c14'],
  storm: ['rain', '#14242f'],
};

/** What is left out follows from the path, so that two pictures of one vista differ by themselves. */
interface Framing {
  size?: readonly [width: number, height: number];
  /** From 1, all that fits, to about 1.5. */
  zoom?: number;
  /** The part that is shown, from 0 (left) to 1. */
  pan?: number;
  mirror?: boolean;
  air?: Air;
  /** Shifts the whole towards this colour. */
  tint?: string;
}

/** A wide painting is 500 pixels high: in a higher box it would be blown up, so the upright one is shown there. */
const HIGHEST_FOR_WIDE = 400;
const PAINTING = { format: 'jpeg', quality: 78, scale: 1.5 } as const;

async function landscape(path: string, vista: Vista, [width, height]: readonly [number, number], framing: Framing) {
  const random = randomFrom(crc32(path));
  const lots = [random(), random(), random()];
  const isTall = height > HIGHEST_FOR_WIDE;
  const {
    zoom = isTall ? 1 : 1.05 + lots[0] * 0.35,
    pan = lots[1],
    mirror = lots[2] < 0.5,
    air = HABITS[vista][0],
    tint,
  } = framing;
  const image = await loadImage(storedFile(`i/com/vista/${vista}${isTall ? '-tall' : ''}`));
  const scale = Math.max(width / image.width, height / image.height) * zoom;
  const [across, down] = [image.width * scale, image.height * scale];
  const painting = new Sprite(width, height);
  painting.moved({ x: mirror ? width : 0, mirror }, () =>
    painting.image(image, (width - across) * pan, (height - down) * 0.62, across, down),
  );
  if (tint) painting.blended({ mode: 'color', opacity: 0.45 }, () => painting.fill(ALL, tint));
  scatter(painting, air, random);
  return painting;
}

/** Stands a subject in its radiance, in the middle of a room of this size. */
async function present(on: Sprite, subject: Subject, x: number, y: number, width: number, height: number) {
  radiance(on, x, y, Math.min(width, height) * 0.72);
  on.centre(await drawSubject(subject, width, height), x, y);
}

interface Top extends Framing {
  /** For a figure that the page itself shows, with its feet 68 above the lower edge. */
  stand?: 'pedestal' | 'dais';
  subject?: Subject;
}

export const top = maker(async (path, vista: Vista, options: Top = {}) => {
  const { size = [656, 288], stand, subject } = options;
  const [width, height] = size;
  const painting = await landscape(path, vista, size, options);
  const deep = HABITS[vista][1];
  painting.fill(ALL, downward(height * 0.7, height, [faint(deep, 0), faint(deep, 0.35)]));
  if (stand) painting.centre({ pedestal, dais }[stand](), width / 2, height - 60);
  if (subject) await present(painting, subject, width / 2, height * (stand ? 0.42 : 0.5), width * 0.5, height * 0.66);
  return spriteFiles(path, painting, PAINTING);
});

interface Banner extends Framing {
  subject?: Subject;
  /** Where the subject stands; the title takes the other side. */
  side?: 'left' | 'right';
  /** A smaller line under the title. */
  line?: string;
  ink?: Ink;
}

function fitted(text: string, style: (size: number) => Lettering, size: number, room: number): Lettering {
  return style(Math.min(size, Math.floor((size * room) / widthOf(text, style(size)))));
}

export const banner = maker(async (path, vista: Vista, title: string, options: Banner = {}) => {
  const { size = [656, 240], subject, side = 'right', line, ink = 'gold' } = options;
  const [width, height] = size;
  const painting = await landscape(path, vista, size, options);
  const deep = HABITS[vista][1];
  /** Counted from the title's side. */
  const across = (share: number) => width * (side === 'right' ? share : 1 - share);
  const [x, y, room] = [
    subject ? across(0.33) : width / 2,
    height * (line ? 0.42 : 0.5),
    width * (subject ? 0.56 : 0.8),
  ];
  const shade = subject ? [0.72, 0.5, 0, 0] : [0, 0.5, 0.5, 0];
  painting.fill(
    ALL,
    sideways(
      across(0),
      across(1),
      shade.map((opacity) => faint(deep, opacity)),
    ),
  );
  if (subject) await present(painting, subject, across(0.8), height * 0.51, width * 0.37, height * 0.9);

  const letters = fitted(title, (size) => inked(ink, 'brush', size), Math.min(92, height * 0.38), room);
  const half = widthOf(title, letters) / 2;
  const clouds = [
    cloud(x - half * 0.8, y + letters.size * 0.36, letters.size * 0.55, -1),
    cloud(x + half * 0.82, y - letters.size * 0.5, letters.size * 0.45, 1),
  ];
  painting.fill(clouds, '#ffe6a0a0');
  painting.text(
    title,
    x,
    y,
    { ...letters, edge: ['#f3cf7c', letters.size * 0.045 + 3] },
    { colour: faint(deep, 0.9), blur: 10, drop: 4 },
  );
  painting.text(title, x, y, letters);
  if (line) {
    const small = fitted(line, (size) => inked('white', 'serif', size), Math.min(26, height * 0.13), room * 0.9);
    const [middle, reach] = [y + letters.size * 0.62 + small.size, small.size * 0.8];
    const band = (colour: string) =>
      sideways(
        x - room * 0.56,
        x + room * 0.56,
        [0, 0.85, 0.85, 0.85, 0].map((opacity) => faint(colour, opacity)),
      );
    painting.stroke(`M0 ${middle}H${width}`, reach * 2, band(deep));
    painting
      .stroke(`M0 ${middle - reach}H${width}M0 ${middle + reach}H${width}`, 1.2, band('#f3cf7c'))
      .text(line, x, middle, small);
  }
  return spriteFiles(path, painting, PAINTING);
});

interface Card extends Framing {
  /** 0 to 8: gives it a rim in that quality's metal. */
  quality?: number;
  name?: string;
}

export const card = maker(async (path, vista: Vista, subject: Subject, options: Card = {}) => {
  const { size = [210, 290], quality, name } = options;
  const [width, height] = size;
  const painting = await landscape(path, vista, size, { zoom: 1, ...options });
  const deep = HABITS[vista][1];
  painting.fill(ALL, downward(height * 0.55, height, [faint(deep, 0), faint(deep, 0.85)]));
  await present(painting, subject, width / 2, height * (name ? 0.47 : 0.52), width * 0.92, height * 0.76);
  if (name)
    painting.text(
      name,
      width / 2,
      height * 0.89,
      fitted(name, (size) => inked('gold', 'brush', size), width * 0.16, width * 0.8),
    );
  if (quality === undefined) return spriteFiles(path, painting, PAINTING);

  const framed = new Sprite(width, height, 6);
  framed
    .within(begonia(width, height, 8, 2), () => framed.put(painting, 0, 0))
    .solid(rim(width, height, 8, 6), { material: QUALITIES[quality].metal, bevel: 3, shadow: [3, 2] })
    .solid(inCorners(circle(14, 14, 3.4), width, height), { material: 'gold', bevel: 3, line: 1.1 });
  return spriteFiles(path, framed, { scale: PAINTING.scale });
});
