/*
 * Shows the participation rewards as a list in a dialog; rows 574 wide plus both insets of 8 fill
 * its 590.
 */
import { Card, DialogPage, VirtualList, view } from '#kit';
import { ZSCYRd } from '#s/m/newAct/zszz/v/ZSCYRd';
import row from './ZSCYRt';

export default view(ZSCYRd, (self) => (
  <DialogPage name="ZSCYRd" size={[650, 788]}>
    <VirtualList
      ref={self.sv}
      render={self.renderRow}
      item={row}
      size={[590, 690]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
  </DialogPage>
));
