/** Ids, kinds, colours and names that features share. */
export * from './const/chat';
export * from './const/colors';
export * from './const/currencies';
export * from './const/displayNames';
export * from './const/features';
export * from './const/getWays';
export * from './const/guideTargets';
export * from './const/helpTexts';
export * from './const/images';
export * from './const/items';
export * from './const/keys';
export * from './const/openIds';
export * from './const/redPoints';
