/*
 * Lays out a string as a row of sprites around an anchor point. One pass sizes the pictures and
 * sums up the whole; a second one places them, since the start depends on the full width.
 */
#include "ui/shell/widgets/UINumber.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Format.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Cells.h"

const Class UINumber::description =
    Class::of<UINumber>("UINumber").FIELDS(UINumber, m_listSprite, m_anchor, m_stringName, m_offsetWidth);

void UINumber::initAnichor() {
  m_anchor = glm::clamp(m_anchor, Vec2(0), Vec2(1));
}

void UINumber::init(const std::string& number, const Callback<>& callBack) {
  if (m_listSprite.empty()) return;
  initAnichor();
  // Has to run before showCharacter gives the first picture another sprite and size.
  measureFirst();
  int count = int(lengthOf(number));
  std::size_t known = m_listSprite.size();
  showCells(m_listSprite, count);
  m_size = Vec2(0);
  for (int i = 0; i < count; ++i) {
    Vec2 size = showCharacter(*m_listSprite[i], cut(number, i, 1));
    m_size = {m_size.x + size.x + m_offsetWidth, std::max(m_size.y, size.y)};
  }
  // A number of 100 by 40 starts at -50, 0 with the anchor 0.5 0.5, and at 0, 20 with 0 0, because
  // pictures are placed by their middles.
  Vec2 place = m_size * (Vec2(0, 0.5f) - m_anchor);
  for (int i = 0; i < count; ++i) {
    float width = m_listSprite[i]->rectangle().size().x + m_offsetWidth;
    m_listSprite[i]->object().setLocalPosition({place.x + width / 2, place.y, 0});
    place.x += width;
  }
  if (m_listSprite.size() != known) OstrunLog::Log("m_listSprite", m_listSprite.size());
  callBack();
}

void UINumber::measureFirst() {
  Image& first = *m_listSprite.front();
  Vec2 natural = first.naturalSize(0), size = first.rectangle().size();
  // Without a natural size the former scale stays, and nothing is divided by zero.
  if (natural.x > 0 && natural.y > 0) m_scale = size / natural;
}

Vec2 UINumber::showCharacter(Image& image, std::string_view character) {
  ImageUtil::SetSprite(image, fillIn(m_stringName, character));
  Vec2 size = image.naturalSize(0) * m_scale;
  image.rectangle().setSize(size);
  return size;
}
