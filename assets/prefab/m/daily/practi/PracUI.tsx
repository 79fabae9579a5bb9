/*
 * Stacks three panel nodes under a row of four tabs. The panels come first, so the tabs draw over
 * them, and the last two tabs stay hidden until they are activated.
 */
import { view } from '#kit';
import { PracUI } from '#s/m/daily/v/practice/PracUI';
import { PageTab, TabRow } from '../parts';

export default view(PracUI, (self) => (
  <node name="PracUI">
    {[0, 1, 2].map((panel) => (
      <node name={`panel${panel}`} node={self.panels[panel]} />
    ))}
    <TabRow>
      <PageTab name="Bt_MR" node={self.toggles[0]} text="每日修炼" />
      <PageTab name="Bt_Mz" node={self.toggles[1]} text="每周修炼" />
      <PageTab name="ZIZH" node={self.toggles[2]} text="资源找回" active={false} />
      <PageTab name="XLZH" node={self.toggles[3]} text="修炼找回" active={false} />
    </TabRow>
  </node>
));
