// The player's stamina: a point comes back every five minutes, up to a hundred. Points that were bought may exceed that. It is
// without end for VIPs and for whoever has bought that.
//
// There is no timer: each question brings the count up to date.
#pragma once

#include "core/saved/Saved.h"
#include "engine/base/Lazy.h"

class PhysicalSystem {
 public:
  static inline Lazy<PhysicalSystem> instance;
  static constexpr int Recover_Interval = 300;  // seconds for a point
  static constexpr int Physical_Limit = 100;
  static int getPhysicalLimit() { return Physical_Limit; }
  static int getPhysicalLimitUpdate() { return 0; }  // it never grows

  PhysicalSystem();

  bool isPermanent() const;
  int getPhysicalPoint();
  int getPhysicalRecoverRemainTime();  // seconds until the next point

  void addPhysicalNumber(int value);
  bool buyPhysicalByPoint(int value);  // false when it is without end
  bool buyPermanent();                 // false when it is already
  bool costPhysicalPoint(int value);   // false when there is not enough
  void returnPhysicalForFailed(int value);

 private:
  void update();
  void recover(int seconds);
  void physicalFull();
  void Save();

  Saved<int> m_savedRemainTime{"Physical_RemainTime", Store::Scrambled};
  Saved<std::string> m_savedLastChange{"Physical_LastChangeTime", Store::Scrambled};  // ticks
  Saved<int> m_savedPermanent{"Physucal_isPermanent", Store::Scrambled};

  int m_remainTime = Recover_Interval;
  Date m_lastChange;
  bool m_isPermanent = false;
};
