import { Text, view } from '#kit';
import { TXItem } from '#s/m/fuBen/paTa/v/TXItem';

export const COLUMNS = { 排名: -240, 玩家: -90, 战力: 100, 层数: 230 };

export default view(TXItem, (self) => (
  <node name="TXItem" size={[590, 52]}>
    <sprite ref={self.bgSp1} size={[590, 52]} />
    <sprite ref={self.bgSp} size={[590, 52]} opacity={80} active={false} />
    <sprite ref={self.rkSp} size={[50, 50]} x={COLUMNS.排名} />
    <Text ref={self.rkLab} role="heading" fontFamily="serif" x={COLUMNS.排名} />
    <Text ref={self.nick} size={[220, 32]} x={COLUMNS.玩家} />
    <Text ref={self.fv} role="number" x={COLUMNS.战力} />
    <Text ref={self.layer} role="number" x={COLUMNS.层数} />
  </node>
));
