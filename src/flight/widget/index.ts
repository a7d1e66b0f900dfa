import { provideShellFeatures, shellFeatures } from '../app/features';
import { HomePage } from './HomePage';

// The listing's header, where it is loaded, opens the same form on the home route.
if (!shellFeatures.ModifySearch) provideShellFeatures({ ModifySearch: HomePage });

export { HomeSearch } from './HomeSearch';
