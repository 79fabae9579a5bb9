import { view } from '#kit';
import { CardPopup } from '#prefab/com/cards';
import { HbBkDt } from '#s/m/hdBook/v/HbBkDt';
import { stillCard } from './pieces';

export default view(HbBkDt, (self) => <CardPopup self={self} card={stillCard(self.cardNd)} />, { title: '图鉴' });
