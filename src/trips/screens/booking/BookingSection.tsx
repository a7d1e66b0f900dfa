import { type ComponentType, memo, useDeferredValue } from 'react';
import { shallowEqual } from 'react-redux';
import { useRefresh } from '../../../common/mountedRoots';
import { ErrorBoundaryWrapper } from '../../shell/app/ErrorBoundaryWrapper';
import { ProfilerMonitor } from './ProfilerMonitor';
import type { Section, SectionInput } from './sections';

type LastingProps = { view: () => ComponentType<object>; given: object };

/** Draws anew only when something that it is given has changed, or the host's settings. */
const Lasting = memo(
  function Lasting({ view, given }: LastingProps) {
    useRefresh();
    const View = view();
    return <View {...given} />;
  },
  (before, after) => before.view === after.view && shallowEqual(before.given, after.given),
);

type BookingSectionProps = { section: Section<object>; input: SectionInput };

const Given = ({ section: { view, props }, input }: BookingSectionProps) => (
  <Lasting view={view} given={props(input)} />
);

/** Drawn when nothing above it waits to be drawn. */
function GivenLater({ section, input }: BookingSectionProps) {
  const later = useDeferredValue<SectionInput | undefined>(input, undefined);
  return later && <Given section={section} input={later} />;
}

/** One section of the page, under the name that it has in the profiler. When it fails, the others stay. */
export const BookingSection = ({ isBelow, ...props }: BookingSectionProps & { isBelow: boolean }) => {
  const { page, does } = props.input;
  return (
    <ProfilerMonitor id={props.section.id}>
      <ErrorBoundaryWrapper isPart shown={page.confirmationTrip} onReload={does.onReloadTrip}>
        {isBelow ? <GivenLater {...props} /> : <Given {...props} />}
      </ErrorBoundaryWrapper>
    </ProfilerMonitor>
  );
};
