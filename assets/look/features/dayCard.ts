import { begonia, box, Sprite } from '../interface/paint';

const [WIDTH, HEIGHT, HEAD] = [196, 246, 44];

/** The card of a day, with a band for its name at the head and one for its state at the foot. Today's is lit. */
export function dayCard(isToday: boolean): Sprite {
  return new Sprite(WIDTH, HEIGHT, 6)
    .solid(begonia(WIDTH, HEIGHT, 12), { material: isToday ? 'gold' : 'wood', bevel: 4, shadow: [3, 3] })
    .fill(box(7, 7, WIDTH - 14, HEIGHT - 14, 8), isToday ? '#fff3cf' : '#f6e8c9')
    .fill(box(9, 9, WIDTH - 18, HEAD, 8), isToday ? '#fffaf0' : '#1f6a6c')
    .fill(box(9, HEIGHT - 53, WIDTH - 18, HEAD, 8), isToday ? '#ffdf9a' : '#ead6ac')
    .sliced(0, 60);
}
