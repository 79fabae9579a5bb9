import { Btn, DialogPage, Field, Picture, Plate, Row, Text, VirtualList, view } from '#kit';
import { FndPtn } from '#s/m/marry/v/wall/FndPtn';
import Seeker from './com/FbPnIt';

export default view(FndPtn, (self) => (
  <DialogPage
    name="FndPtn"
    size={[650, 1065]}
    grows="list"
    gap={10}
    over={<Text name="nobody" node={self.nobody} role="heading" text="没有找到这位道友" active={false} />}
  >
    <Picture src="i/m/marry/home" size={[590, 110]}>
      <Text role="title" text="千里姻缘一线牵" y={22} />
      <Plate solid size={[300, 34]} y={-30}>
        <Text name="total" ref={self.total} role="light" fontSize={19} />
      </Plate>
    </Picture>
    <Row name="search" gap={10}>
      <Field ref={self.search} placeholder="输入玩家名字" box={{ maxLength: 12 }} />
      <Btn name="find" form="s" tone="jade" text="搜索" onTap={self.find} />
      <Btn name="all" node={self.btnAll} form="s" tone="paper" text="全部" active={false} onTap={self.showAll} />
    </Row>
    <VirtualList ref={self.list} render={self.render} item={Seeker} size={[590, 710]} />
    <Btn name="postVow" node={self.btnVow} form="l" text="发布誓言" onTap={self.postVow} />
  </DialogPage>
));
