import { type S_Attr_Beast, S_Cfg_Attr_Monster, S_Cfg_Attribute } from '#m/cfg/attrRows';
import { indexRows, type Keyed, type Table, table } from '#m/cfg/table';

const relations = table({ Id: 0, FightValue: 0, PercentType: 0, ItemPrecentAttr: 0, Attr: 0 }).from(
  'Cfg_Attr_Relation',
);

function attributeSets(Type: new () => S_Attr_Beast, spec: string, ...rawNames: string[]): Table<object> {
  const sets = table().from(...rawNames);
  return {
    parts: [sets, relations],
    build(source) {
      const weights = Object.fromEntries(relations.read(source).map((row) => [`Attr_${row.Id}`, row.FightValue]));
      const rows = sets.read(source).map((raw) => new Type().init(raw, weights));
      return indexRows(rows, {}, spec);
    },
  };
}

/** Attribute sets and what a point of each attribute is worth. */
export const attributeTables = {
  Cfg_Attribute_Data: attributeSets(
    S_Cfg_Attribute,
    'Id',
    'Cfg_Attribute',
    'Cfg_Attribute_Grade',
    'Cfg_Attr_PetA',
  ) as Table<Keyed<S_Cfg_Attribute>>,
  Cfg_Attr_Monster_Data: attributeSets(S_Cfg_Attr_Monster, 'Id>Level', 'Cfg_Attr_Monster') as Table<
    Keyed<Keyed<S_Cfg_Attr_Monster>>
  >,
  Cfg_Attr_Pet_Data: table({ Id: 0, FightValue: 0, Attr_1: 0, Attr_2: 0, Attr_3: 0 }).by('Id'),
  Cfg_Attr_Relation_Data: relations.by('Id'),
  Cfg_Feature_Data: table({ Id: 0, ObjType: 0, ObjId: 0, ObjLevel: 0, Name: '', Desc: '' }).by('Id>'),
  Cfg_Increase_Data: table({
    Id: 0,
    Level: 0,
    Name: '',
    Icon: 0,
    Quality: 0,
    Circle: 0,
    AttrId: 0,
    Desc: '',
    /** For "{0}" of the text; `MoreValues`, joined by "|", are for the places after it. */
    Value: 0,
    MoreValues: '',
    /** 1 hides the level of a buff. */
    IsShowLv: 0,
    /** The privilege card whose daily prize it raises by `Value` percent. */
    Card: 0,
  }).by('Id>Level'),
};
