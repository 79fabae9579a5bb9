import { RenderTexture, type SpriteFrame, type Vec2 } from '#engine';
import { Shelves } from './Shelves';

/** A picture's edge pixels are repeated around it, or a stretched copy would fade into its surroundings. */
const RIM = 1;
const RIM_THEN_PICTURE = [
  [-RIM, 0],
  [RIM, 0],
  [0, -RIM],
  [0, RIM],
  [0, 0],
];

/** One texture into which small pictures are copied. */
export class DynamicAtlas {
  texture: RenderTexture;
  private readonly shelves: Shelves;
  private places = new WeakMap<SpriteFrame, Vec2>();

  constructor(width: number, height: number) {
    this.texture = new RenderTexture(width, height);
    this.shelves = new Shelves(width, height, 0);
  }

  /** Where the frame's picture lies in the atlas; it is copied only once. Null when there is no room. */
  insert(frame: SpriteFrame): Vec2 | null {
    const known = this.places.get(frame);
    if (known) return known;
    const room = this.shelves.place({ width: frame.rect.width + 2 * RIM, height: frame.rect.height + 2 * RIM });
    if (!room) return null;
    const place = { x: room.x + RIM, y: room.y + RIM };
    for (const [x, y] of RIM_THEN_PICTURE)
      this.texture.drawTextureAt(frame.texture, place.x + x, place.y + y, frame.rect);
    this.places.set(frame, place);
    return place;
  }

  /** Starts over on a new texture. Copies that are still shown keep the old one until they go. */
  reset(): void {
    this.destroy();
    this.texture = new RenderTexture(this.shelves.width, this.shelves.height);
    this.shelves.reset();
    this.places = new WeakMap();
  }

  destroy(): void {
    this.texture.destroy();
  }
}
