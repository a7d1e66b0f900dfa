import { Fragment, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Choices } from '../../common/ui/Choices';
import { themed, useColors } from '../../common/ui/colors';
import { ToggleSwitch } from '../../common/ui/ToggleSwitch';
import { DayZoneComponent } from './DayZoneComponent';
import { timeWindow } from './dayTimes';
import { Heading, WayDivider } from './filterParts';
import { type FilterWidgetProps, timedWays, type Way } from './filterWidget';
import { TimeSliders } from './TimeSliders';
import { timeFiltersOf } from './timeFiltersOf';

function WayZones({ way, defaultFlightFilter, selectedFlightFilter }: FilterWidgetProps & { way: Way }) {
  const styles = sheet(useColors());
  return (
    <>
      <Heading>{way.heading}</Heading>
      {timeFiltersOf(way).map(({ kind, label, airport }) => (
        <Fragment key={kind}>
          <Text style={styles.label}>
            {`${label} `}
            <Text style={styles.airport}>{airport}</Text>
          </Text>
          <DayZoneComponent
            title={`${label} ${airport}`}
            filterType={kind}
            all={timeWindow(kind, defaultFlightFilter)}
            chosen={timeWindow(kind, selectedFlightFilter)}
          />
        </Fragment>
      ))}
    </>
  );
}

/** Filters the flight times by the parts of the day or, more precisely, with sliders. */
export function TimeFilterWidgetv2(props: FilterWidgetProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.ListingResources;
  const [showSliders, setShowSliders] = useState(false);
  const [tab, setTab] = useState(0);
  const ways = timedWays(props);
  const hasTabs = ways.length > 1 && !props.isEachWaySelected;
  const shownWays = hasTabs ? ways.slice(tab, tab + 1) : ways;
  return (
    <>
      {hasTabs && (
        <Choices
          kind="tab"
          label={texts.Time}
          choices={[texts.Outbound, texts.Return].map((label, value) => ({ value, label }))}
          value={tab}
          onChange={setTab}
          style={styles.tabs}
          choiceStyle={(isChosen) => [styles.tab, isChosen && styles.chosenTab]}
          draw={({ label }) => <Text style={styles.tabText}>{label}</Text>}
        />
      )}
      <View style={styles.switch}>
        <Text style={styles.switchText}>{texts.MoreSpecificTime}</Text>
        <ToggleSwitch
          isOn={showSliders}
          onToggle={() => setShowSliders(!showSliders)}
          label={texts.MoreSpecificTime}
          color={colors.switchedOn}
        />
      </View>
      {showSliders ? (
        <TimeSliders {...props} ways={shownWays} />
      ) : (
        shownWays.map((way, place) => (
          <Fragment key={way.heading}>
            {place > 0 && <WayDivider />}
            <WayZones {...props} way={way} />
          </Fragment>
        ))
      )}
    </>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    tabs: {
      flexDirection: 'row',
      padding: 2,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.border,
      marginTop: 12,
    },
    tab: { flex: 1, minHeight: 44, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
    chosenTab: { backgroundColor: colors.infoGround },
    tabText: { fontSize: 14, fontWeight: 'bold', color: colors.link },
    switch: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
    switchText: { flex: 1, fontSize: 16, fontWeight: 'bold', color: colors.text },
    label: { fontSize: 15, color: colors.text, marginTop: 12, marginBottom: 10 },
    airport: { fontWeight: 'bold' },
  }),
);
