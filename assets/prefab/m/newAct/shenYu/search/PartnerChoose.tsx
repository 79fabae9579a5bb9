import { ToggleContainer } from '#engine';
import { art, Btn, Card, DialogPage, Heading, Row, Text, tappable, toggling, use, VirtualList, view } from '#kit';
import { card } from '#prefab/m/temPrt/cards';
import { ChoiceCard } from '#s/m/newAct/shenYu/search/v/ChoiceCard';
import { PartnerChoose } from '#s/m/newAct/shenYu/search/v/PartnerChoose';

const KIND = 'i/m/newAct/wishDw/img_';
const TABS = [
  'i/com/g1/img_pet_quan',
  ...['chong', 'xian', 'zhan', 'tong', 'yan', 'ying', 'yi'].map((name) => KIND + name),
];

const tab = (picture: string, index: number) =>
  toggling(
    <node name={String(index)} size={[66, 66]}>
      <sprite name="off" src={art('cell-0')} size={[64, 64]} />
      <sprite name="on" src={art('cell-chosen')} size={[70, 70]} />
      <sprite name="Background" src={picture} />
    </node>,
    { checked: index === 0 },
  );

const choice = view(ChoiceCard, (self) =>
  tappable(
    card(
      self,
      <sprite name="xu" node={self.wanted} src={art('ribbon-red')} size={[70, 28]} x={18} y={-40} active={false}>
        <Text role="count" fontSize={17} text="需要" y={2} />
      </sprite>,
    ),
    { onTap: self.pick },
  ),
);

export default view(PartnerChoose, (self) => (
  <DialogPage name="PartnerChoose" size={[650, 900]} gap={10}>
    <Row
      name="ToggleContainer"
      node={self.toggleContent}
      gap={6}
      with={[use(ToggleContainer, { checkEvent: self.onTab })]}
    >
      {TABS.map(tab)}
    </Row>
    <Heading name="title" node={self.titleLine} label={{ ref: self.titleText }} />
    <VirtualList
      name="ScrollView"
      ref={self.scrollviewList}
      render={self.onRenderList}
      item={choice}
      lanes={3}
      gap={12}
      laneGap={28}
      inset={10}
      size={[590, 570]}
      ground={<Card deep />}
    >
      <Text name="tips" node={self.empty} role="heading" text="暂无可选择的伙伴" active={false} />
    </VirtualList>
    <Text name="tip" ref={self.tips} role="caption" fontSize={20} size={[590, 30]} />
    <Btn name="btn" form="l" text="确定" onTap={self.on_btn_clicked} />
  </DialogPage>
));
