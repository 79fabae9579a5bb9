import {
  Bar,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Column,
  Picture,
  place,
  Row,
  Text,
  TitlePlate,
  use,
  VirtualList,
  view,
} from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { Feed, Medal, TopMark, Treasure } from '#prefab/m/marry/com/pieces';
import { Dot } from '#prefab/m/redDot/RedDot';
import { MarryBadge } from '#s/m/marry/ids';
import { MRGM } from '#s/m/marry/v/ring/MRGM';
import { MRing } from '#s/m/marry/v/ring/MRing';
import Skill from './com/MarSklIt';
import RingCell from './com/MrGfIt';

const LOWER = [BIG.width, 444] as const;

const resonance = view(MRGM, (self) => (
  <Card name="MRGM" size={LOWER} active={false}>
    <Text name="level" ref={self.level} role="name" fontSize={27} align="left" x={-300} y={184} />
    <Bar ref={self.bar} tone="amber" size={[430, 26]} x={84} y={184} label={{ ref: self.GMPer }} />
    <Text name="next" ref={self.next} y={140} />
    <Text role="caption" text="勾选多余的缘戒，化入共鸣" y={104} />
    <VirtualList
      ref={self.list}
      render={self.render}
      item={RingCell}
      horizontal
      size={[612, 180]}
      ground={<Card deep />}
      inset={12}
      y={-12}
    />
    <Text name="noRings" node={self.noRings} role="caption" fontSize={22} text="背包里没有多余的缘戒" y={-12} />
    <Btn name="consume" node={self.btnUp} form="l" text="共鸣" y={-162} onTap={self.consume} />
    <TopMark node={self.n_Full} y={-162} />
  </Card>
));

export default view(MRing, (self) => (
  <BigPage name="MRing" grows="picture">
    <Picture src="i/m/marry/ring" size={[BIG.width, 448]}>
      <Treasure node={self.ani} y={6} />
      <TitlePlate tone="red" label={{ ref: self.ringName }} pin={{ top: 12 }} />
      <Text
        name="level"
        ref={self.level}
        role="light"
        outline={[COLOR.ink, 2.4]}
        size={[300, 30]}
        pin={{ bottom: 70 }}
      />
      <Power ref={self.power} pin={{ bottom: 14 }} />
      <Medal name="instance" icon="instance" text="仙缘副本" x={-264} pin={{ bottom: 14 }} onTap={self.showInstance}>
        <Dot id={MarryBadge.Marry_Instance} x={28} y={38} />
      </Medal>
      <Medal
        name="toGM"
        node={self.btnGM}
        icon="resonance"
        text="共鸣"
        x={264}
        pin={{ bottom: 14 }}
        onTap={self.changeGM}
      >
        <Dot id={MarryBadge.Marry_RingGM} x={28} y={38} />
      </Medal>
      <Medal
        name="toLevel"
        node={self.btnLevel}
        icon="levels"
        text="升级"
        x={264}
        pin={{ bottom: 14 }}
        onTap={self.changeLevel}
      />
    </Picture>
    <Attrs ref={self.attrs} />
    <Column name="levels" node={self.levelView} size={LOWER} gap={10}>
      {(['通用技能', '专属技能'] as const).map((text, at) => (
        <Card deep size={[BIG.width, 110]}>
          <Text role="heading" text={text} x={-240} />
          <Row name={at ? 'exclusive' : 'common'} node={at ? self.exclusiveRow : self.commonRow} gap={28} x={70}>
            {Skill}
          </Row>
        </Card>
      ))}
      <Feed ref={self.feed} auto="自动升级" />
    </Column>
    {place(resonance, { with: [use(MRGM, { ref: self.gm })] })}
  </BigPage>
));
