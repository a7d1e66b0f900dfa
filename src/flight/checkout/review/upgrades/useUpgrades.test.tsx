import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { until } from '../../../../../test/waiting';
import { openCheckout } from '../../checkout.fixture';
import { useUpgrades } from './useUpgrades';

const search = '/airsearchapi/deeplink/parsedeeplink?ad=1&class=1';

test.each([
  ['a one-way trip', 'tripType=1&segments=LAXJFK20991115', 60],
  ['a round trip', 'tripType=2&segments=LAXJFK20991115-JFKLAX20991122', 30],
])('the price of an upgrade is shown per way only if there are two ways: %s', async (_, trip, price) => {
  const { open, isChecked, store } = await openCheckout({
    from: `${search}&${trip}`,
    intercept: ({ path }, answer) => {
      const { Data } = answer as { Data: Record<string, unknown> };
      if (path.endsWith('getpayment')) Data.OmbrixTestList = { ShowEachWayPriceOnUpsell: true };
      return undefined;
    },
  });
  await open('review');
  await until(isChecked);
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useUpgrades, { wrapper });
  expect([result.current.perPerson(60), result.current.isEachWay]).toEqual([price, price === 30]);
});
