#include "services/payment/OpenPayments.h"

#include "core/saved/Saved.h"
#include "services/payment/PaymentResultCode.h"

namespace {

// After so many, a payment that was never answered is forgotten, and so is one that was refused.
constexpr std::size_t kMostOpen = 10;

// Some phones say everything twice, and some report one payment both by its result and as an order. The game notes that of a phone
// when no other payment can be meant.
Saved<bool> phoneRepeats{"phone_repeats", Store::Plain};
constexpr double kEcho = 3;          // seconds
constexpr double kSamePayment = 60;  // seconds, while the game knows of no other payment at that charge point

Saved<std::string> refusedCharges{"refused_charges", Store::Scrambled};

std::vector<Payment> paymentsFor(const std::vector<Charge>& charges) {
  std::vector<Payment> payments;
  for (const Charge& charge : charges) payments.emplace_back(charge);
  return payments;
}

std::vector<Charge> chargesOf(const std::vector<Payment>& payments) {
  std::vector<Charge> charges;
  for (const Payment& payment : payments) charges.push_back(payment.charge);
  return charges;
}

void addTo(std::vector<Payment>& payments, Payment payment) {
  payment.frame = Clock::frame();
  payments.push_back(std::move(payment));
  if (payments.size() > kMostOpen) payments.erase(payments.begin());
}

Payment takeLast(std::vector<Payment>& payments) {
  Payment last = std::move(payments.back());
  payments.pop_back();
  return last;
}

// The newest one at a charge point. The device never answers in the frame in which it was asked.
template <class Payments>
auto findNewest(Payments& payments, int chargeId) {
  auto isIt = [=](const Payment& payment) {
    return payment.charge.chargeId == chargeId && (payment.isOverdue || payment.frame != Clock::frame());
  };
  auto found = std::find_if(payments.rbegin(), payments.rend(), isIt);
  return found == payments.rend() ? payments.end() : std::prev(found.base());
}

}  // namespace

void OpenPayments::load() {
  m_open = paymentsFor(Charge::stored());
  m_refused = paymentsFor(Charge::listIn(refusedCharges));
}

void OpenPayments::prepare() const {
  Charge::store(chargesOf(m_open));
  refusedCharges = Charge::textOf(chargesOf(m_refused));
}

bool OpenPayments::has(int chargeId) const {
  return std::ranges::any_of(
      m_open, [=](const Payment& payment) { return payment.charge.chargeId == chargeId; });
}

void OpenPayments::add(Payment payment) {
  addTo(m_open, std::move(payment));
}

Payment OpenPayments::takeNewest() {
  return takeLast(m_open);
}

// --- results

std::optional<Payment> OpenPayments::takeAnswered(int resultCode) {
  auto payment = takeMeant(resultCode);
  if (payment && resultCode != PaymentResultCode::PAYMENT_SUCCESS) keepUnpaid(payment->charge, resultCode);
  return payment;
}

// The newest one for which somebody waits, or else the newest one.
std::optional<Payment> OpenPayments::takeMeant(int resultCode) {
  bool isPaid = resultCode == PaymentResultCode::PAYMENT_SUCCESS, isAgain = noteSaid(resultCode);
  if (isWaiting()) {
    if (m_open.back().frame == Clock::frame()) return {};  // the device never answers so soon
    return takeLast(m_open);
  }
  if (isAgain && !isPaid) phoneRepeats = true;
  if (isAgain && phoneRepeats) return {};
  if (!m_open.empty()) return takeLast(m_open);
  if (!isPaid) return {};
  if (isRefusalTakenBack()) return takeLast(m_refused);
  phoneRepeats = true;
  return {};
}

bool OpenPayments::noteSaid(int resultCode) {
  bool isAgain = resultCode == m_lastResult && m_saidAt.isWithin(kEcho);
  m_lastResult = resultCode;
  m_saidAt = {};
  return isAgain;
}

// The device takes a refusal back by a "paid" that nobody waits for. After a new start of the game only an order does so.
bool OpenPayments::isRefusalTakenBack() const {
  bool isEcho = m_newestPaidAt && m_newestPaidAt->isWithin(kEcho);
  return !isEcho && !m_refused.empty() && m_refused.back().frame >= 0;
}

// It may be paid all the same: the device does not know how it ended, or is wrong.
void OpenPayments::keepUnpaid(const Charge& charge, int resultCode) {
  if (resultCode == PaymentResultCode::PAYMENT_NORESULT) {
    m_open.emplace_back(charge);
    return;
  }
  addTo(m_refused, Payment(charge));
  m_paidAt.erase(charge.chargeId);  // whoever says now that it is paid does not repeat himself
}

// --- orders

bool OpenPayments::isRepeated(int chargeId) {
  auto paid = m_paidAt.find(chargeId);
  if (paid == m_paidAt.end()) return false;
  double repeats = kSamePayment;
  if (findNewest(m_open, chargeId) != m_open.end())
    repeats = phoneRepeats ? kEcho : 0;
  else if (findNewest(m_refused, chargeId) != m_refused.end() && !phoneRepeats)
    repeats = kEcho;
  bool isAgain = paid->second.isWithin(repeats);
  if (isAgain) phoneRepeats = true;
  return isAgain;
}

bool OpenPayments::isAwaited(int chargeId) const {
  auto found = findNewest(m_open, chargeId);
  return found != m_open.end() && !found->isOverdue;
}

// A charge without goods belongs to no payment that is known.
Charge OpenPayments::takeOrdered(int chargeId) {
  noteSaid(PaymentResultCode::PAYMENT_SUCCESS);  // its result may follow
  for (std::vector<Payment>* payments : {&m_open, &m_refused})
    if (auto found = findNewest(*payments, chargeId); found != payments->end()) {
      Charge charge = std::move(found->charge);
      payments->erase(found);
      return charge;
    }
  Charge unknown;
  unknown.chargeId = chargeId;
  return unknown;
}
