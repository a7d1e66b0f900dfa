import { useEffect } from 'react';
import { selectForter } from '../../store/fraud';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getForterData } from './forterData';
import { beaconPage } from './fraudPages';
import { HiddenPage } from './HiddenPage';

const reports = {
  forterToken: (cartId: string) => {
    globalThis.RiskifiedCardOrderId = cartId;
  },
};

/** Runs a fraud service's beacon once per app start. Bookings are sent with the cart id that it reports. */
export function RiskifiedLoader() {
  const dispatch = useAppDispatch();
  const forter = useAppSelector(selectForter);
  const isOn = Boolean(globalThis.torvikSetting.ApplicationSettings.enableBeaconScript);
  useEffect(() => {
    if (isOn) void dispatch(getForterData());
  }, [dispatch, isOn]);
  if (!isOn || !forter.SessionId) return null;
  return <HiddenPage makePage={() => beaconPage(forter)} reports={reports} />;
}
