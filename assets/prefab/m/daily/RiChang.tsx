import { view } from '#kit';
import { Daily } from '#s/m/daily/v/Daily';

export default view(
  Daily,
  (self) => (
    <node name="Daily">
      {['practice', 'activities', 'board', 'calendar', 'preview'].map((name, tab) => (
        <node name={name} node={self.tabs[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '修炼,活动,寻龙,日历,预告' },
);
