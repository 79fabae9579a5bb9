/*
 * Opens a treasure as a card popup, with a still card bound to cardNd and a fixed title.
 */
import { view } from '#kit';
import { CardPopup } from '#prefab/com/cards';
import { stillCard } from '#prefab/m/hdBook/pieces';
import { MlTrDt } from '#s/m/mulTre/v/MlTrDt';

export default view(MlTrDt, (self) => <CardPopup self={self} size={[650, 909]} card={stillCard(self.cardNd)} />, {
  title: '宝物',
});
