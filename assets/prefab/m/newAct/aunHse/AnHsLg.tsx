import { Card, DialogPage, Text, VirtualList, view } from '#kit';
import { AnHsLg } from '#s/m/newAct/aunHse/v/AnHsLg';
import entry from './com/AHLgIt';

export default view(AnHsLg, (self) => (
  <DialogPage
    name="AnHsLg"
    size={[650, 760]}
    over={<Text name="empty" node={self.noDataTip} role="caption" fontSize={26} text="暂无竞拍记录" active={false} />}
  >
    <VirtualList
      ref={self.listCpt}
      render={self.renderEntry}
      item={entry}
      size={[594, 670]}
      inset={8}
      ground={<Card deep />}
    />
  </DialogPage>
));
