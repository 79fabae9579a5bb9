import { place, use, view } from '#kit';
import { StarCht } from '#s/m/xingtu/v/StarCht';
import { StrCPn } from '#s/m/xingtu/v/StrCPn';
import chart from './StarCht';

export default view(
  StrCPn,
  (self) => <node name="StrCPn">{place(chart, { with: [use(StarCht, { ref: self.chart })] })}</node>,
  {
    BtnStrs: '超星系',
  },
);
