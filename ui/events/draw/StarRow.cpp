/*
 * Builds a centred row of template copies and keeps the yellow child of each, hidden until won.
 * CreateFiveStars has to run before stars are shown, at once by RefreshFiveStars or singly by
 * appear.
 */
#include "ui/events/draw/StarRow.h"

#include "engine/animation/TweenAnimation.h"
#include "engine/scene/Template.h"

const Class StarRow::description =
    Class::of<StarRow>("StarRow").FIELDS(StarRow, star, interval, fivestarsDir);

void StarRow::CreateFiveStars(int count) {
  m_stars.clear();
  for (const Ref<Object>& old : object().children()) old->destroyNow();
  auto slot = Resources::load<Template>(star);
  for (int i = 0; slot && i < count; ++i) {
    // Three stars at interval 45 stand at -45, 0 and 45.
    float place = (float(i) - float(count - 1) / 2) * interval;
    Object& one = slot->copy(object());
    one.setName(fmt::format("FiveStar_{}", i));
    one.setLocalScale(Vec3(1));
    one.setLocalPosition(fivestarsDir == 0 ? Vec3{place, 0, 0} : Vec3{0, place, 0});
    m_stars.push_back(one.find("YellowFiveStar"));
    m_stars.back()->setActive(false);
  }
}

void StarRow::RefreshFiveStars(int won) {
  for (int i = 0; i < count(); ++i) m_stars[i]->setActive(i < won);
}

void StarRow::appear(int index) const {
  // An index outside the row throws, as won uses at().
  Object& star = won(index);
  star.setActive(true);
  for (const auto& motion : star.getAllBelow<TweenAnimation>()) motion->restart();
}
