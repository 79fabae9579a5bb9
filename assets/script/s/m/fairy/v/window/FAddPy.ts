import { Views } from '#m/ui/Views';
import type { FairyAttrs } from '../../records';

/** Opens the attributes of one fairy. */
export class FAddPy {
  static Show({ ActiveAttr, UpLevAttr, StarUpAttr }: FairyAttrs): void {
    Views.AttrDetail.Show([ActiveAttr, UpLevAttr, StarUpAttr], '天仙属性', ['激活属性', '升级属性', '升星属性']);
  }
}
