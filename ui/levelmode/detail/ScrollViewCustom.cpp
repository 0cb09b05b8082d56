/*
 * Lets a button in a list be clicked although the finger slipped, by comparing where a drag began
 * with where it ended.
 */
#include "ui/levelmode/detail/ScrollViewCustom.h"

#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/ui/Button.h"
#include "engine/ui/Pointer.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class ScrollViewCustom::description = Class::of<ScrollViewCustom, ScrollView>("ScrollViewCustom");

namespace {

constexpr float kTap = 0.1f;  // of the height of the room for panels

}  // namespace

void ScrollViewCustom::onBeginDrag(const Pointer& pointer) {
  ScrollView::onBeginDrag(pointer);
  startPos = pointer.position;
}

void ScrollViewCustom::onEndDrag(const Pointer& pointer) {
  ScrollView::onEndDrag(pointer);
  // Start and end alone count, so a long drag that returns counts as a tap. With a height of 1000
  // units, 90 clicks and 110 does not.
  float way = glm::distance(pointer.position, startPos) * Screen::unitsPerPixel();
  if (way >= kTap * GameHelper::s_rect().y || !pointer.pressed) return;
  if (Ref<Button> button = pointer.pressed->getAbove<Button>()) button->clicked.emit();
}
