import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ColorsProvider } from '../../common/ui/colors';
import { useRefreshCount } from '../../common/ui/mountedRoots';
import { HomeBoundary } from '../../home/HomeBoundary';
import ExternalScreen from '../../home/web/ExternalScreen';
import { skinColors } from '../ui/skins/airSkin';
import { chooseStore } from './store';

/** Root with the web page that a search on the home screen opens. */
export function HomeWebPage({ deeplinkURI = '' }: { deeplinkURI?: string }) {
  useRefreshCount();
  return (
    <SafeAreaProvider>
      <Provider store={chooseStore()}>
        <ColorsProvider value={skinColors()}>
          <HomeBoundary shown={deeplinkURI}>
            <ExternalScreen deeplinkURI={deeplinkURI} />
          </HomeBoundary>
        </ColorsProvider>
      </Provider>
    </SafeAreaProvider>
  );
}
