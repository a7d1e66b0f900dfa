/*
 * Answers the membership calls from the request alone and stores nothing: an e-mail counts as a
 * member's when it begins with "member", so adding or removing a membership does not change what a
 * later validation says.
 */
import { pointsRecord } from '../bookings/member';
import { route } from '../router';

/** Yearly memberships: one saves fees, the other brings points and free add-ons. */

const path = '/airpaymentapi/api/DunvellMembership';
type Member = { email?: string };

route<Member>('POST', `${path}/AddMembership`, ({ body }) => ({
  memberStatus: true,
  isDunvellMemberAlreadyExists: body.email?.startsWith('member') ?? false,
  isDunvellNewMembershipSubscriptionRequired: true,
}));
route<Member>('POST', `${path}/ValidateMembership`, ({ body }) => ({
  memberStatus: body.email?.startsWith('member') ?? false,
}));
route('POST', `${path}/RemoveMembership`, () => ({ memberStatus: false }));

// A non-empty `pGuid` is enough to be eligible, while the points come from the shared points
// record whatever the guid.
route<{ pGuid?: string }>('POST', '/profileapi/Subscription/GetEligibiltyInfo', ({ body }) => ({
  data: {
    eligibility: Boolean(body.pGuid),
    points: pointsRecord.availablePoints,
    benefits: [{ name: 'Premium support package', additionalServiceType: '205' }],
  },
}));
