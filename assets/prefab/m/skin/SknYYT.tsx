import { view } from '#kit';
import { SknSZT } from '#s/m/skin/v/SknSZT';
import { Suits } from './suits';

export default view(SknSZT, (self) => <Suits self={self} name="SknYYT" src="i/m/skin/regal" bonuses={[2, 3, 4]} />);
