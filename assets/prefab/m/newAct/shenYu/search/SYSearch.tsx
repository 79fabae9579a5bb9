import { view } from '#kit';
import { SYSearch } from '#s/m/newAct/shenYu/search/v/SYSearch';

export default view(
  SYSearch,
  (self) => (
    <node name="SYSearch">
      <node name="level" node={self.tabs[0]} />
      <node name="task" node={self.tabs[1]} />
    </node>
  ),
  { BtnStrs: '探索,妖兽,灵魂井,采集' },
);
