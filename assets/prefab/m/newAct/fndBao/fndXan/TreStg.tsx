import { BIG, BigPage, Btn, Row, Text, view } from '#kit';
import { TreStg } from '#s/m/newAct/fndBao/v/window/TreStg';
import { Store } from '../com/store';

export default view(TreStg, (self) => (
  <BigPage name="TreStg" grows="store/list">
    <Text role="caption" fontSize={21} text="寻宝所得暂存于此，点选道具可单独取出" />
    <Store named ref={self.grid} size={[BIG.width, 860]} />
    <Row gap={40}>
      <Btn name="take" form="l" tone="jade" text="取出" onTap={self.take} />
      <Btn name="takeAll" node={self.btnAll} form="l" text="全部取出" onTap={self.takeAll} />
    </Row>
  </BigPage>
));
