/*
 * Plays the part of the lenders and the wallet during payment. One lender has server pages, whose
 * form fields and answers are signed with a shared key. The others are scripts that define the
 * global objects the app expects and ask for the outcome in a dialog in the browser. An approval
 * hands the app a reference or token containing the amount. In the scripts, the server fills in
 * the ${…} parts before sending, and the rest runs on the page.
 */
import { createHmac } from 'node:crypto';
import { PAYBRIGHT_KEY } from '../bookings/methods';
import { standInPage } from '../html';
import { Reply, route, type ServiceRequest } from '../router';

// Pages and scripts of lenders and wallets. Each can approve, refuse and cancel. Their tokens end in the authorised
// amount in cents, so that the booking can be checked against it.

const script = (text: string) => new Reply(text, 200, { 'content-type': 'text/javascript; charset=utf-8' });

/** Signs the fields like the app: the names and values of all non-empty fields, in their order. */
const signatureOf = (fields: URLSearchParams) => {
  // The signature cannot cover itself, so it is left out, and one function serves both for
  // checking a form and for signing an answer. Names and values are joined without separators:
  // x_amount=5 and x_currency=CAD sign as "x_amount5x_currencyCAD". The order counts, because
  // nothing is sorted.
  const signed = [...fields].filter(([name, value]) => value && name !== 'x_signature');
  return createHmac('sha256', PAYBRIGHT_KEY).update(signed.flat().join('')).digest('hex');
};

const checkout = '/lender/sandbox/checkout';

/**
 * The lender's checkout. "Approve" and "Cancel" return to the app. The other links open error pages, which the app
 * recognises by their URLs.
 */
function lenderPage({ body, search, method, complain }: ServiceRequest): Reply {
  // The fields arrive in the query of a GET and in the body of a POST.
  const fields = new URLSearchParams(method === 'GET' ? search : String(body));
  // On a mismatch the page offers no way to approve, and complain reports the reason.
  if (fields.get('x_signature') !== signatureOf(fields)) {
    complain('the signature does not match the posted fields');
    return standInPage('Invalid request', 'The lender does not know this checkout.', [
      { label: 'Back', href: `${checkout}/InvalidRequest` },
    ]);
  }
  const amount = fields.get('x_amount') ?? '0';
  // Rounding is needed because of binary fractions: 19.99 * 100 gives 1998.9999999999998, which
  // becomes "pb-1999".
  const answer = new URLSearchParams({
    x_amount: amount,
    x_gateway_reference: `pb-${Math.round(Number(amount) * 100)}`,
    x_message: 'Success',
    x_reference: fields.get('x_reference') ?? '',
    x_result: 'Completed',
  });
  // Has to come last, since it signs the fields that the answer holds at this moment. A field set
  // later would not be covered.
  answer.set('x_signature', signatureOf(answer));
  return standInPage('Pay over time', `${fields.get('x_currency')} ${amount}`, [
    { label: 'Approve', href: `${fields.get('x_url_complete')}?${answer}` },
    { label: 'Cancel', href: fields.get('x_url_cancel') ?? '' },
    { label: 'Refuse', href: `${checkout}/InvalidRequest` },
    { label: 'Wrong phone number', href: `${checkout}/Error/PhoneNumber` },
  ]);
}
route('POST', checkout, lenderPage);
route('GET', checkout, lenderPage);
// Catches the error pages linked above. The last part of the path becomes the title, so
// ".../Error/PhoneNumber" shows "PhoneNumber".
route('GET', `${checkout}/*`, ({ path }) =>
  standInPage(path.split('/').at(-1)!, 'The lender lends nothing.'),
);
// Return address of the lender. The app takes over before the page loads.
route('GET', '/air/book', () => standInPage('Back to the app', 'One moment, please.'));

