/** What the other search widgets build their forms from. */
export { default as Calendar, WithExtremeSearch } from './Calendar';
export { CollapsibleInput } from './CollapsibleInput';
export * from './fields';
export { PageSheet, SheetFooter, SheetHeader } from './PageSheet';
export { PlusMinusButtonApp } from './PlusMinusButton';
export { SegmentedTabs } from './TripTypeTabs';
