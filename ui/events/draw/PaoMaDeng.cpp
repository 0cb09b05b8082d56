/*
 * Drives one lamp: its sprite tells lit from unlit, and its colour comes from an index into its
 * own copy of the table. rest puts index and phase back to the start, and blink goes on from
 * there.
 */
#include "ui/events/draw/PaoMaDeng.h"

#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"

const Record LampColour::description =
    Record::of<LampColour>("LampColour").FIELDS(LampColour, colorid, r, g, b, a);

const Class PaoMaDeng::description = Class::of<PaoMaDeng>("PaoMaDeng");

void PaoMaDeng::onCreated() {
  point = object().getBelow<Image>();
  m_ownColour = point->colour();
}

void PaoMaDeng::ChangeFlash(bool isLit) {
  ImageUtil::SetSprite(*point, isLit ? "daxiao_paomadeng_zhuangtai1" : "daxiao_paomadeng_zhuangtai2");
}

void PaoMaDeng::ChangeColor(int step) {
  int count = int(m_colours.size());
  if (count == 0) return;
  // The second modulo wraps steps backwards: with 5 colours, index 0 and step -1 give -1, then 4.
  curColorId = ((curColorId + step) % count + count) % count;
  showColour();
}

void PaoMaDeng::showColour() {
  if (!m_colours.empty()) point->setColour(m_colours[curColorId % int(m_colours.size())]);
}

void PaoMaDeng::ResetColor() {
  point->setColour(m_ownColour);
}

// The sprite stays as it was, so the caller follows with ChangeFlash.
void PaoMaDeng::rest(const std::vector<Rgba>& colours) {
  m_colours = colours;
  curColorId = mStartColorId;
  curFlash = mStartFlash;
  showColour();
}

void PaoMaDeng::blink(int step) {
  curFlash = !curFlash;
  ChangeFlash(curFlash);
  ChangeColor(step);
}
