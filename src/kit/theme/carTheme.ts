import { deepMerge } from '../../common/records/deepMerge';
import type { KitLook } from './look';
import { type Palette, Colors as TripsColors } from './palette';

const pick = <Group extends object, Key extends keyof Group>(group: Group, keys: readonly Key[]) =>
  Object.fromEntries(keys.map((key) => [key, group[key]])) as Pick<Group, Key>;

const top = [
  'Primary2',
  'Primary3',
  'Success',
  'Success2',
  'Light',
  'Dark',
  'Danger',
  'Highlight',
  ...([
    'Notification',
    'Border',
    'InActiveBorder',
    'WarningBorder',
    'Background',
    'PrimaryBackground',
  ] as const),
  'CardBackground',
  'HighlightBackground',
  'PinBackground',
  'InfoBackground',
  'SuccessBackground',
  'WarningBackground',
  'WarningBackground2',
  'DarkBackground1',
  'DarkBackground2',
  'Transparent',
  'Shadow',
  'AlertSuccess',
  'Alert',
] as const;
const buttons = [
  'Primary',
  'PrimaryActive',
  'Tertiary',
  'TertiaryActive',
  'Success',
  'SuccessActive',
] as const;
const texts = [
  'Primary',
  'Secondary',
  'Tertiary',
  'Unfocused',
  'InActive',
  'Disabled',
  'Disclaimer',
  'MainTab',
  'Link',
  'Highlight',
  'Warning',
  'AlertSuccess',
] as const;
const inputs = [
  'Value',
  'Active',
  'Disabled',
  'Error',
  'Label',
  'ActiveBackground',
  'SearchBackground',
  'DisabledBackground',
  'InActiveBorder',
  'ActiveBorder',
  'ErrorBorder',
] as const;

/** Colours of the car add-on, the same for every brand. */
export const Colors = {
  ...pick(TripsColors, top),
  Primary: '#017CFF',
  DangerBackground: '#fcd2d2',
  Button: {
    ...pick(TripsColors.Button, buttons),
    Secondary: '#017CFF',
    SecondaryActive: '#017CFF',
    Disabled: '#ADB5BD',
  },
  Text: {
    ...pick(TripsColors.Text, texts),
    Alert: '#F83838',
    Content: '#51555E',
    Title: '#313541',
    Body: '#212121',
  },
  Input: pick(TripsColors.Input, inputs),
  Bar: { Warning: '#FDECC8', Success: '#DBEDDB', Info: '#D3E5EF' },
};

export const Theme = { Colors };

// The kit may need colours that the car's palette lacks, such as the white label of a button.
const kitColors: Palette = deepMerge<Palette>(TripsColors, Colors);

export const carLook: KitLook = {
  palette: () => kitColors,
  backdropFade: 400,
  stylesEveryTouchable: false,
};
