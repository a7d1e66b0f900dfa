import { pageHash } from '../links/pageAddress';
import { widgetHistory } from './history';

/** Adds a history entry for an open pop-up, so that going back closes the pop-up and not the page. */
export const markHistory = (mark: string): void =>
  widgetHistory.push({ search: widgetHistory.location.search, hash: `${pageHash() || '#'}${mark}` });

export const unmarkHistory = (mark: string): void => {
  if (pageHash().includes(mark)) widgetHistory.goBack();
};
