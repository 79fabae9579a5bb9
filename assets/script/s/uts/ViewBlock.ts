import * as attrRows from '#s/com/attr/attrRows';
import * as itemLists from '#s/com/item/itemLists';
import * as itemNeeds from '#s/com/item/itemNeeds';
import * as sourceLinks from '#s/com/item/sourceLinks';
import * as remoteSkeleton from './remoteSkeleton';

/** Recurring view work behind one door: item lists, source links, attribute rows, costs and sockets. */
export const ViewBlock = {
  ShowItems: itemLists.ShowItems,
  ShowItemArray: itemLists.ShowItemArray,
  ShowItemList: itemLists.ShowItemList,
  addMark: itemLists.addMark,

  ShowSourceFromId: sourceLinks.ShowSourceFromId,
  ShowSourceItemMulti: sourceLinks.ShowSourceItemMulti,
  ShowSourceItemMultiByFromID: sourceLinks.ShowSourceItemMultiByFromID,
  EqpSrcItm: sourceLinks.EqpSrcItm,
  ShowSourceItem: sourceLinks.ShowSourceItem,
  ToItemSource: sourceLinks.ToItemSource,
  closeTipsPan: sourceLinks.closeTipsPan,
  isLimitLinkTo: sourceLinks.isLimitLinkTo,
  limitLinkToHandler: sourceLinks.limitLinkToHandler,

  showAttrAdd: attrRows.showAttrAdd,
  showIconAttr: attrRows.showIconAttr,

  ShowStoneInfo: itemNeeds.ShowStoneInfo,
  ShowNeedItem: itemNeeds.ShowNeedItem,
  ShowNeedItem1: itemNeeds.ShowNeedItem1,
  ShowNeedItem2: itemNeeds.ShowNeedItem2,
  usePower: itemNeeds.usePower,

  ShowRemoteSpine: remoteSkeleton.ShowRemoteSpine,
};
