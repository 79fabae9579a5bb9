import { view } from '#kit';
import { MatchP } from '#s/m/arena/v/MatchP';

export default view(
  MatchP,
  (self) => (
    <node name="MatchP">
      {['arena', 'king', 'peak', 'family', 'ladder'].map((name, at) => (
        <node name={name} node={self.tabs[at]} />
      ))}
    </node>
  ),
  { BtnStrs: '竞技场,王者争霸,巅峰竞技,家族竞技,跨服天梯' },
);
