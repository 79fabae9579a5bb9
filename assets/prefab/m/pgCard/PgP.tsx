import { view } from '#kit';
import { PgP } from '#s/m/pgCard/v/PgP';

const TABS = ['周卡', '月卡', '主角光环'];

export default view(
  PgP,
  (self) => (
    <node name="PgP">
      {TABS.map((_, index) => (
        <node name={`card${index}`} node={self.tabs[index]} />
      ))}
    </node>
  ),
  { BtnStrs: TABS.join(',') },
);
