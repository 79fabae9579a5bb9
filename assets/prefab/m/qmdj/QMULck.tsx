import type { NodeProps } from '#engine/markup';
import { art, Btn, Card, DialogPage, Text, view } from '#kit';
import { QMULck } from '#s/m/qmdj/v/QMULck';

const Head = ({ caption, ...props }: NodeProps & { caption: string }) => (
  <sprite size={[104, 104]} {...props}>
    <sprite name="icon" size={[90, 90]} />
    <Text role="caption" fontSize={21} text={caption} y={74} />
    <Text name="petName" role="name" y={-74} />
  </sprite>
);

export default view(QMULck, (self) => (
  <DialogPage name="QMULck" size={[650, 450]}>
    <Text name="txtNeedDesc" ref={self.txtNeedDesc} fontSize={25} size={[580, 40]} />
    <Card size={[560, 210]}>
      <Head name="currIcon" node={self.currIcon} caption="当前品质" x={-140} />
      <sprite src={art('arrow')} />
      <Head name="needIcon" node={self.needIcon} caption="所需品质" x={140} />
    </Card>
    <Btn name="goGet" form="l" text="前往提升" onTap={self.goGet} />
  </DialogPage>
));
