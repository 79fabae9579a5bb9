import { Component, type Sprite } from '#engine';

interface Material {
  setProperty(name: 'time', value: number): void;
}

const RAMP = 1;
const CLOCKS = { ramp: { step: 0.03, most: 10 }, endless: { step: 0.02, most: 35_535 } };

/** The clock of a sprite's material. The 2D layer gives sprites none; without one the clock runs and writes nothing. */
export class ShaderTime extends Component {
  _start = 0;

  private _type = 0;
  private _material: Material | undefined;

  /** 1: a ramp from 0 to 10, again and again. */
  setType(kind: number): void {
    this._type = kind;
  }

  override start(): void {
    this.scheduleOnce(() => {
      this._material = (this.node.$Sprite as (Sprite & { material?: Material }) | null)?.material;
    }, 1);
  }

  override lateUpdate(): void {
    const { step, most } = this._type === RAMP ? CLOCKS.ramp : CLOCKS.endless;
    this._start = Number(((this._start > most ? 0 : this._start) + step).toFixed(2));
    this._material?.setProperty('time', this._start);
  }
}
