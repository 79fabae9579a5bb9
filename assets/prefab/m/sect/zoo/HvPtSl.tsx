import { Btn, Column, DialogPage, place, Row, Text, use, view } from '#kit';
import head from '#prefab/m/com/PetHed';
import { PetHed } from '#s/com/pet/v/PetHed';
import { HvPtSl } from '#s/m/sect/zoo/v/pop/HvPtSl';

export default view(HvPtSl, (self) => (
  <DialogPage name="HvPtSl" size={[560, 430]} gap={18}>
    <Row gap={40} size={[460, 230]}>
      {(['left', 'right'] as const).map((side) => (
        <Column gap={14} size={[190, 230]}>
          {place(head, { name: side, with: [use(PetHed, { ref: self[side] })] })}
          <Btn
            name={side === 'left' ? 'keepLeft' : 'keepRight'}
            text="选择"
            // The other one goes.
            tone={side === 'left' ? 'amber' : 'jade'}
            onTap={side === 'left' ? self.keepLeft : self.keepRight}
          />
        </Column>
      ))}
    </Row>
    <Text ref={self.countdown} role="number" />
  </DialogPage>
));
