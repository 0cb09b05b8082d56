/*
 * Reads the control objects' local positions afresh for each point, so the marks follow wherever
 * the controls stand when `showMarkerPath` is called. It keeps the marks it made until
 * `deletePathMarkers` destroys them.
 */
#include "ui/hud/pieces/BezierPath.h"

#include "core/toolkit/Curves.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "engine/ui/Image.h"

const Class BezierPath::description =
    Class::of<BezierPath>("BezierPath")
        .FIELDS(BezierPath, m_pathControlObjectList, m_pathMarker, m_pathParents, m_pathInterval);

namespace {

std::vector<Vec3> placesOf(const std::vector<Ref<Object>>& objects) {
  std::vector<Vec3> places;
  for (const Ref<Object>& one : objects) places.push_back(one->localPosition());
  return places;
}

}  // namespace

Vec3 BezierPath::getBezierPoint(float f) const {
  return Curves::onBezier(placesOf(m_pathControlObjectList), f);
}

void BezierPath::showMarkerPath() {
  Object& parent = m_pathParents ? *m_pathParents : object();
  // The interval must be above 0, or the loop does not end. With 0.25 there are marks at 0, 0.25,
  // 0.5 and 0.75, but none at 1.
  for (float f = 0; f < 1; f += m_pathInterval) {
    Object& mark = makeMark(parent);
    mark.setLocalScale(Vec3(1));
    mark.setLocalPosition(getBezierPoint(f));
    // Marks of an earlier call stay, so delete them first to draw the path anew.
    m_pathMarkerList.push_back(mark);
  }
}

Object& BezierPath::makeMark(Object& parent) const {
  return m_pathMarker ? m_pathMarker->copy(parent)
                      : Resources::load<Template>("UI/PathDefault")->copy(parent);
}

void BezierPath::deletePathMarkers() {
  for (const Ref<Object>& mark : m_pathMarkerList) mark->destroyNow();
  m_pathMarkerList.clear();
}

void BezierPath::showPathControlPoint(bool isShow, const Rgba& c) {
  for (const Ref<Object>& control : m_pathControlObjectList) {
    control->setActive(isShow);
    if (auto image = control->get<Image>()) image->setColour(c);
  }
}

void BezierPath::switchingMode(bool isRealTime) {
  // False leaves the remembered places as they are.
  if (isRealTime) m_pathControlVec3List = placesOf(m_pathControlObjectList);
}

void BezierPath::realtimeChangePosition() {
  // The list of controls must not have become shorter since they were remembered.
  for (std::size_t i = 0; i < m_pathControlVec3List.size(); ++i)
    m_pathControlObjectList[i]->setLocalPosition(m_pathControlVec3List[i]);
}
