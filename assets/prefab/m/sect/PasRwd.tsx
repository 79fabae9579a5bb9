import { Card, Column, DialogPage, Heading, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { PasRwd } from '#s/m/sect/beast/v/scene/PasRwd';

export default view(PasRwd, (self) => (
  <DialogPage name="PasRwd" size={[650, 650]}>
    {['首通奖励', '通关奖励', '幸运奖励'].map((title, index) => (
      <Column node={self.sections[index]} gap={8}>
        <Heading text={title} line={170} />
        <Card deep size={[590, 138]}>
          <ItemRow node={self.boxes[index]} />
        </Card>
      </Column>
    ))}
  </DialogPage>
));
