/** What stands behind the loading bar: the temple on its terrace above the clouds. */

import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { picture, recipe, STORE } from '#look/workshop/index';

const SIZE = { width: 720, height: 1280 };
const SCALE = 1.4;
const TEMPLE = { picture: 'i/m/newAct/shenYu/build/5301.png', width: 640, foot: 1010 };

export default [
  recipe('i/m/newAct/shenYu/shenyuloading', { SIZE, SCALE, TEMPLE }, async (_, path) => {
    const [ground, temple] = await Promise.all(
      ['i/m/fightUI/map/cloud.jpg', TEMPLE.picture].map((file) => loadImage(join(STORE, file))),
    );
    const canvas = createCanvas(SIZE.width * SCALE, SIZE.height * SCALE);
    const pen = canvas.getContext('2d');
    pen.scale(SCALE, SCALE);
    pen.drawImage(ground, 0, 0, SIZE.width, SIZE.height);
    const height = (TEMPLE.width * temple.height) / temple.width;
    pen.drawImage(temple, (SIZE.width - TEMPLE.width) / 2, TEMPLE.foot - height, TEMPLE.width, height);
    for (const [from, to, colour] of [
      [0, 420, '20,40,90'],
      [SIZE.height, 820, '12,24,58'],
    ] as const) {
      const shade = pen.createLinearGradient(0, from, 0, to);
      shade.addColorStop(0, `rgba(${colour},.72)`);
      shade.addColorStop(1, `rgba(${colour},0)`);
      pen.fillStyle = shade;
      pen.fillRect(0, 0, SIZE.width, SIZE.height);
    }
    return picture(path, canvas, { format: 'jpeg', quality: 80, scale: SCALE });
  }),
];
