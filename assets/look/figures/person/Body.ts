import { Model } from '../solid/Model';
import type { Material } from '../solid/material';
import { type Mesh, placed } from '../solid/mesh';
import { clamp, lerp, TAU } from '../solid/scalar';
import { add, mix, mul, type Placement, place, rotate, step, sub, unit, type Vec } from '../solid/vector';
import type { Look } from './Look';
import { PELVIS, type Pose, type Skeleton, skeletonOf, TORSO } from './rig';

export interface StrandOptions {
  links?: number;
  /** How quickly it gives in to gravity, 0..1. */
  limpness?: number;
  /** Size and phase of its wave. */
  sway?: number;
  phase?: number;
  wind?: Vec;
  /** Forward shift of its end. */
  drift?: number;
  /** How it gets round the torso: over the back, over the chest, the shortest way, or not at all. */
  lies?: 'back' | 'front' | 'around' | 'free';
}

/** A posed person being dressed: the model so far, and the places on the body that clothes hang from. */
export class Body extends Model {
  readonly skeleton: Skeleton;
  readonly torso: (typeof TORSO)['man'];
  readonly headScale: number;
  readonly skin: string;
  /** Of the wave in cloth and hair, in radians. */
  readonly flutter: number;
  private readonly headPlacement: Placement;

  constructor(
    readonly look: Look,
    readonly pose: Pose,
  ) {
    super();
    this.skeleton = skeletonOf(pose);
    this.torso = TORSO[look.sex];
    this.headScale = look.headScale ?? 1;
    this.skin = look.skin ?? '#ffe3ce';
    this.flutter = pose.phase * TAU;
    this.headPlacement = { at: this.skeleton.head, turn: this.skeleton.headTurn, scale: this.headScale };
  }

  /** A point `lift` above the torso; angle 0 is the front, positive to the figure's left. */
  onTorso(angle: number, height: number, lift = 0): Vec {
    const { bulk = 1 } = this.look;
    const { centre, turn } = this.skeleton.spine(height);
    const width = this.torso.width(height) * bulk + lift;
    const depth = (Math.cos(angle) > 0 ? this.torso.front : this.torso.back)(height) * lerp(1, bulk, 0.7) + lift;
    return add(centre, rotate(turn, [Math.sin(angle) * width, 0, Math.cos(angle) * depth]));
  }

  /** From head space, whose origin is the middle of the skull. */
  onHead(point: Vec): Vec {
    return place(point, this.headPlacement);
  }

  headDirection(direction: Vec): Vec {
    return rotate(this.skeleton.headTurn, direction);
  }

  /** Adds a mesh that was built in head space. */
  addToHead(mesh: Mesh, material: Material, group?: string) {
    return this.add(placed(mesh, this.headPlacement), material, group);
  }

  /** The points of something that hangs from `root`, starts in `direction` and gives in to gravity and wind. */
  strand(root: Vec, direction: Vec, length: number, options: StrandOptions = {}): Vec[] {
    const {
      links = 9,
      limpness = 0.34,
      sway = 1,
      phase = 0,
      wind = this.pose.hairWind,
      drift = 0,
      lies = 'back',
    } = options;
    const pull = unit(step(this.pose.gravity, wind, 0.09));
    const points = [root];
    let heading = unit(direction);
    let end = root;
    for (let link = 1; link <= links; link++) {
      const t = link / links;
      heading = unit(mix(heading, pull, limpness));
      end = step(end, heading, length / links);
      const wave = Math.sin(this.flutter + phase - t * 3.6) * sway * t;
      const loose = add(end, [wave * 0.7, 0, wave * 0.6 + drift * t]);
      const point = lies === 'free' ? loose : this.outsideTorso(loose, lies);
      if (point !== loose) end = mix(end, point, 0.8);
      points.push(point);
    }
    return points;
  }

  /** The pose's wind, weakened for heavy things. */
  breeze(share: number): Vec {
    return mul(this.pose.wind, share);
  }

  private outsideTorso(point: Vec, lies: 'back' | 'front' | 'around'): Vec {
    const height = point[1] - this.skeleton.pelvis[1] + PELVIS;
    const { centre } = this.skeleton.spine(clamp(height, 34, 64));
    const [x, , z] = sub(point, centre);
    const width = this.torso.width(height) + 1.6;
    const depth = (z < 0 ? this.torso.back : this.torso.front)(height) + 2;
    const out = Math.hypot(x / width, z / depth);
    if (height >= 66 || out >= 1 || out <= 1e-3) return point;
    if (lies === 'around') return [centre[0] + x / out, point[1], centre[2] + z / out];
    return [point[0], point[1], centre[2] + (lies === 'front' ? 1 : -1) * depth * Math.sqrt(1 - (x / width) ** 2)];
  }
}
