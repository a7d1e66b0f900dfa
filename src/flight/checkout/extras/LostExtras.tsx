import { useEffect, useState } from 'react';
import { parameterizedString } from '../../../common/placeholders';
import { NoticeBox } from '../../../common/ui/NoticeBox';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { bookingLife } from '../bookingLife';
import { selectExtras } from './boughtExtras';

type LostExtrasProps = {
  isPriceKnown: boolean;
  /** What was bought; with the fare that was sold out, unless told. */
  before?: readonly string[];
  /** What is said of it, with `%s` where it is named. */
  text?: string;
};

/** Tells what went with a former fare, once the price of the present one is complete. */
export function LostExtras({ isPriceKnown, before, text }: LostExtrasProps) {
  const { getState } = useAppStore();
  const extras = useAppSelector(selectExtras);
  const [isComplete, setComplete] = useState(false);
  useEffect(() => {
    if (!isPriceKnown) return;
    void Promise.resolve(bookingLife(getState).repriced).then(() => setComplete(true));
  }, [isPriceKnown, getState]);
  const lost = (before ?? bookingLife(getState).extrasBefore).filter((extra) => !extras.includes(extra));
  if (!isComplete || !lost.length) return null;
  const sentence = text ?? globalThis.iLn.PaymentResources.NoLongerIncluded;
  return <NoticeBox kind="info">{parameterizedString(sentence, lost.join(', '))}</NoticeBox>;
}
