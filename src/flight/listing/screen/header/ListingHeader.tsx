/*
 * Chooses between the two listing headers by a flag in the host's store; a missing slice or flag
 * counts as false and gives `ModifySearch`.
 */
import { useSelector } from 'react-redux';
import { ModifySearchNew } from './HeaderWithMenu';
import { type HeaderProps, ModifySearch } from './ModifySearch';

/** Only a host's own store has this slice. */
type HostState = { globalSettingsReducer?: { listingnewheader?: boolean } };

export const useIsNewHeader = (): boolean =>
  useSelector((state: HostState) => Boolean(state.globalSettingsReducer?.listingnewheader));

export function ListingHeader(props: Omit<HeaderProps, 'currPage'>) {
  const Header = useIsNewHeader() ? ModifySearchNew : ModifySearch;
  return <Header currPage="Listing" {...props} />;
}
