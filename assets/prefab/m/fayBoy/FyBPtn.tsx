import type { Settings } from '#engine/markup';
import { art, BigPage, COLOR, Column, Picture, Plate, Rich, RoundBtn, Row, Text, tappable, view } from '#kit';
import { ExtensionFoot, ExtensionHeads } from '#prefab/com/skinPage';
import { Edge, Stand } from '#prefab/com/skinParts';
import { FyBPtn } from '#s/m/fayBoy/v/potential/FyBPtn';
import { FyPAtr } from '#s/m/fayBoy/v/potential/FyPAtr';
import { LINE_LENGTH, PotentialPath } from '#s/m/fayBoy/v/potential/PotentialPath';

const HEIGHT = 706;

function Path({ ref }: Pick<Settings<PotentialPath>, 'ref'>) {
  return view(
    PotentialPath,
    (self) => (
      <node name="path">
        {[0, 1, 2, 3].map((slot) => (
          <node node={self.lineList[slot]}>
            <sprite src={art('glow')} size={[LINE_LENGTH + 60, 44]} color="#9fe8ff" opacity={190} />
            <sprite src={art('white')} size={[LINE_LENGTH, 4]} color={COLOR.gold} />
            <node name="e" scale={1.4} />
          </node>
        ))}
        {[0, 1, 2, 3, 4].map((slot) => (
          <node node={self.iconList[slot]}>
            <node name="b" />
            <sprite name="i" size={[88, 88]} />
            <Text role="count" fontSize={27} y={-52} />
            <node name="e" />
          </node>
        ))}
      </node>
    ),
    { ref },
  );
}

function StepCard({ ref, name }: Pick<Settings<FyPAtr>, 'ref'> & { name: string }) {
  return view(
    FyPAtr,
    (self) => (
      <Plate name={name} size={[224, 480]}>
        <Text ref={self.topLab} role="title" fontSize={30} y={210} />
        <Stand y={10} scale={0.48}>
          <node scale={1.3}>
            <node name="ani" node={self.ani} />
          </node>
        </Stand>
        <Plate solid name="unlock" node={self.unlock} size={[110, 36]} y={30}>
          <Text role="light" text="未解锁" />
        </Plate>
        <Row gap={2} y={-40}>
          <sprite ref={self.icon} size={[44, 44]} />
          <Text ref={self.grade} role="light" fontFamily="serif" fontSize={24} color={COLOR.gold} />
          <Text ref={self.lev} role="light" fontFamily="serif" fontSize={24} color={COLOR.gold} />
          <Text node={self.full} role="light" fontFamily="serif" fontSize={24} color="#8dff9e" text="·圆满" />
        </Row>
        <Column gap={8} anchor={[0.5, 1]} y={-68}>
          <Rich name="attr" ref={self.attr} role="light" lineHeight={28} />
          <Row name="skill" node={self.skill} gap={6}>
            {tappable(
              <sprite name="cell" size={[66, 66]}>
                <sprite name="icon" size={[54, 54]} />
              </sprite>,
            )}
          </Row>
        </Column>
      </Plate>
    ),
    { ref },
  );
}

export default view(FyBPtn, (self) => (
  <BigPage name="FyBPtn" grows="picture" gap={6}>
    <Picture src="i/m/fayBoy/poten/sky" height={HEIGHT}>
      <Path ref={self.path} />
      <StepCard name="curAttrPan" ref={self.curAttrPan} />
      <StepCard name="nextAttrPan" ref={self.nextAttrPan} />
      <Edge side="bottom" height={HEIGHT}>
        <RoundBtn kind="help" name="HelpBtn" node={self.HelpBtn} onTap={self.onHelp} x={292} y={-328} />
      </Edge>
    </Picture>
    <ExtensionHeads self={self} />
    <ExtensionFoot self={self} />
  </BigPage>
));
