import { view } from '#kit';
import { SknXan } from '#s/m/skin/v/SknXan';
import { Outfits } from './suits';

export default view(SknXan, (self) => <Outfits self={self} name="SknXan" src="i/m/skin/outfits" />);
