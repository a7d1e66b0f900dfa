import { pageHash } from '../links/pageAddress';
import { widgetHistory } from './history';

/** Adds an entry for an open pop-up, so that a step back closes it and not the page. */
export const markHistory = (mark: string): void =>
  widgetHistory.push({ search: widgetHistory.location.search, hash: `${pageHash() || '#'}${mark}` });

/** Takes that entry away again where a page's own address shows it. */
export const unmarkHistory = (mark: string): void => {
  if (pageHash().includes(mark)) widgetHistory.goBack();
};
