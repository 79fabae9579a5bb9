import { view } from '#kit';
import { ExtensionPage } from '#prefab/com/skinPage';
import { FuncType } from '#s/m/grade/FuncType';
import { HroSnt } from '#s/m/hero/v/saint/HroSnt';

const RULES = 108_010;

export default view(HroSnt, (self) => <ExtensionPage self={self} name="HroSnt" />, {
  funcType: FuncType.HeroSknExt,
  helpId: RULES,
  shfx: '武圣',
  shfxType: '星',
  shfxType2: '等级',
});
