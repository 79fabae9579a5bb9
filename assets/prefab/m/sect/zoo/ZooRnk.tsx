import { Card, DialogPage, Tabs, VirtualList, view } from '#kit';
import { ZooRnk } from '#s/m/sect/zoo/v/pop/ZooRnk';
import row from './com/ZooRkI';

export default view(ZooRnk, (self) => (
  <DialogPage name="ZooRnk" size={[650, 866]} gap={8}>
    <Tabs
      texts={['个人排行', '仙宗排行']}
      tabWidth={200}
      refs={[0, 1].map((at) => self.toggles[at])}
      onChange={self.chooseTab}
    />
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={row}
      size={[596, 670]}
      gap={4}
      inset={6}
      ground={<Card deep />}
    />
  </DialogPage>
));
