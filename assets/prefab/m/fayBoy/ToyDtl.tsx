import { view } from '#kit';
import { CardFace, CardPopup } from '#prefab/com/cards';
import { FyBTyI } from '#s/m/fayBoy/v/com/FyBTyI';
import { ToyDtl } from '#s/m/fayBoy/v/ToyDtl';

export default view(
  ToyDtl,
  (self) => {
    const card = view(FyBTyI, (cell) => <CardFace still self={cell} name="card" />, { ref: self.cardNd });
    return <CardPopup self={self} card={card} />;
  },
  { title: '玩具' },
);
