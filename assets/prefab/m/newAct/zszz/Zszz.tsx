import { view } from '#kit';
import { Zszz } from '#s/m/newAct/zszz/v/Zszz';

const TABS = ['我的比赛', '战区', '战报', '赛历'];

export default view(
  Zszz,
  (self) => (
    <node name="Zszz">
      {TABS.map((_, at) => (
        <node name={`tab${at}`} node={self.tabNodes[at]} active={false} />
      ))}
    </node>
  ),
  { BtnStrs: TABS.join() },
);
