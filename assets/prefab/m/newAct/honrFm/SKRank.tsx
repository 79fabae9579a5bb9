import { Card, DialogPage, VirtualList, view } from '#kit';
import { SKRank } from '#s/m/newAct/honrFm/v/SKRank';
import rankPlace from './rankPlace';

export default view(SKRank, (self) => (
  <DialogPage name="SKRank" size={[650, 780]}>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={rankPlace}
      size={[592, 660]}
      inset={6}
      ground={<Card deep />}
    />
  </DialogPage>
));
