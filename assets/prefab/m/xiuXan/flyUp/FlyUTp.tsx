import { art, Btn, DialogPage, Heading, Picture, Row, Strip, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { FlyUTp } from '#s/m/xiuXan/v/flyUp/FlyUTp';

export default view(FlyUTp, (self) => (
  <DialogPage name="FlyUTp" size={[650, 894]} gap={11}>
    <Picture src="i/m/xiuXan/flyUp/trial" size={[590, 230]} />
    <Row gap={24} height={52}>
      <Text ref={self.from} role="heading" fontSize={38} />
      <sprite src={art('arrow')} />
      <Text ref={self.to} role="heading" fontSize={38} color="#c0281c" />
    </Row>
    <Heading text="飞升属性" line={170} />
    <Attrs ref={self.attrs} columns={1} width={440} />
    <Heading text="飞升条件" line={170} />
    {(
      [
        ['领取任务奖励', self.tasks],
        ['所需战力', self.power],
      ] as const
    ).map(([text, value]) => (
      <Strip size={[440, 36]}>
        <Text text={text} align="left" x={-204} />
        <Text ref={value} role="number" align="right" x={204} />
      </Strip>
    ))}
    <Text ref={self.suit} role="name" />
    <Btn name="ascend" node={self.ascendBtn} form="l" text="渡劫飞升" onTap={self.ascend} />
  </DialogPage>
));
