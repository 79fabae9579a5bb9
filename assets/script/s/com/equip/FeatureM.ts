import { Config } from '#m/cfg/Config';
import { single } from '#m/uts/single';
import { AttrModel } from '#s/com/attr/AttrModel';
import { GetSpecialStr, GetStr } from '#s/com/attr/attrTexts';

/** The special features that equipment and runes can carry. */
export class FeatureM {
  static get I(): FeatureM {
    return single(FeatureM);
  }

  /** "【name】what it does". A feature without words of its own is told by its attributes; an unknown one is empty. */
  gDesc(featureId: number): string {
    const { Name = '', Desc = '' } = Config.I.Cfg_Feature_Data[featureId]?.[0] ?? {};
    const attrs = AttrModel.GetAttrByFeatureId(featureId);
    const told = () => [GetStr(attrs, 1, ' '), GetSpecialStr(attrs, 1, ' ')].filter(Boolean).join(' ');
    return (Name && `【${Name}】`) + (Desc || told());
  }
}
