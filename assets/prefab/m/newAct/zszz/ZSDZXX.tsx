import { view } from '#kit';
import { ZSDZXX } from '#s/m/newAct/zszz/v/knock/ZSDZXX';

const TABS = ['天榜', '地榜', '总决赛'];

export default view(
  ZSDZXX,
  (self) => (
    <node name="ZSDZXX">
      {TABS.map((_, at) => (
        <node name={`tab${at}`} node={self.tabNodes[at]} active={false} />
      ))}
    </node>
  ),
  { BtnStrs: TABS.join() },
);