/** Shows buttons above the page and passes on the label of the pressed one. */
const askScript = `
function ask(title, choices, done) {
  var sheet = document.createElement('div');
  sheet.setAttribute('role', 'dialog');
  sheet.style.cssText = 'position:fixed;inset:0;background:#fff;padding:24px;font:16px system-ui;z-index:9999';
  sheet.appendChild(document.createElement('p')).textContent = title;
  choices.forEach(function (choice) {
    var button = sheet.appendChild(document.createElement('button'));
    button.textContent = choice;
    button.style.cssText = 'display:block;width:100%;margin:12px 0;padding:12px;font:inherit';
    button.onclick = function () { sheet.remove(); done(choice); };
  });
  document.body.appendChild(sheet);
}`;

/** The texts before and after the monthly rate, and the label of the link. */
const monthly: Readonly<Record<string, [string, string, string]>> = {
  en: ['As low as $', 'a month.', 'Learn more'],
  es: ['Desde $', 'al mes.', 'Más información'],
};

route('GET', '/lender/affirm.js', ({ cookies }) => {
  // The first two letters of the culture cookie choose the language: "es-MX" gives Spanish, and a
  // missing or unknown one English. The texts land inside a single-quoted string of the script, so
  // an apostrophe in them would break it.
  const [before, after, more] = monthly[cookies.culture?.slice(0, 2) ?? ''] ?? monthly.en!;
  // Amounts are in cents: a total of 12345 shows as 123.45 and ends the token as "af-12345". For
  // the monthly rate, cents are divided by 1200, that is by 100 and by 12 months, so 60000 shows
  // as 50.00. Both ways of opening share open(): open_vcn gets the whole order, while
  // checkout.open adds the data remembered from the earlier checkout(data) call. The page's early
  // object is read first, because the assignment to window.affirm replaces it and its queued calls
  // must still be run.
  return script(`(function () {${askScript}
  var early = window.affirm || {};
  var nothing = function () {};
  var expiry = '05' + String(new Date().getFullYear() + 3).slice(2);
  function open(order) {
    var data = order.checkout_data || order;
    ask('Borrow ' + (data.total / 100).toFixed(2), ['Approve', 'Approve an ordinary card', 'Refuse', 'Cancel'],
      function (choice) {
        if (choice === 'Refuse') return order.error({ reason: 'declined' });
        if (choice === 'Cancel') return order.error({ reason: 'canceled' });
        order.success({
          cardholder_name: (choice === 'Approve' ? 'AffirmInc ' : '') + 'Ann Lee',
          number: '4000056655665556',
          cvv: '123',
          expiration: expiry,
          checkout_token: 'af-' + data.total
        });
      });
  }
  var checkout = function (data) { checkout.data = data; };
  checkout.open_vcn = open;
  checkout.open = function (order) { open(Object.assign({ checkout_data: checkout.data }, order)); };
  var ui = {
    ready: function (then) { setTimeout(then, 0); },
    refresh: function () {
      document.querySelectorAll('.affirm-as-low-as').forEach(function (line) {
        var monthly = (Number(line.dataset.amount || 0) / 1200).toFixed(2);
        line.innerHTML = '${before}' + monthly + ' ${after} <a href="#" class="affirm-modal-trigger">${more}</a>';
      });
    },
    error: { on: nothing }
  };
  var heard = {};
  var events = { on: function (name, then) { heard[name] = then; } };
  document.addEventListener('click', function (event) {
    if (!event.target.closest('.affirm-modal-trigger')) return;
    event.preventDefault();
    ask('How much you may borrow', ['Close'], function () { if (heard['prequal:close']) heard['prequal:close'](); });
  });
  window.affirm = { checkout: checkout, ui: ui, events: events };
  // Runs the calls that the page made before this script was loaded.
  ((early.ui && early.ui._) || []).forEach(function (call) { ui[call[0]].apply(null, call[1]); });
})();`);
});

/**
 * Languages not listed here get the English text in the script below. These texts also land inside
 * a single-quoted string, so they must not contain an apostrophe.
 */
const offers: Readonly<Record<string, string>> = { fr: 'Payez en versements.', es: 'Paga a plazos.' };

