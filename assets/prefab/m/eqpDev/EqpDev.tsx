import { view } from '#kit';
import { FORGE_TABS } from '#s/m/eqpDev/kinds';
import { EqpDev } from '#s/m/eqpDev/v/EqpDev';

export default view(
  EqpDev,
  (self) => (
    <node name="EqpDev">
      {FORGE_TABS.map((_, tab) => (
        <node name={`page${tab}`} node={self.tabNodes[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: FORGE_TABS.map(({ name }) => name).join() },
);
