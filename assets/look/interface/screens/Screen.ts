import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { loadImage } from '@napi-rs/canvas';
import type { PictureMeta } from '#engine/assets/formats';
import { filesIn, STORE } from '#look/workshop/index';
import { BROWN, type Lettering, Sprite, titleLetters } from '../paint';
import { BUTTON_SIZES, type ButtonSize, type ButtonTone } from '../parts/buttons';

export type Pictures = ReadonlyMap<string, Sprite>;

export const READING: Lettering = { face: 'text', size: 21, colour: BROWN };
export const FIGURES: Lettering = { face: 'serif', size: 20, colour: '#12a710', align: 'right' };
export const ON_DARK: Lettering = {
  face: 'serif',
  size: 19,
  colour: '#fffbe8',
  edge: ['#0c2028', 1.5],
  align: 'center',
};

const BUTTON_LETTERS = {
  amber: ['#7c3408', '#fff3c4'],
  jade: ['#fff', '#0f4f4c'],
  red: ['#fff', '#641111'],
  paper: [BROWN, '#fff8e0'],
  off: ['#f4f0e6', '#6a6254'],
};

/** The interface pictures as they lie in the store, by their path after "i/". */
export async function storedPictures(): Promise<Pictures> {
  const folder = join(STORE, 'i');
  const load = async (file: string) => {
    const metaFile = file.replace(/\w+$/, 'meta.json');
    const meta: PictureMeta = existsSync(metaFile) ? JSON.parse(readFileSync(metaFile, 'utf8')) : {};
    const { scale = 1, overhang = [0, 0, 0, 0], inset = [0, 0, 0, 0] } = meta;
    const [left, top, right, bottom] = overhang;
    const image = await loadImage(file);
    const [width, height] = [image.width / scale, image.height / scale];
    const sprite = new Sprite(width - left - right, height - top - bottom, overhang);
    sprite.inset = inset;
    return [file.slice(folder.length + 1, -4), sprite.image(image, -left, -top, width, height)] as const;
  };
  const shown = /^(com\/|m\/(bag|main|roleHead)\/).*\.(png|jpg)$/;
  return new Map(await Promise.all(filesIn(folder, shown).map(load)));
}

/** A sample screen put together from stored pictures alone, so that it shows what a player would get. */
export class Screen extends Sprite {
  constructor(
    private readonly pictures: Pictures,
    width = 720,
    height = 1280,
  ) {
    super(width, height);
  }

  /** A name without a slash is a part of the kit. */
  show(name: string, x: number, y: number, width?: number, height = width): this {
    const picture = this.pictures.get(name.includes('/') ? name : `com/kit/${name}`);
    return this.put(picture ?? this.pictures.get('com/kit/missing')!, x, y, width, height);
  }

  button(label: string, tone: ButtonTone, size: ButtonSize, x: number, y: number, state = 'up'): this {
    const { width, height } = BUTTON_SIZES[size];
    const [colour, edge] = BUTTON_LETTERS[tone];
    const letters = { l: 32, m: 27, s: 21 }[size];
    this.show(tone === 'off' ? `button-off-${size}` : `button-${tone}-${size}-${state}`, x, y);
    return this.text(label, x + width / 2, y + height / 2, {
      face: 'serif',
      size: letters,
      colour,
      edge: [edge, size === 's' ? 1.8 : 2.4],
      align: 'center',
      spacing: label.length <= 2 ? letters * 0.22 : 0,
    });
  }

  cell(quality: number, item: number, count: string, x: number, y: number, side: number, stars = 0): this {
    this.show(`cell-${quality}`, x, y, side);
    if (item) this.show(`m/bag/itIcon/${item}`, x + side * 0.15, y + side * 0.13, side * 0.7);
    for (let at = 0; at < stars; at++) this.show('star-on', x + side / 2 + (at - stars / 2) * 15 - 1, y + 4, 17);
    const style: Lettering = { ...FIGURES, size: side * 0.195, colour: '#fff', edge: ['#2b1408', side * 0.019] };
    return this.text(count, x + side * 0.92, y + side * 0.845, style);
  }

  bar(tone: string, share: number, x: number, y: number, width: number, height: number, label = ''): this {
    this.moved({ x, y, scale: height / 26 }, () => {
      const length = (width * 26) / height;
      this.show('bar-track', 0, 0, length, 26).show(`bar-${tone}`, 0, 0, length * share, 26);
    });
    return this.text(label, x + width / 2, y + height / 2, { ...ON_DARK, size: height * 0.74, edge: ['#3b1f10', 1.8] });
  }

  money(item: number, amount: string, x: number, y: number, width = 136): this {
    this.show('frame-dark', x + 12, y, width - 12, 32).show(`m/bag/itIcon/${item}_h`, x - 3, y - 4, 38);
    return this.text(amount, x + width - 33, y + 16, { ...ON_DARK, align: 'right' }).show(
      'round-plus',
      x + width - 27,
      y + 3,
      26,
    );
  }

  title(text: string, tone: 'teal' | 'red', x: number, y: number, width: number): this {
    return this.show(`title-${tone}`, x, y, width, 62).text(text, x + width / 2, y + 30, titleLetters(43, tone));
  }

  heading(text: string, x: number, y: number): this {
    const style: Lettering = { face: 'brush', size: 28, colour: BROWN, align: 'center' };
    const gap = this.measure(text, style) / 2 + 7;
    for (const mirror of [false, true]) this.moved({ x, y, mirror }, () => this.show('heading-line', -220 - gap, -7));
    return this.text(text, x, y, style);
  }

  tabs(names: string[], x: number, y: number): this {
    for (const [at, name] of names.entries()) {
      const style: Lettering =
        at === 0
          ? { ...titleLetters(36), colour: '#8d3c16', edge: ['#fff8dc', 2.4] }
          : { ...titleLetters(31), colour: ['#e9f6ee', '#a9cfc6'] };
      this.show(at ? 'tab-off' : 'tab-on', x + at * 152, at ? y + 8 : y).text(name, x + at * 152 + 71, y + 45, style);
    }
    return this;
  }

  /** The lacquer, paper, title and tabs that every full window has. */
  window(title: string, tabs: string[]): this {
    this.show('lacquer-field', -120, 0, 960, 1280).show('lacquer-bar', -120, -60).show('lacquer-bar', -120, 1168);
    this.show('lacquer-field', -120, 86, 960, 1082).show('rail', 0, 82, 720, 6).show('rail', 0, 1166, 720, 6);
    this.show('frame-window-paper', 10, 98, 700, 1048).title(title, 'teal', 220, 24, 280);
    this.money(5, '3,206', 16, 28, 146).money(1, '12,580', 530, 28, 132).show('round-help', 668, 26);
    return this.show('round-back', 14, 1188, 72).tabs(tabs, 104, 1180);
  }

  row(y: number, quality: number, item: number, name: string, note: string, share: number): this {
    this.show('frame-card', 34, y, 652, 104).cell(quality, item, '6', 46, y + 12, 80);
    this.text(name, 142, y + 31, { ...FIGURES, size: 23, align: 'left' }).text(note, 142, y + 62, {
      ...READING,
      size: 19,
    });
    if (share === 0) return this.button('未开启', 'off', 's', 550, y + 29);
    return this.bar('jade', share, 142, y + 80, 352, 14).button(
      share < 1 ? '前往' : '领取',
      share < 1 ? 'jade' : 'amber',
      's',
      550,
      y + 29,
    );
  }
}
