import { view } from '#kit';
import { Ame } from '#s/m/ameTip/v/Ame';
import { Tip } from './parts';

export default view(Ame, (self) => <Tip self={self} name="Ame" title="更好的装备" onTap={self.wear} />);
