import type { Attribute } from '#s/com/attr/AttrModel';

/** One draw of an `AttrNext`. The titles are rich text. */
export class AttrNextInfo {
  currAttr?: Attribute;
  nextAttr?: Attribute;
  curTitle = '<color=#F3F049>【当前效果】</c>';
  nextTitle = '<color=#F3F049>【下级效果】</c>';
  /** In place of `nextTitle` while there is no current effect. */
  unactiveTitle = '<color=#F3F049>【激活效果】</c>';
  curColor = '';
  nextColor = '';

  constructor(fields: Partial<AttrNextInfo> = {}) {
    Object.assign(this, fields);
  }
}
