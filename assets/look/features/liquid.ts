/** Sheets of a liquid that sways. */
import { downward, faint, SCALE, Sprite } from '#look/interface/paint/index';
import { maker } from '#look/make/Work';
import { sheet } from '#look/workshop/index';

const [SIDE, FRAMES, ABOVE] = [220, 6, 12];

/** Two waves above a body of one colour; both halves of a loop join. */
export const liquid = maker((path, light: string, deep: string) => {
  const surface = (turn: number, height: number) => {
    const points = Array.from({ length: 23 }, (_, at) => {
      const x = at * 10;
      return `${x} ${ABOVE + height * Math.sin(2 * Math.PI * (x / SIDE + turn))}`;
    });
    return `M${points.join('L')}V${SIDE}H0Z`;
  };
  const frames = Array.from({ length: FRAMES }, (_, index) => {
    const sprite = new Sprite(SIDE, SIDE);
    sprite.fill(surface(index / FRAMES, 8), faint(light, 0.55));
    sprite.fill(surface(-index / FRAMES, 6), downward(0, SIDE, [faint(light, 0.95), faint(deep, 0.95)]));
    return { name: String(index), image: sprite.canvas };
  });
  return sheet(path, frames, { scale: SCALE, dither: 0.3, quality: 50 });
});
