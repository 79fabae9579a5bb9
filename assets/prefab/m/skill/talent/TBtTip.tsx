import { view } from '#kit';
import { TBtTip } from '#s/m/skill/v/pages/TBtTip';
import { BonusPaper } from '../parts';

export default view(TBtTip, (self) => <BonusPaper self={self} none="尚未领悟天赋" />);
