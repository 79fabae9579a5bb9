/*
 * Shows a figure beside a rich text in a dialog with buttons. Picture, gap and text take 190 + 20
 * + 360 = 570 of the 650 width.
 */
import { DialogPage, Picture, Rich, Row, view } from '#kit';
import { MthBQ } from '#s/m/sect/montan/v/MthBQ';

export default view(MthBQ, (self) => (
  <DialogPage name="MthBQ" size={[650, 410]} buttons>
    <Row gap={20}>
      <Picture src="i/m/sect/top_mountains" size={[190, 210]}>
        <node name="figure" node={self.figure} scale={0.6} y={-76} />
      </Picture>
      <Rich ref={self.text} width={360} align="left" fontSize={24} lineHeight={38} />
    </Row>
  </DialogPage>
));
