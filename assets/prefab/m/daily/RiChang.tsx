import { view } from '#kit';
import { Daily } from '#s/m/daily/v/Daily';

export default view(Daily, () => <node name="Daily" />, { BtnStrs: '修炼,活动,寻龙,日历,预告' });
