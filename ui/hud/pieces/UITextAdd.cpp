/*
 * Runs a number towards its goal over several frames and writes each step to a text, a picture
 * number or both. init sets the goal and starts the routine; Refresh draws what the routine has
 * reached.
 */
#include "ui/hud/pieces/UITextAdd.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "ui/shell/effects/UITweenEffectBase.h"

const Class UITextAdd::description =
    Class::of<UITextAdd>("UITextAdd")
        .FIELDS(UITextAdd, m_text, m_textNumber, m_duration, m_isFromZero)
        .operation("OnComplete", &UITextAdd::OnComplete);

void UITextAdd::init(int number) {
  // Otherwise the count goes on from the number reached so far, even if that was short of the
  // former goal.
  if (m_isFromZero) m_numberTemp = 0;
  m_number = number;
  m_counting.start(*this, &UITextAdd::count);
  if (auto motion = object().get<TweenAnimation>()) motion->restart();
}

void UITextAdd::OnComplete() {
  OstrunLog::Log("OnComplete");
  object().setActive(false);
}

// A way down has the least speed: one a frame.
Routine UITextAdd::count() {
  int perSecond = std::max(1, truncated((m_number - m_numberTemp) / m_duration));
  float due = 0;                            // seconds that are not counted yet
  if (m_numberTemp == m_number) Refresh();  // nothing to count, but something to see
  while (m_numberTemp != m_number) {
    // At 100 a second the first step is 1 with nothing due, which leaves -0.01; a frame of 0.05 s
    // makes that 0.04, so about 4 follow. Fractions stay in `due`, and min and max stop at the
    // goal.
    int step = std::max(1, truncated(due * float(perSecond)));
    due -= float(step) / float(perSecond);
    m_numberTemp = m_numberTemp < m_number ? std::min(m_numberTemp + step, m_number)
                                           : std::max(m_numberTemp - step, m_number);
    Refresh();
    co_await nextFrame();
    due += Clock::delta();
  }
}

void UITextAdd::Refresh() {
  std::string shown = toText(m_numberTemp);
  if (m_text) m_text->setText(shown);
  if (!m_textNumber) return;
  m_textNumber->init(shown);
  for (const Ref<Object>& child : object().children())
    if (auto effect = child->get<UITweenEffectBase>()) effect->Init();
}
