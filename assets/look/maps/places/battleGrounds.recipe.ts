/*
 * Turns a battle ground from the list into a JPEG for the fight screen. The ground becomes a 720
 * by 1280 plan, the studio photographs it whole, and `veiled` paints gradients over the resulting
 * pixels before they are encoded. The scale is 1.5 unless the ground sets its own, which gives a
 * picture 1080 pixels wide.
 */
import { type Canvas, type CanvasGradient, createCanvas, ImageData } from '@napi-rs/canvas';
import { type Pixels, picture, recipes } from '#look/workshop/index';
import { photograph, wholeOf, withStudio } from '../studio';
import type { Plan } from '../world/Plan';
import { BATTLE_GROUNDS, type BattleGround } from './battleGrounds.list';

const [WIDTH, HEIGHT] = [720, 1280];
/** Crisp on a phone 1080 pixels wide. */
const SCALE = 1.5;

/** Pales the middle so that fighters stand out, and veils top and bottom for the interface. */
function veiled({ width, height, data }: Pixels, { light, dark }: BattleGround['air']): Canvas {
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  const veil = (gradient: CanvasGradient, ...colours: string[]) => {
    for (const [i, colour] of colours.entries()) gradient.addColorStop(i / (colours.length - 1), colour);
    pen.fillStyle = gradient;
    pen.fillRect(0, 0, WIDTH, HEIGHT * 2);
  };
  pen.putImageData(new ImageData(new Uint8ClampedArray(data), width, height), 0, 0);
  pen.scale(width / WIDTH, width / WIDTH);
  veil(pen.createLinearGradient(0, 0, 0, 330), `${light}70`, `${light}00`);
  veil(pen.createLinearGradient(0, HEIGHT, 0, 1060), `${dark}66`, `${dark}00`);
  // Squashes the circle into an ellipse centred at 1000 * 0.8 = 800. This is also why `veil` fills
  // twice the height: 1280 * 0.8 would stop at 1024, while 2560 * 0.8 covers the picture.
  pen.scale(1, 0.8);
  veil(pen.createRadialGradient(360, 1000, 40, 360, 1000, 460), `${light}26`, `${light}1c`, `${light}00`);
  return canvas;
}

export default recipes('i/m/fightUI/map/', BATTLE_GROUNDS, async (ground, path) => {
  const plan: Plan = { ...ground, size: [WIDTH, HEIGHT] };
  const { scale = SCALE } = ground;
  const scene = await withStudio(plan, (studio) => photograph(studio, wholeOf(plan), scale));
  return picture(path, veiled(scene, ground.air), { format: 'jpeg', quality: 76, scale });
});
