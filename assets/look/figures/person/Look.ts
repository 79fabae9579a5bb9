/** Everything that tells one person from another. Lengths are units of figure space, angles degrees. */
import type { Weapon } from '../gear/weapons';
import type { Accessories } from './accessories';
import type { Fabric } from './cloth';
import type { Face } from './face';
import type { Hair } from './hair';
import type { Headwear } from './headwear';
import type { Sleeves } from './limbs';
import type { Sex } from './rig';
import type { SkirtCut } from './skirt';

export type Skirt = Fabric & SkirtCut;

export interface Look {
  sex: Sex;
  skin?: string;
  /** Width of the torso; 1 when absent. */
  bulk?: number;
  headScale?: number;
  face: Face;
  hair?: Hair;
  headwear?: Headwear;
  torso: { colour: string; collar: string; collarLine?: string; embroidery?: Fabric['embroidery'] };
  /** A scalloped collar over the shoulders; `drop` 0..1 says how far down it reaches. */
  cloudCollar?: Fabric & { width?: number; drop: number };
  sleeves: Sleeves;
  /** From the innermost layer outwards. */
  skirts: readonly Skirt[];
  belt: {
    colour: string;
    line?: string;
    gem: string;
    halfHeight?: number;
    /** Length of the ends that hang in front. */
    ends?: number;
    /** Length of the ribbons of a bow at the back, worn in place of the pendant. */
    bow?: number;
  };
  /** `shaft` is the share of the shin that the boots cover. */
  legs: { colour: string; boot: string; cuff?: string; shaft?: number };
  accessories?: Accessories;
  /** Drawn into the body's sheets. Roles have none: theirs is a layer of its own. */
  weapon?: Weapon;
  /** Of the whole figure; 1 when absent. */
  size?: number;
}
