#include "core/saved/DayNumbers.h"

#include "core/saved/MD5Code.h"
#include "core/tables/LevelValues.h"
#include "core/time/Days.h"
#include "engine/base/Numbers.h"

// A journey to the west can lead back into yesterday. So numbers of tomorrow are also of today.
bool DayNumbers::areOfToday() {
  std::string saved = text();
  Date now = Date::now();
  return saved.ends_with("_" + dayText(now)) || saved.ends_with("_" + dayText(now.plusDays(1)));
}

int DayNumbers::at(int place) {
  return LevelValues<int>(text(), '_').exact(place, 0);
}

void DayNumbers::save(const std::vector<int>& numbers) {
  write(fmt::format("{}_{}", Date::now().day(), fmt::join(numbers, "_")), Date::now());
}

// Earlier versions saved only the day of the month. If that is today's, the numbers may be of today, and nobody gets a gift
// twice. From now on they have a date, so that nobody waits twice either.
std::string DayNumbers::text() {
  std::string saved = MD5Code::Decode(m_saved.get());
  bool hasDate = saved.find('-', 1) != saved.npos;  // in front, a -1 stands for no day
  if (saved.empty() || hasDate) return saved;
  Date now = Date::now();
  bool canBeOfToday = saved.starts_with(toText(now.day()) + "_");
  write(saved, canBeOfToday ? now : now.plusDays(-1));
  return text();
}

void DayNumbers::write(const std::string& numbers, const Date& day) {
  m_saved = MD5Code::Encode(numbers + "_" + dayText(day));
}
