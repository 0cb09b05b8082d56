// The ring of lamps around a game of chance. When the panel opens, they come on one after the other. After that the panel says
// what they do.
//
//   m_lamps->begin(colours);
//   if (m_pace.step()) m_lamps->blink(1);
#pragma once

#include "engine/base/Routine.h"
#include "ui/events/draw/PaoMaDeng.h"

class PaoMaDengsBegin final : public Component {
 public:
  static const Class description;

  float BeginSpeed = 0.05f;  // seconds between two that come on
  float LightSpeed = 0;      // then every other one is lit, with this pause; 0: all of them rest unlit
  bool isBackwards = false;  // the last one comes first

  void begin(std::vector<Rgba> colours);
  bool isBeginning() const { return m_beginning.isRunning(); }  // until then nothing else changes them

  void blink(int step);  // each takes the colour that many rows further on
  void rest();
  void ShutDownAllPaoMaDeng();
  void lightAll();

 private:
  Routine DoPaoMaDengsBegin();
  template <class Do>
  void each(Do&& change);
  bool restsLit(const PaoMaDeng& lamp) const { return LightSpeed > 0 && lamp.getStartFlash(); }

  std::vector<Rgba> m_colours;
  Refs<PaoMaDeng> m_lamps;
  bool m_isResting = true;
  RoutineSlot m_beginning;
};
