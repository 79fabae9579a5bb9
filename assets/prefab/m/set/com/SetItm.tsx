import { art, Badge, Card, COLOR, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SetItm } from '#s/m/set/v/SetItm';
import { StarRow } from '../parts';

export default view(SetItm, (self) => (
  <Card name="SetItm" size={[152, 204]} with={[use(Tap, { handler: self.pick })]}>
    <ItemCell ref={self.tx} side={104} y={34} />
    <sprite name="selBg" node={self.selBg} src={art('cell-chosen')} size={[148, 200]} />
    <Text ref={self.title} role="name" fontSize={21} color={COLOR.text} size={[132, 30]} y={-40} />
    <StarRow node={self.xxnde} side={22} y={-72} />
    <Text name="sd" node={self.sd} role="caption" fontSize={20} text="未激活" y={-72} />
    <sprite name="used" node={self.used} src={art('tag')} size={[76, 28]} x={-30} y={80}>
      <Text role="count" fontSize={17} text="使用中" />
    </sprite>
    <Badge name="img_hongdian" node={self.dot} x={60} y={86} />
  </Card>
));
