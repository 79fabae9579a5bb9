/*
 * Asks for confirmation of a reset, stacking the message, a warning and the remaining count in a
 * column.
 */
import { Card, Column, DialogPage, Rich, Text, view } from '#kit';
import { XLRest } from '#s/m/fuBen/xlsl/v/XLRest';

/**
 * The warning's wording is fixed here, so self gets its node rather than its text component.
 */
export default view(XLRest, (self) => (
  <DialogPage name="XLRest" size={[650, 414]} buttons>
    <Card deep size={[590, 220]}>
      <Column gap={18}>
        <Rich ref={self.richTxtIip} fontSize={26} />
        <Text node={self.passTip} color="#ff3e40" text="尚未全部通关，重置将清空进度与祝福" />
        <Text ref={self.leftTms} role="number" />
        <Rich ref={self.richTxtVip} />
      </Column>
    </Card>
  </DialogPage>
));
