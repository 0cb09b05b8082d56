/*
 * Names the item used last and shows its remaining seconds. Show prepares the name and the motions
 * but leaves the object hidden; it appears with the first RefreshTime that has time left, and goes
 * at zero.
 */
#include "ui/hud/props/GameRunPropTipsUI.h"

#include "core/items/Item.h"
#include "engine/animation/TweenAnimation.h"
#include "engine/base/Format.h"

const Class GameRunPropTipsUI::description =
    Class::of<GameRunPropTipsUI>("GameRunPropTipsUI")
        .FIELDS(GameRunPropTipsUI, m_textName, m_textTime, m_stringTipsFormat);

void GameRunPropTipsUI::Show(const std::shared_ptr<Item>& item) {
  Hide();
  for (const Ref<TweenAnimation>& motion : object().getAllBelow<TweenAnimation>()) motion->restart();
  if (item) m_item = item;
  RefreshName();
}

void GameRunPropTipsUI::RefreshName() {
  m_textName->setText(m_item ? fillIn(m_stringTipsFormat, m_item->name) : "");
}

void GameRunPropTipsUI::RefreshTime(float time) {
  if (time <= 0) return Hide();
  // Fractions are cut off, so 2.9 seconds read as 2.
  m_textTime->setText(toText(int(time)));
  object().setActive(true);
}

void GameRunPropTipsUI::Hide() {
  object().setActive(false);
  for (const Ref<TweenAnimation>& motion : object().getAllBelow<TweenAnimation>()) motion->rewind();
}
