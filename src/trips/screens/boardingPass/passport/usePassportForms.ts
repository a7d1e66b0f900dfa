import { useCallback, useMemo, useRef, useState } from 'react';
import { formatDate, readDate } from '../../../../common/time/dates';
import { getBoardingPassPaxRequiredFields } from '../../../domain/boardingPass/passportFields';
import { getBooking } from '../../../domain/booking/getBooking';
import { getFirstFlight, getLastFlight } from '../../../domain/booking/tripFlights';
import type { BoardingPassAvailability } from '../../../domain/records/boardingPassAnswers';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import { updatePassportForms } from '../../../services/boardingPass/boardingPassActions';
import { getPassportFormsSelector } from '../../../services/boardingPass/boardingPassSelectors';
import { useTripsSelector } from '../../../shell/store/hooks';
import { passportFormValidator, rejectionText } from './passportFieldRules';
import { changeField, createPassportForms } from './passportForms';
import { checkPassports } from './passportPartyRules';
import type { PaxPassportForm } from './passportRecords';

const reformatDate = (text: string | undefined, mask: string) => {
  const date = readDate(text);
  return Number.isNaN(date.getTime()) ? undefined : formatDate(date, mask);
};

type Options = {
  availability?: BoardingPassAvailability | null;
  trip: MaybeTrip;
  guid: string;
  isNewer: boolean;
};

/**
 * The store keeps the forms and the current page, so that the traveller finds both again after closing the sheet. They
 * are reset when a booking is opened or refreshed, and when the traveller signs out.
 */
export function usePassportForms({ availability, trip, guid, isNewer }: Options) {
  const initialForms = useMemo(
    () => createPassportForms(availability, trip, guid, isNewer),
    [availability, trip, guid, isNewer],
  );
  const forms = useTripsSelector(getPassportFormsSelector) ?? initialForms;
  /** Returns the forms as they are now, not as last rendered: several fields may change before the next render. */
  const current = () => getPassportFormsSelector(tripsState()) ?? initialForms;
  const [errorMessage, setErrorMessage] = useState<string | null>(null);
  const validatedPassports = useRef<string | null>(null);
  const requiredFieldsOf = (paxOrder: number) => getBoardingPassPaxRequiredFields(availability, paxOrder);

  const change = (paxOrder: number, next: (form: PaxPassportForm) => PaxPassportForm) =>
    dispatchTrips(
      updatePassportForms(current().map((form) => (form.paxOrder === paxOrder ? next(form) : form))),
    );
  const referenceDate =
    reformatDate(getLastFlight(trip)?.arrivalDateTime, 'dd/mm/yyyy') ?? formatDate(new Date(), 'dd/mm/yyyy');

  const onChange = (paxOrder: number, fieldId: string, value?: string, displayValue?: string) => {
    if (!fieldId) return;
    change(paxOrder, (form) =>
      changeField(form, { fieldId, value, displayValue }, requiredFieldsOf(paxOrder), referenceDate, isNewer),
    );
  };
  const latestChange = useRef(onChange);
  latestChange.current = onChange;
  const onChangeField = useCallback(
    (...field: Parameters<typeof onChange>) => latestChange.current(...field),
    [],
  );

  /** Marks a field whose value was rejected when all passports were checked together. */
  const markInvalid = (paxOrder: number, fieldId: string) =>
    change(paxOrder, (form) => ({
      ...form,
      verified: false,
      fields: form.fields.map((field) =>
        field.id === fieldId
          ? { ...field, error: rejectionText(field, form, requiredFieldsOf(paxOrder), referenceDate) }
          : field,
      ),
    }));

  return {
    forms,
    errorMessage,
    /** The passports in the partner's format, or null if the last check of all passports failed. */
    validated: validatedPassports,
    current,
    /** Always the same function, so that typing only renders the field that changes. */
    onChangeField,
    isBlocked: (paxOrder: number, isLast = false) =>
      passportFormValidator(paxOrder, forms, requiredFieldsOf(paxOrder), isLast),
    markVerificationStatus: (verified: boolean, paxOrder: number) =>
      change(paxOrder, (form) => ({ ...form, verified })),
    checkVerificationStatus: (paxOrder: number) => forms.find((form) => form.paxOrder === paxOrder)?.verified,
    /** Checks all passports together. Returns true if all are valid. */
    getAllFieldsValidation: (): boolean => {
      const dates = {
        firstDeparture: reformatDate(getFirstFlight(trip)?.departureDateTime, 'mm/dd/yyyy'),
        lastArrival: reformatDate(getLastFlight(trip)?.arrivalDateTime, 'mm/dd/yyyy'),
        bookedOn: reformatDate(getBooking(trip, guid).transaction?.bookedOn, 'mm/dd/yyyy'),
      };
      const result = checkPassports(current(), dates, { setErrorMessage, markInvalid });
      validatedPassports.current = result?.requiredList || null;
      return Boolean(result?.requiredList);
    },
  };
}
