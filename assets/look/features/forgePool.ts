/** The basin in which a line is forged, and the fire that rises in it. */
import { box, circle, downward, move, outward, Sprite, star } from '#look/interface/paint/index';

export function basin(): Sprite {
  const [sprite, middle] = [new Sprite(184, 184, 8), 92];
  sprite.solid(star(middle, middle, 92, 76, 12), { material: 'darkgold', bevel: 5, shadow: [4, 3] });
  sprite.solid(circle(middle, middle, 78), { material: 'gold', bevel: 8 });
  for (let stud = 0; stud < 8; stud++) {
    const place = { x: middle, y: middle, turn: (stud * Math.PI) / 4 };
    sprite.solid(move(circle(0, -71, 4.5), place), { material: 'red', bevel: 4 });
  }
  return sprite.fill(circle(middle, middle, 63), outward(middle, middle, 10, 63, ['#4a1c14', '#1c0a08']));
}

export const fire = () =>
  new Sprite(124, 124, 0).fill(box(0, 0, 124, 124, 0), downward(0, 124, ['#fff0a0', '#ff9a2a', '#e8481a', '#9c1c10']));
