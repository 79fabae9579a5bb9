/** The skies, orbits, lines and rims of the star chart, and the name plates of the pavilion. */
import { ALL, begonia, circle, downward, faint, Sprite, spriteFiles } from '#look/interface/paint/index';
import { randomFrom } from '#look/interface/paint/noise';
import { maker } from '#look/make/Work';

type Size = readonly [width: number, height: number];

export const sky = maker((path, [width, height]: Size, night: string[], clouds: string[]) => {
  const random = randomFrom(width + night[0].charCodeAt(2));
  const sprite = new Sprite(width, height).fill(ALL, downward(0, height, night));
  // The clouds follow a band across the sky, as the Milky Way does.
  for (let puff = 0; puff < 26; puff++) {
    const along = random();
    const shape = circle(along * width, (1 - along + (random() - 0.5) * 0.5) * height, 30 + random() * 70);
    sprite.blended({ opacity: 0.22, mode: 'screen', filter: 'blur(36px)' }, () =>
      sprite.fill(shape, clouds[puff % clouds.length]),
    );
  }
  for (let star = 0; star < (width * height) / 1100; star++) {
    sprite.fill(
      circle(random() * width, random() * height, 0.5 + 1.3 * random() ** 4),
      faint('#fff6dc', 0.3 + 0.7 * random()),
    );
  }
  return spriteFiles(path, sprite, { format: 'jpeg', quality: 72, scale: 1 });
});

export const orbits = maker((path, side: number, radii: number[]) => {
  const [sprite, middle] = [new Sprite(side, side), side / 2];
  for (const radius of radii) sprite.stroke(circle(middle, middle, radius), 1.2, faint('#ffe6a0', 0.35));
  for (let tick = 0; tick < 96; tick++) {
    const [turn, radius] = [(tick * Math.PI) / 48, middle - 6];
    sprite.fill(
      circle(middle + radius * Math.sin(turn), middle + radius * Math.cos(turn), tick % 4 ? 1 : 2.4),
      faint('#ffe6a0', 0.55),
    );
  }
  return spriteFiles(path, sprite, { scale: 1 });
});

/** `share` is the ring's part of the box; the rest is for its glow. */
export const rim = maker((path, side: number, colour: string, share: number, weight: number) => {
  const sprite = new Sprite(side, side);
  const ring = circle(side / 2, side / 2, (side * share) / 2);
  sprite.blended({ filter: `blur(${weight}px)` }, () => sprite.stroke(ring, 1.5 * weight, colour));
  return spriteFiles(path, sprite.stroke(ring, weight, colour));
});

export const ray = maker((path, colour: string, opacity: number) => {
  const across = [0, 0.25 * opacity, opacity, 0.25 * opacity, 0].map((share) => faint(colour, share));
  return spriteFiles(path, new Sprite(20, 10).fill(ALL, downward(0, 10, across)));
});

export const namePlate = maker((path, colours: string[]) => {
  const shape = begonia(40, 140, 6, 1);
  return spriteFiles(path, new Sprite(40, 140).fill(shape, downward(0, 140, colours)).stroke(shape, 1.6, '#ffe6a0'), {
    scale: 1,
  });
});
