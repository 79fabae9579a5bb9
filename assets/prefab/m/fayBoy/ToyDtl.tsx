import { place, use, view } from '#kit';
import { CardPopup } from '#prefab/com/cards';
import { FyBTyI } from '#s/m/fayBoy/v/com/FyBTyI';
import { ToyDtl } from '#s/m/fayBoy/v/ToyDtl';
import Toy from './com/FyBTyI';

export default view(
  ToyDtl,
  (self) => <CardPopup self={self} card={place(Toy, { with: [use(FyBTyI, { ref: self.cardNd })] })} />,
  {
    title: '玩具',
  },
);
