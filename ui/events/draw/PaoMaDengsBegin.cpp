/*
 * Numbers the lamps below this object, then lets a routine switch them on in turn. While it runs,
 * the shared helper each returns early, so blink, rest and the others change no lamp. m_isResting
 * saves setting resting lamps again.
 */
#include "ui/events/draw/PaoMaDengsBegin.h"

#include "engine/scene/Class.h"

const Class PaoMaDengsBegin::description =
    Class::of<PaoMaDengsBegin>("PaoMaDengsBegin")
        .FIELDS(PaoMaDengsBegin, BeginSpeed, LightSpeed, isBackwards);

void PaoMaDengsBegin::begin(std::vector<Rgba> colours) {
  m_colours = std::move(colours);
  m_lamps = object().getAllBelow<PaoMaDeng>();
  int count = int(m_colours.size());
  for (int i = 0; i < int(m_lamps.size()); ++i) {
    // With 3 colours the lamp at index 4 starts at colour 1; an empty table must not reach the
    // modulo.
    m_lamps[i]->mStartColorId = count > 0 ? i % count : i;
    m_lamps[i]->mStartFlash = i % 2 == 1;
    m_lamps[i]->object().setActive(false);
  }
  // Reversed after the numbering, so colours and phases stay with their places and just the order
  // of coming on changes.
  if (isBackwards) std::ranges::reverse(m_lamps);
  m_beginning.start(*this, &PaoMaDengsBegin::DoPaoMaDengsBegin);
}

Routine PaoMaDengsBegin::DoPaoMaDengsBegin() {
  co_await nextFrame();
  for (std::size_t i = 0; i < m_lamps.size(); ++i) {
    m_lamps[i]->object().setActive(true);
    m_lamps[i]->rest(m_colours);
    // rest does not touch the sprite, so the unlit one is set here.
    m_lamps[i]->ChangeFlash(false);
    co_await seconds(BeginSpeed);
  }
  for (std::size_t i = 0; i < m_lamps.size() && LightSpeed > 0; ++i) {
    m_lamps[i]->ChangeFlash(m_lamps[i]->getStartFlash());
    co_await seconds(LightSpeed);
  }
}

template <class Do>
void PaoMaDengsBegin::each(Do&& change) {
  if (isBeginning()) return;
  m_isResting = false;
  for (const Ref<PaoMaDeng>& lamp : m_lamps) change(*lamp);
}

void PaoMaDengsBegin::blink(int step) {
  each([step](PaoMaDeng& lamp) { lamp.blink(step); });
}

void PaoMaDengsBegin::rest() {
  if (m_isResting) return;
  each([this](PaoMaDeng& lamp) {
    lamp.rest(m_colours);
    lamp.ChangeFlash(restsLit(lamp));
  });
  // Has to follow the call above, which clears the flag.
  m_isResting = true;
}

void PaoMaDengsBegin::ShutDownAllPaoMaDeng() {
  each([](PaoMaDeng& lamp) {
    lamp.ChangeFlash(false);
    lamp.ResetColor();
  });
}

void PaoMaDengsBegin::lightAll() {
  each([](PaoMaDeng& lamp) { lamp.ChangeFlash(true); });
}
