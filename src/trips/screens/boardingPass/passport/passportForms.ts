import { getBoardingPassAllPaxDetails } from '../../../domain/boardingPass/availability';
import {
  BoardingPassField,
  getBoardingPassPaxRequiredFields,
} from '../../../domain/boardingPass/passportFields';
import { getSherpaPassengerDetails } from '../../../domain/booking/travellers';
import type { BoardingPassAvailability } from '../../../domain/records/boardingPassAnswers';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { getPassengerDetailsFromConfirmation } from '../../../domain/travellers/passengerLists';
import { Id } from '../../../shell/elementIds';
import { FormFieldType, ModalInputType } from '../../kit/form/tripsFieldTypes';
import { datesIn, passportFault } from './passportFieldRules';
import {
  getFieldWithId,
  isRequired,
  type PassportField,
  type PaxPassportForm,
  type RequiredFields,
} from './passportRecords';

type Availability = BoardingPassAvailability | null | undefined;

/** Returns new field objects at every call, because each form modifies its own. */
function passportFields(): PassportField[] {
  const fieldTypes = BoardingPassField();
  const empty = { value: '', displayValue: '' };
  // `TEXT` fields open their picker with a button, which keyboards and screen readers can press.
  const country = { ...empty, type: FormFieldType.TEXT, modalInputType: ModalInputType.COUNTRY_PICKER };
  const date = { ...empty, type: FormFieldType.TEXT, modalInputType: ModalInputType.DATE_PICKER };
  return [
    {
      ...empty,
      id: Id.PASSPORT_NUMBER_INPUT,
      label: 'PassportNumber',
      placeholder: 'PassportNumberPlaceholder',
      type: FormFieldType.TEXT_INPUT,
      fieldType: fieldTypes.passport_number,
      fieldGroup: 0,
    },
    {
      ...country,
      id: Id.PASSPORT_ISSUE_COUNTRY_INPUT,
      label: 'IssuingCountry',
      placeholder: 'SelectCountryLabel',
      fieldType: fieldTypes.passport_issuingCountry,
      fieldGroup: 1,
    },
    {
      ...country,
      id: Id.PAX_CITIZEN_COUNTRY_INPUT,
      label: 'PaxCitizenCountryLabel',
      placeholder: 'PaxCitizenCountryPlaceholder',
      fieldType: fieldTypes.pax_citizen_country,
      fieldGroup: 2,
    },
    {
      ...date,
      id: Id.PASSPORT_ISSUE_DATE_INPUT,
      label: 'PassportIssueDate',
      placeholder: 'DateSelectionPlaceholder',
      fieldType: fieldTypes.passport_issued,
      fieldGroup: 3,
    },
    {
      ...date,
      id: Id.PASSPORT_EXPIRY_DATE_INPUT,
      label: 'PassportExpiryDate',
      placeholder: 'DateSelectionPlaceholder',
      fieldType: fieldTypes.passport_expires,
      fieldGroup: 3,
    },
  ];
}

type PassengerPassport = {
  passportNumber?: string;
  passportIssueDate?: string;
  passportExpiryDate?: string;
  passportIssuingCountry?: string;
};

const NO_DATE = '0001-01-01T00:00:00';

/** Fills the fields in place with what the booking knows about the passenger. */
export function preFillPassportFields(
  fields: PassportField[],
  passenger: PassengerPassport = {},
  travelRequirements: { nationality?: string } = {},
): PassportField[] {
  const { passportNumber, passportIssueDate, passportExpiryDate, passportIssuingCountry } = passenger;
  const { nationality } = travelRequirements;
  const fill = (id: string, values: Partial<PassportField> | false) => {
    const field = fields.find((one) => one.id === id);
    if (field && values) Object.assign(field, values);
  };
  fill(
    Id.PASSPORT_NUMBER_INPUT,
    Boolean(passportNumber) && { value: passportNumber, displayValue: passportNumber },
  );
  fill(
    Id.PASSPORT_ISSUE_DATE_INPUT,
    Boolean(passportIssueDate) && passportIssueDate !== NO_DATE && { initActiveDate: passportIssueDate },
  );
  fill(
    Id.PASSPORT_EXPIRY_DATE_INPUT,
    Boolean(passportExpiryDate?.trim()) && { initActiveDate: passportExpiryDate },
  );
  fill(
    Id.PASSPORT_ISSUE_COUNTRY_INPUT,
    Boolean(passportIssuingCountry) && { initActiveCountry: { code: passportIssuingCountry } },
  );
  fill(Id.PAX_CITIZEN_COUNTRY_INPUT, Boolean(nationality) && { initActiveCountry: { code: nationality } });
  return fields;
}

/** Creates a form for every traveller, with the fields that the airline requires. */
export function createPassportForms(
  availability: Availability,
  trip: MaybeTrip,
  guid: string,
  isPrefilled: boolean,
): PaxPassportForm[] {
  const travelRequirements = getSherpaPassengerDetails(guid, trip);
  return getBoardingPassAllPaxDetails(availability).map(({ PaxOrder: paxOrder = 0 }) => {
    const required = getBoardingPassPaxRequiredFields(availability, paxOrder);
    const fields = passportFields().filter(({ fieldType }) => isRequired(required, fieldType));
    if (isPrefilled) {
      const passenger = getPassengerDetailsFromConfirmation(trip, paxOrder, guid);
      preFillPassportFields(fields, passenger as PassengerPassport, travelRequirements[paxOrder]);
      // A passport number on file may be invalid.
      for (const field of fields)
        if (field.value)
          field.error = passportFault(field, required, { value: field.value, referenceDate: '' });
    }
    return { paxOrder, fields, verified: false };
  });
}

type FieldChange = { fieldId: string; value?: string; displayValue?: string };

const otherDate: Readonly<Record<string, string>> = {
  [Id.PASSPORT_ISSUE_DATE_INPUT]: Id.PASSPORT_EXPIRY_DATE_INPUT,
  [Id.PASSPORT_EXPIRY_DATE_INPUT]: Id.PASSPORT_ISSUE_DATE_INPUT,
};

/**
 * Returns the form with one value changed and validated. If dates are compared, a new one also clears the other's
 * error.
 */
export function changeField(
  form: PaxPassportForm,
  { fieldId, value, displayValue = value }: FieldChange,
  required: RequiredFields,
  referenceDate: string,
  comparesDates: boolean,
): PaxPassportForm {
  const fieldValues = { value, referenceDate, ...(comparesDates && datesIn(form)) };
  const isNew = getFieldWithId(fieldId, form) !== value;
  const fields = form.fields.map((field) => {
    if (isNew && comparesDates && field.id === otherDate[fieldId]) return { ...field, error: undefined };
    if (field.id !== fieldId) return field;
    return { ...field, value, displayValue, error: passportFault(field, required, fieldValues) };
  });
  return { ...form, fields, verified: form.verified && fields.every(({ error }) => error === undefined) };
}
