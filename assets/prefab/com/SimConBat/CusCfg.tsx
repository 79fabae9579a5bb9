import { view } from '#kit';
import { CusCfg } from '#m/battle/dev/cfg/CusCfg';
import { Holder } from './pieces';

const TABS = ['搜索', '技能', '状态', '详情', '模板'];

export default view(
  CusCfg,
  (self) => (
    <node name="CusCfg">
      {TABS.map((_, tab) => (
        <Holder node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: TABS.join(',') },
);
