import { Btn, DialogPage, Row, Text, view } from '#kit';
import { FSAtTp } from '#s/m/newAct/fsPass/v/FSAtTp';
import { PrizeWell } from './parts';

export default view(FSAtTp, (self) => (
  <DialogPage name="FSAtTp" size={[650, 574]} gap={24}>
    <Text name="question" ref={self.question} role="heading" fontSize={26} lineHeight={38} width={580} />
    <PrizeWell holder={self.nItemList} height={224} />
    <Row gap={50}>
      <Btn name="noAct" form="l" tone="paper" width={210} text="暂不激活" onTap={self.colse} />
      <Btn name="active" form="l" width={210} text="立即激活" onTap={self.activate} />
    </Row>
  </DialogPage>
));
