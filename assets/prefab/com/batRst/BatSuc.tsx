import { Btn, DialogPage, Heading, place, Text, view } from '#kit';
import { BatSuc } from '#s/m/result/v/BatSuc';
import { Rewards } from './parts';

export default view(BatSuc, (self) => (
  <DialogPage size={[720, 500]} gap={20}>
    <Heading text="获得奖励" line={190} />
    {place(
      <Rewards node={self.cells}>
        <Text node={self.nothing} role="caption" text="本次没有获得奖励" size={[400, 60]} fontSize={22} />
      </Rewards>,
      { node: self.rewards },
    )}
    <Btn name="btnGet" form="l" width={270} label={{ ref: self.buttonText }} onTap={self.onConfirm} />
  </DialogPage>
));
