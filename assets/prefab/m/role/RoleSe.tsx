/*
 * Shows a role's attributes in a scrolling sheet, grouped under the titles of SHEET, with an
 * experience bar above. SHEET drives both the layout here and the numbering of the line nodes that
 * RoleSe receives.
 */
import { Bar, Grid, Heading, Row, Scroll, Strip, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { RoleSe } from '#s/m/role/v/card/RoleSe';
import { SHEET } from '#s/m/role/v/card/sheetLines';

/**
 * All groups joined in the order of SHEET. A type's position here is its index in `self.lines`:
 * after a first group of three, the second group starts at 3. A type listed in two groups would
 * resolve to its first position both times.
 */
const TYPES = Object.values(SHEET).flat();

export default view(RoleSe, (self) => (
  <Popup self={self} name="RoleSe" size={[650, 940]} title="角色属性">
    <Text name="txt1" ref={self.txt1} role="heading" fontFamily="serif" fontSize={26} />
    <Row name="exp" node={self.expNode} gap={12}>
      <Text text="经验" />
      <Bar ref={self.expBar} size={[480, 26]} label={{ ref: self.explbl }} />
    </Row>
    <Scroll size={[590, 752]}>
      {Object.entries(SHEET).map(([title, types]) => (
        <>
          <Heading text={title} line={190} />
          <Grid width={584} gap={6}>
            {types.map((type) => (
              <Strip name={`attr${type}`} node={self.lines[TYPES.indexOf(type)]} size={[289, 36]}>
                <Text name="name" align="left" x={-130} />
                <Text name="value" role="number" align="right" x={130} />
              </Strip>
            ))}
          </Grid>
        </>
      ))}
    </Scroll>
  </Popup>
));
