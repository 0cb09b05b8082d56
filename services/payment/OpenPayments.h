// The payments that the device has been asked for, and which of them its messages mean.
//
// What it says names no payment. It can mean another one or the last one once more, and then another one counts: nothing that was paid
// may be lost. Only phones that have repeated themselves before are not believed within the same few seconds.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "core/time/SteadyTime.h"
#include "core/toolkit/Answer.h"
#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "services/payment/Charge.h"

struct Payment {
  Payment(int requestCode, const LateCallback<bool, int, int>& callback)
      : requestCode(requestCode), answer(callback, false, -1, -1) {}
  explicit Payment(Charge charge) : charge(std::move(charge)), isOverdue(true) {}

  Charge charge;
  std::function<bool()> isWanted;      // still, when the player has agreed
  std::function<void()> begins;        // runs before the device is asked
  std::optional<std::string> channel;  // of a large sum
  int currency = 0;                    // that the player lacks, or 0
  int requestCode = -1;
  int count = 0;  // for the answer
  Answer<bool, int, int> answer;
  int frame = -1;          // in which it began or was refused; -1 before the game started
  bool isOverdue = false;  // nobody waits for it any more, but what was paid is still delivered
};

class OpenPayments {
 public:
  void load();           // those of the last start
  void prepare() const;  // for the next commit

  bool has(int chargeId) const;
  bool isWaiting() const { return !m_open.empty() && !m_open.back().isOverdue; }
  Payment& newest() { return m_open.back(); }  // for which somebody may wait
  void add(Payment payment);
  Payment takeNewest();

  // The one that a result belongs to. Unless that is a "paid", it stays here without those who wait for it.
  std::optional<Payment> takeAnswered(int resultCode);

  // An order names its charge point. It may belong to what is known to be paid, to the one for which somebody waits, or to an older one.
  bool isRepeated(int chargeId);
  bool isAwaited(int chargeId) const;
  Charge takeOrdered(int chargeId);

  void notePaid(int chargeId) { m_newestPaidAt = m_paidAt[chargeId] = Moment(); }

 private:
  // Time also passes while a page of the phone covers the game.
  struct Moment {
    double time = Clock::realTime();
    Date date = steadyNow();
    bool isWithin(double seconds) const {
      return Clock::realTime() - time < seconds && steadyNow().secondsSince(date) < seconds;
    }
  };

  std::optional<Payment> takeMeant(int resultCode);
  bool noteSaid(int resultCode);  // answers whether it was just said before
  bool isRefusalTakenBack() const;
  void keepUnpaid(const Charge& charge, int resultCode);

  std::vector<Payment> m_open;     // that the device has not answered. All but the last one are overdue
  std::vector<Payment> m_refused;  // it has said no, but may still say that they are paid. The newest last
  std::map<int, Moment> m_paidAt;  // when each charge point was paid last
  std::optional<Moment> m_newestPaidAt;
  std::optional<int> m_lastResult;
  Moment m_saidAt;
};
