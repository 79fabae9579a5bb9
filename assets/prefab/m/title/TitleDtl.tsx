import { DialogPage, Row, Text, view } from '#kit';
import { TitleDtl } from '#s/m/role/title/v/TitleDtl';
import { Sheet } from './parts';

export default view(TitleDtl, (self) => (
  <DialogPage size={[650, 913]}>
    <Sheet ref={self.sheet} width={590} stage={560} />
    <Row height={48}>
      <Text text="获取途径：" fontSize={24} />
      <Row name="srcList" node={self.srcList} height={40} gap={20} />
      <Text name="tujingwu" node={self.tujingwu} fontSize={24} text="无" />
    </Row>
  </DialogPage>
));
