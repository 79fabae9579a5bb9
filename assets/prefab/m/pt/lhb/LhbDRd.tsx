import { Card, COLOR, Strip, Text, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { LhbDRd } from '#s/m/pt/v/lhb/LhbDRd';
import { LhbDRI } from '#s/m/pt/v/lhb/LhbDRI';
import { INNER } from '../poster';

const COLUMNS = [-180, 10, 125, 230];

const record = view(LhbDRI, (self) => (
  <Card name="LhbDRI" size={[INNER, 68]}>
    <Text ref={self.timeLb} fontSize={20} x={COLUMNS[0]} />
    <Text ref={self.amountLb} role="number" x={COLUMNS[1]} />
    <Text ref={self.costLb} x={COLUMNS[2]} />
    <Text ref={self.stateLb} x={COLUMNS[3]} />
  </Card>
));

export default view(LhbDRd, (self) => (
  <Popup self={self} name="LhbDRd" size={[660, 640]} title="提现记录">
    <Strip size={[INNER, 44]}>
      {['时间', '获得', '扣除', '状态'].map((text, index) => (
        <Text role="heading" fontSize={24} text={text} x={COLUMNS[index]} />
      ))}
    </Strip>
    <VirtualList ref={self.list} render={self.renderRecord} item={record} size={[INNER, 490]}>
      <Text name="empty" node={self.empty} role="heading" color={COLOR.caption} text="暂无提现记录" />
    </VirtualList>
  </Popup>
));
