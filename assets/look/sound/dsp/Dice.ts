/** Chance that repeats: the same seed always gives the same sound. */
export class Dice {
  private state = 1779033703;

  constructor(seed: string) {
    for (const character of seed) {
      const mixed = Math.imul(this.state ^ character.charCodeAt(0), 3432918353);
      this.state = (mixed << 13) | (mixed >>> 19);
    }
  }

  /** From 0 up to 1. */
  roll(): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let t = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  }

  between(least: number, most: number): number {
    return least + (most - least) * this.roll();
  }

  /** Up to this far from zero, either way. */
  spread(reach = 1): number {
    return (this.roll() * 2 - 1) * reach;
  }
}
