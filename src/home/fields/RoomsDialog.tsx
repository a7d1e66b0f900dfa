import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { SheetHeading } from '../../common/ui/Sheet';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { CabinChoices } from '../../search/fields/CabinChoices';
import { SheetFooter } from '../../search/fields/PageSheet';
import { type CounterOption, PlusMinusButtonApp } from '../../search/fields/PlusMinusButton';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { searchWidgetStyles } from '../../search/styles/searchWidgetStyles';
import { travelersStyles } from '../../search/styles/travelersStyles';
import { widgetModalStyles } from '../../search/styles/widgetModalStyles';
import { ChildAge } from './ChildAge';
import { type HotelRoom, isRoomOffered, isUntouched, type RoomRules } from './rooms';
import type { RoomOperations } from './useRooms';

type Count = RoomRules['counters'][number]['name'];

type RoomsDialogProps = {
  title?: string;
  rooms: readonly HotelRoom[];
  rules: RoomRules;
  on: Pick<RoomOperations, 'updateRooms' | 'addRoom' | 'removeRoom' | 'hideRoomSelector'>;
  clearAll?(): void;
  /** Only for packages with flights, where the traveller also chooses a cabin. */
  cabin?: { serviceClass: number | string; updateServiceClass(serviceClass: number): void };
};

const COUNTED = { ADULTS: 'adults', SENIORS: 'senior', CHILD: 'child' } as const;

const onOneLine = (text = '') => text.replace(/<br\s?\/?>|\n/, '');

function Link({ text, onPress, label }: { text?: string; onPress(): void; label?: string }) {
  const styles = sheet(useColors());
  return (
    <PressArea onPress={onPress} accessibilityLabel={label} style={styles.link}>
      <Text style={styles.linkText}>{text}</Text>
    </PressArea>
  );
}

type RoomProps = Pick<RoomsDialogProps, 'rules' | 'on'> & { room: HotelRoom; index: number; isOnly: boolean };

function Room({ room, index, rules, on, isOnly }: RoomProps) {
  const styles = sheet(useColors());
  const skin = useFormSkin();
  const texts = widgetTexts();
  const heading = `${texts.Room ?? ''} ${index + 1}`;
  const ageLabel = (child: number) => `${texts.ChildAge ?? ''} ${child + 1}`;
  const options = rules.counters.map(({ name, texts: labels, note, min, max }): CounterOption<Count> => {
    const value = room[COUNTED[name]] ?? 0;
    const counted = onOneLine((value > 1 && labels[1]) || labels[0]);
    return {
      name,
      value,
      minVal: min,
      maxVal: max,
      spokenLabel: [counted, note, !rules.hasOneRoom && heading].filter(Boolean).join(', '),
      label: (
        <Text style={[styles.caption, skin.plusMiinusTxtStyle]}>
          {rules.stay === 'package' ? labels[0] : counted}
          <Text style={styles.note}> {note}</Text>
        </Text>
      ),
    };
  });
  return (
    <View style={index > 0 && styles.next}>
      {!rules.hasOneRoom && (
        <View style={styles.heading}>
          <Text accessibilityRole="header" style={[travelersStyles.roomText, skin.roomSelectorTitle]}>
            {heading}
          </Text>
          {!isOnly && !rules.removesOnlyLast && (
            <Link
              text={texts.remove}
              label={`${texts.remove ?? ''} ${heading}`}
              onPress={() => on.removeRoom(index)}
            />
          )}
        </View>
      )}
      <PlusMinusButtonApp
        options={options}
        changeHandler={(name, count) => on.updateRooms(index, name, count)}
      />
      {room.child > 0 && (
        <View style={[travelersStyles.childAgeHolder, styles.ages]}>
          {room.childAge.map((age, child) => (
            <ChildAge
              // biome-ignore lint/suspicious/noArrayIndexKey: children are identified by their position
              key={child}
              label={[ageLabel(child), !rules.hasOneRoom && heading].filter(Boolean).join(', ')}
              placeholder={ageLabel(child)}
              age={age}
              ages={rules.ages}
              onChange={(value) => on.updateRooms(index, 'CHILD_AGE', value, child)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

export function RoomsDialog({ title, rooms, rules, on, clearAll, cabin }: RoomsDialogProps) {
  const styles = sheet(useColors());
  const texts = widgetTexts();
  const isDefault = isUntouched(rooms, rules.stay);
  return (
    <View style={widgetModalStyles.modalView}>
      <SheetHeading title={title} onClose={on.hideRoomSelector} />
      <ScrollView
        style={widgetModalStyles.modalContent}
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        bounces={false}
      >
        {cabin && (
          <View style={[searchWidgetStyles.paxClassOuterContainer, styles.cabin]}>
            <CabinChoices serviceClass={cabin.serviceClass} onChange={cabin.updateServiceClass} />
          </View>
        )}
        {rooms.map((room, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rooms are identified by their position
          <Room key={index} {...{ room, index, rules, on }} isOnly={rooms.length === 1} />
        ))}
        {!rules.hasOneRoom && rules.removesOnlyLast && rooms.length > 1 && (
          <Link text={texts.RemoveRoom} onPress={() => on.removeRoom(rooms.length - 1)} />
        )}
        {!rules.hasOneRoom && isRoomOffered(rooms) && (
          <Link text={texts.AddAnotherRoom} onPress={on.addRoom} />
        )}
      </ScrollView>
      <SheetFooter
        clearText={texts.ClearAll}
        confirmText={texts.Confirm}
        canClear={!isDefault || Boolean(rooms[0]?.senior)}
        isClearDim={isDefault}
        onClear={clearAll}
        onConfirm={on.hideRoomSelector}
      />
    </View>
  );
}

const sheet = themed(({ textSoft, link, border }) =>
  StyleSheet.create({
    cabin: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: border },
    heading: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingLeft: 16,
    },
    next: { borderTopWidth: 1, borderStyle: 'dashed', borderColor: border },
    caption: { fontSize: 16 },
    note: { ...travelersStyles.subText, color: textSoft },
    ages: { paddingHorizontal: 12, paddingBottom: 8 },
    link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
    linkText: { ...travelersStyles.addRoomText, color: link },
  }),
);
