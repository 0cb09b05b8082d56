// A box on the map that leads to a special level. It opens once the player has come so far, and is closed for some minutes after
// each visit.
//
//   <SpecialCustomsOpen m_openLevel="4" m_targetLevel="502" m_totalTime="30"/>
#pragma once

#include "core/time/Countdown.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class Text;
class UITimer;

class SpecialCustomsOpen final : public Component {
 public:
  static const Class description;
  static inline Singleton<SpecialCustomsOpen> instance;

  // Set by the layout.
  int m_openLevel = 0;  // the level that has to be won first
  int m_targetLevel = 0;
  int m_totalTime = 0;  // minutes
  Ref<UITimer> m_timer;
  std::string m_levelTip, m_timeTip;  // why it is closed: {0} is the level, or its time is not over
  Ref<Text> m_labTip;

  bool isEnableClick() const;        // the level is won
  bool iSsPecialCustomOpen() const;  // just now, and nobody was there yet
  void OnClickStartGame();

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  Saved<int> m_firstOpen() const;  // 1 after the first visit
  Countdown wait() const;
  std::string levelTip() const;
  void showTime(int seconds);
  void onStarted();

  bool m_isFinish = false;
};
