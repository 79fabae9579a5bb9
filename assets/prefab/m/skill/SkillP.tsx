import { art, BigPage, Row, Text, tappable, view } from '#kit';
import { SKILL_PAGES, SkillP } from '#s/m/skill/v/SkillP';
import { TAB_ROOM } from './parts';

const TAB = [154, 46] as const;

const face = (tone: string, text: string, color: string) => (
  <sprite src={art(`button-${tone}-s-up`)} size={TAB}>
    <Text role="heading" text={text} color={color} />
  </sprite>
);

export default view(SkillP, (self) => (
  <node name="SkillP">
    {SKILL_PAGES.map((_, index) => (
      <node name={`page${index}`} node={self.ndArr[index]} />
    ))}
    <BigPage>
      <Row name="tabs" height={TAB_ROOM} gap={10}>
        {SKILL_PAGES.map(({ title }, index) =>
          tappable(
            <node name={`tab${index}`} node={self.btnArr[index]} size={[TAB[0], 54]}>
              {face('paper', title, '#8d4a2c')}
              <node name="chosen" node={self.selArr[index]} active={false}>
                {face('amber', title, '#7c3408')}
              </node>
            </node>,
          ),
        )}
      </Row>
    </BigPage>
  </node>
));
