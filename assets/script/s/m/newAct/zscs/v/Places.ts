import type { Vec2 } from '#engine';

/** Where small demons may stand. No two go to the same place. */
export class Places {
  private readonly freePosArr: Vec2[];

  constructor(all: readonly Vec2[]) {
    this.freePosArr = [...all];
  }

  take(): Vec2 {
    const [place = { x: 0, y: 0 }] = this.freePosArr.splice(Math.floor(Math.random() * this.freePosArr.length), 1);
    return place;
  }

  free(place: Vec2): void {
    if (place.x || place.y) this.freePosArr.push(place);
  }
}