// The app calls pb_prequalify_init itself. Without the container on the page the call does
// nothing. The link is looked up only after innerHTML has created it, and a repeated call replaces
// it. The ids and class names are the handles by which a page can find the link and the dialog.
route('GET', '/lender/widget.js', ({ cookies }) =>
  script(`window.pb_prequalify_init = function (options) {
  var box = document.getElementById('paybright-widget-container');
  if (!box) return;
  box.innerHTML = '${offers[cookies.culture?.slice(0, 2) ?? ''] ?? 'Pay over time.'} <a href="#" class="my-class">' + options.triggerText + '</a>';
  box.querySelector('a').onclick = function (event) {
    event.preventDefault();
    var modal = document.body.appendChild(document.createElement('div'));
    modal.id = 'pbModal';
    modal.className = 'paybright-class-modal';
    modal.style.cssText = 'position:fixed;inset:0;background:#fff;color:#1c2430;font:16px system-ui';
    modal.innerHTML = '<div class="paybright-class-modal-content" style="padding:24px">' +
      'In parts of the same size, every two weeks.</div>';
  };
};`),
);

// Scripts from two vendors, at their original paths: the wallet's button, and the kit that it pays through.
route('GET', '/sdk/js', () =>
  script(`(function () {${askScript}
  window.paypal = {
    FUNDING: { PAYPAL: 'paypal' },
    Buttons: function (options) { return { render: function (place) {
      var box = typeof place === 'string' ? document.querySelector(place) : place;
      var button = box.appendChild(document.createElement('button'));
      button.textContent = 'Pay with PayPal';
      button.style.cssText = 'width:100%;padding:14px;font:600 16px system-ui;background:#ffc439;border:0;border-radius:6px';
      button.onclick = function () {
        options.createBillingAgreement().then(function (id) {
          ask('PayPal ' + id.replace('BA-', ''), ['Approve', 'Refuse', 'Cancel'], function (choice) {
            if (choice === 'Cancel') return options.onCancel({});
            if (choice === 'Refuse') return options.onError(new Error('declined'));
            options.onApprove({ orderID: 'O-1', billingToken: id });
          });
        });
      };
      return Promise.resolve();
    } }; }
  };
})();`),
);
// The client part defines the whole kit, and the other parts are empty scripts, so that the page
// can still load them. The calls depend on their order. loadPayPalSDK sets the currency, and
// createPayment is rejected for a different one. createPayment then remembers the amount for
// tokenizePayment: 12.5 in USD gives the agreement "BA-USD 12.50" and later the nonce
// "pp-USD-1250". The wallet's button strips "BA-" to show currency and amount in its dialog.
route('GET', '/web/:version/js/:part', ({ params }) =>
  params.part === 'client.min.js'
    ? script(`(function () {
  var total = '', currency;
  var make = function (made) { return { create: function () { return Promise.resolve(made); } }; };
  window.braintree = {
    client: { create: function (options) {
      return options.authorization ? Promise.resolve({}) : Promise.reject(new Error('no authorization'));
    } },
    dataCollector: make({ deviceData: '{"device":"standin"}' }),
    paypalCheckout: make({
      loadPayPalSDK: function (options) {
        currency = options.currency;
        return Promise.resolve();
      },
      createPayment: function (options) {
        if (options.currency !== currency) return Promise.reject(new Error('two currencies'));
        total = currency + '-' + Math.round(options.amount * 100);
        return Promise.resolve('BA-' + currency + ' ' + options.amount.toFixed(2));
      },
      tokenizePayment: function () { return Promise.resolve({
        nonce: 'pp-' + total,
        details: {
          email: 'ann.lee@mail.example', firstName: 'Ann', lastName: 'Lee', payerId: 'P-1', phone: '310-555-0147',
          billingAddress: { line1: '2200 Ocean Avenue', line2: '', city: 'Santa Monica', state: 'CA',
            postalCode: '90405', countryCode: 'US' }
        }
      }); }
    })
  };
})();`)
    : script(''),
);
