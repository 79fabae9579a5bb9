import { view } from '#kit';
import { LtXTip } from '#s/m/skill/v/pages/LtXTip';
import { BonusPaper } from '../parts';

export default view(LtXTip, (self) => <BonusPaper self={self} none="尚未开始炼体" />);
