import { view } from '#kit';
import { MatchP } from '#s/m/arena/v/MatchP';

export default view(MatchP, () => <node name="MatchP" />, { BtnStrs: '竞技场,王者争霸,巅峰竞技,家族竞技,跨服天梯' });
