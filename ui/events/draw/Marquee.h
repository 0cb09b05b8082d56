// Lines that congratulate winners, one at a time, with random pauses between them. The strip hides itself when its line has
// passed by.
//
//   m_marquee.begin(*m_strip, 8);                                     // pauses of up to 8 seconds
//   m_marquee.step([this] { return line(); });                        // once a frame
#pragma once

#include <deque>

#include "engine/base/Record.h"
#include "engine/scene/Object.h"

// A row of a table of such lines.
struct BroadCastRow {
  int id = 0;
  std::string desc, itemname;
  int itemnum = 0, chance = 0;  // its weight
  static const Record description;
};

class Marquee {
 public:
  static constexpr std::size_t kMostWaiting = 4;

  void begin(Object& strip, int BroadCast_MaxTime);
  template <class MakeLine>
  void step(MakeLine&& makeLine) {
    if (isDue()) add(makeLine());
    showNext();
  }

 private:
  bool isDue();
  void add(std::string line);
  void showNext();
  int pause() const;

  Ref<Object> m_strip;
  int m_longestPause = 0;
  float BroadCastDaoJiShi = 0;  // seconds until the next line
  std::deque<std::string> broadcastInfos;
};
