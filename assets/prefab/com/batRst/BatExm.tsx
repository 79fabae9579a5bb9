import { art, Btn, Column, Text, Veil, view } from '#kit';
import { BatExm } from '#s/m/result/v/ranked/BatExm';
import { Hanging, Rewards, Sheet, TITLE_Y } from './parts';

export default view(BatExm, (self) => (
  <node name="BatExm">
    <Veil />
    <Hanging>
      <Sheet>
        <Column node={self.layerNd} gap={12}>
          <Text ref={self.desc1} role="heading" fontSize={31} />
          <Text ref={self.desc2} />
          <Rewards node={self.cont} />
        </Column>
        <Column name="awadNd" node={self.awadNd}>
          <sprite src="i/com/tier/8" />
          <Text role="heading" fontSize={31} text="三层试炼已全部结束" />
          <Text text="排名奖励将通过邮件发放" />
        </Column>
        <Btn name="btnGo" form="l" width={280} label={{ ref: self.btnLab }} onTap={self.go} />
      </Sheet>
    </Hanging>
    <node name="title" y={TITLE_Y}>
      <sprite src={art('crest')} y={60} />
      <sprite ref={self.titlBg} />
      <sprite ref={self.titleSp} y={6} />
    </node>
  </node>
));
