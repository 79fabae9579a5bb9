import { BigPage, Card, Tabs, Text, VirtualList, view } from '#kit';
import { Formation } from '#prefab/m/temPrt/formation';
import { PetBSt } from '#s/m/temPrt/v/PetBSt';
import Candidate from './PBstIm';

export default view(
  PetBSt,
  (self) => (
    <node name="PetBSt">
      <BigPage name="tab1" node={self.tabs[0]} gap={8} grows="candidates/list">
        <Formation self={self} />
        <Tabs
          name="togCon"
          texts={['宠物', '天仙', '英雄', '异兽']}
          tabWidth={150}
          refs={[0, 1, 2, 3].map((at) => self.toggles[at])}
          onChange={self.onTog}
        />
        <node name="candidates" size={[652, 292]}>
          <VirtualList
            ref={self.list}
            render={self.renderCandidate}
            item={Candidate}
            lanes={0}
            size={[652, 292]}
            ground={<Card deep />}
            inset={7}
            gap={4}
          />
          <Text name="SpriteEmpty" ref={self.SpriteEmpty} role="heading" />
        </node>
        <Text name="tip" ref={self.tip} role="caption" size={[640, 30]} />
      </BigPage>
      <node name="tab2" node={self.tabs[1]} />
    </node>
  ),
  { BtnStrs: '出战,组队阵容' },
);
