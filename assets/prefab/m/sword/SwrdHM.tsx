import { view } from '#kit';
import { SwrdHM } from '#s/m/swordH/v/SwrdHM';

export default view(
  SwrdHM,
  (self) => (
    <node name="SwrdHM">
      {[0, 1, 2, 3].map((tab) => (
        <node name={`tab${tab}`} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '剑魂,合成,图录,剑阵' },
);
