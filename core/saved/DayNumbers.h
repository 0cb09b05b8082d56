// Numbers that the player keeps with the day on which he got them, as one scrambled text: "9_15_2024-3-9" is a 15 of
// 9 March 2024.
//
//   DayNumbers revivals{"revivals"};    // at the top of a .cpp file
//
//   int today = revivals.areOfToday() ? revivals.at(1) : 0;
//   revivals.save({today + 1});
#pragma once

#include "core/saved/Saved.h"

class DayNumbers {
 public:
  explicit DayNumbers(std::string key) : m_saved(std::move(key), Store::Plain) {}

  bool areOfToday();
  int at(int place);  // 0 when there is none. The first one stands at 1, behind the day of the month
  void save(const std::vector<int>& numbers);

 private:
  std::string text();
  void write(const std::string& numbers, const Date& day);

  Saved<std::string> m_saved;
};
