import { view } from '#kit';
import { KuaFu } from '#s/m/kuaFu/v/KuaFu';

export default view(
  KuaFu,
  (self) => (
    <node name="KuaFu">
      {['survival', 'relic', 'cityWar', 'dreamLand', 'provinces'].map((name, at) => (
        <node name={name} node={self.btnTab[at]} />
      ))}
    </node>
  ),
  { BtnStrs: '极限生存,遗迹争夺,城池争夺,幻境,征战九州' },
);
