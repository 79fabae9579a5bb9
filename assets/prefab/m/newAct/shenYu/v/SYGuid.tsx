import { art, Badge, BIG, BigPage, Btn, Card, Heading, Picture, Rich, Tabs, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SYGuIt } from '#s/m/newAct/shenYu/activity/v/book/SYGuIt';
import { SYGuid } from '#s/m/newAct/shenYu/activity/v/book/SYGuid';

const CHAPTERS = ['外域', '关隘', '内域', '天宫'];
const SIZE = [BIG.width - 16, 290] as const;

const entry = view(SYGuIt, (self) => (
  <Card name="SYGuIt" size={SIZE}>
    <node name="twnode" node={self.twnode}>
      <Picture src="i/com/vista/heaven" ref={self.nod_icon} size={[606, 178]} y={44} />
      <Rich name="words" ref={self.lab_iconDes} width={590} lineHeight={32} y={-96} />
    </node>
    <node name="rwnode" node={self.rwnode}>
      <Heading text="读毕有赏" y={104} />
      <ItemRow node={self.prizeNode} side={104} y={20} />
      <Btn name="getBtn" node={self.getBtn} text="领取" onTap={self.claim} y={-94}>
        <Badge node={self.img_redp} x={78} y={24} />
      </Btn>
      <sprite name="getSpri" node={self.getSpri} src={art('seal-claimed')} y={-94} />
    </node>
  </Card>
));

export default view(SYGuid, (self) => (
  <BigPage name="SYGuid" grows="entries">
    <Tabs texts={CHAPTERS} tabWidth={150} refs={CHAPTERS.map((_, at) => self.chapters[at])} onChange={self.choose} />
    <VirtualList
      name="entries"
      ref={self.list}
      render={self.renderEntry}
      item={entry}
      size={[BIG.width, 900]}
      inset={8}
      ground={<Card deep />}
    />
  </BigPage>
));
