import { view } from '#kit';
import { CardFace } from '#prefab/com/cards';
import { FyBTyI } from '#s/m/fayBoy/v/com/FyBTyI';

export default view(FyBTyI, (self) => <CardFace self={self} name="FyBTyI" />);
