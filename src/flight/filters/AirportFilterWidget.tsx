import { StyleSheet, View } from 'react-native';
import { themed, useColors } from '../../common/ui/colors';
import { filterOptions } from './filterChoices';
import { Heading } from './filterParts';
import { AIRPORT_FIELDS, type AirportFilter, FILTER_TYPE, STOP_FILTER_VALUE } from './filterTables';
import { type FilterWidgetProps, headingTo, isRoundTrip, listedWays } from './filterWidget';
import { OptionSection } from './OptionSection';
import { filterCountUtils } from './shownFilterCounts';

type SectionProps = FilterWidgetProps & {
  airportType: AirportFilter;
  headerTitle: string;
  testType?: string;
  hidePrice?: boolean;
  hasDivider?: boolean;
};

function AirportSection(props: SectionProps) {
  const { airportType, headerTitle, testType, hidePrice, hasDivider, selectedFlightFilter } = props;
  const styles = sheet(useColors());
  const field = AIRPORT_FIELDS[airportType];
  const options = filterOptions(airportType, props.defaultFlightFilter[field], selectedFlightFilter[field]);
  if (!options.length) return null;
  return (
    <>
      <OptionSection
        title={headerTitle}
        kind={airportType}
        options={options.map((option) => ({ ...option, text: `${option.code} - ${option.text}` }))}
        canReset={filterCountUtils.getActiveAirportFilterCount(selectedFlightFilter, airportType) > 0}
        hidePrice={hidePrice}
        testIDOf={(_, index) => testType && `${testType}_filter_${index}`}
      />
      {hasDivider && <View style={styles.line} />}
    </>
  );
}

export function AirportFilterWidget(props: FilterWidgetProps) {
  const { flights, criteria, defaultFlightFilter: all, selectedFlightFilter } = props;
  const { DepartureAirports, ArrivalAirports, LayoverAirports } = globalThis.iLn.ListingResources;
  const [first] = flights;
  if (!first) return null;

  const listed = listedWays(props);
  const hasReturn = flights.length > 1;
  const hasLayovers = selectedFlightFilter.NewStops !== STOP_FILTER_VALUE.NON_STOP;
  const destination = isRoundTrip(props) ? first : flights.at(-1)!;
  const returnPlace = criteria.tripType === 3 ? flights[1]?.destinationAirportName : first.originAirportName;
  return (
    <>
      {listed.outbound && (
        <>
          {Boolean(all.DepartAirports?.length || all.DepLandAirports?.length) && (
            <Heading>{headingTo('Going', destination.destinationAirportName)}</Heading>
          )}
          <AirportSection
            {...props}
            airportType={FILTER_TYPE.OUT_BOUND_DEPART}
            headerTitle={DepartureAirports}
            testType="depart"
            hasDivider
          />
          <AirportSection
            {...props}
            airportType={FILTER_TYPE.OUT_BOUND_ARRIVAL}
            headerTitle={ArrivalAirports}
            hasDivider={hasLayovers}
          />
          {hasLayovers && (
            <AirportSection
              {...props}
              airportType={FILTER_TYPE.DEPART_LAYOVER_FILTER}
              headerTitle={LayoverAirports}
              hidePrice
            />
          )}
        </>
      )}
      {listed.inbound && (
        <>
          {hasReturn && Boolean(all.ReturnAirports?.length || all.RetLandAirports?.length) && (
            <Heading>{headingTo('Returning', returnPlace ?? '')}</Heading>
          )}
          {hasReturn && (
            <>
              <AirportSection
                {...props}
                airportType={FILTER_TYPE.IN_BOUND_DEPART}
                headerTitle={DepartureAirports}
                hasDivider
              />
              <AirportSection
                {...props}
                airportType={FILTER_TYPE.IN_BOUND_RETURN}
                headerTitle={ArrivalAirports}
                hasDivider={hasLayovers}
              />
            </>
          )}
          {hasLayovers && (
            <AirportSection
              {...props}
              airportType={FILTER_TYPE.RETURN_LAYOVER_FILTER}
              headerTitle={LayoverAirports}
              hidePrice
            />
          )}
        </>
      )}
    </>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({ line: { height: 1, marginVertical: 8, backgroundColor: colors.border } }),
);
