import { BIG, BigPage, Card, Heading, Text, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { BFXRKh } from '#s/m/newAct/bfxr/v/BFXRKh';
import { BtXR } from './com/BtXR';

export default view(BFXRKh, (self) => (
  <BigPage name="BFXRKh" grows="story plays/list" gap={26}>
    <ActivityHead rules ref={self.head} src="i/m/newAct/banner/extra-drop" />
    <Card deep name="story" size={[BIG.width, 250]}>
      <Heading text="活动说明" y={92} />
      <Text name="desc" ref={self.desc} fontSize={24} align="left" width={580} x={-290} y={-20} />
    </Card>
    <Heading text="前往参与" />
    <Card deep name="plays" size={[BIG.width, 330]}>
      <VirtualList
        ref={self.buttons}
        render={self.renderDrop}
        item={BtXR}
        lanes={2}
        stretch={0.6}
        gap={8}
        size={[BIG.width - 20, 316]}
      />
    </Card>
  </BigPage>
));
