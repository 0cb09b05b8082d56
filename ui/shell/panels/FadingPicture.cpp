/*
 * Copies the meshes of a panel's widgets into two pictures beside it, which fade out and then
 * destroy themselves. leave() runs once for the plain widgets and once for those with a TweenPop
 * above them, whose picture also shrinks. The copies are kept in the panel's space, and draw()
 * hands them on with the current alpha.
 */
#include "ui/shell/panels/FadingPicture.h"

#include "core/tweens/TweenPop.h"
#include "engine/scene/Class.h"
#include "engine/ui/CanvasOrder.h"
#include "engine/ui/Mask.h"
#include "engine/ui/SortingOrder.h"
#include "ui/shell/remote/IptvPanel.h"

const Class FadingPicture::description = Class::of<FadingPicture, Graphic>("FadingPicture");
const Class FadesInFront::description = Class::of<FadesInFront>("FadesInFront");

namespace {

constexpr float kSeconds = 0.15f;
constexpr Vec3 kShrunk{0.85f, 0.85f, 1};  // plates, which have popped up

// What shows the focus of the remote control has gone on to the next panel.
bool isFinger(const Object& widget, const Object& panel) {
  Ref<IptvPanel> worked = panel.get<IptvPanel>();
  return worked && worked->fingerContainer && widget.isBelow(*worked->fingerContainer);
}

// The rows of a list that its window cuts off are left out.
bool isWhole(const CanvasOrder& widgets, const CanvasOrder::Place& place) {
  // Walks outwards through nested windows; a single one that cuts the widget is enough to leave it
  // out.
  for (int clip = place.around.clip; clip >= 0; clip = widgets.clips()[clip].outer) {
    Mask& window = *widgets.clips()[clip].mask;
    Mat4 toWindow = glm::inverse(window.object().matrix()) * place.graphic->object().matrix();
    Box box = place.graphic->mesh().bounds().transformed(toWindow);
    Rect seen = window.rectangle().bounds();
    // Both corners must be inside, so a row that shows only in part goes too: in a window from 0
    // to 100, one from 80 to 120 fails.
    if (!seen.contains(Vec2(box.min)) || !seen.contains(Vec2(box.max))) return false;
  }
  return true;
}

}  // namespace

void FadingPicture::of(Object& panel) {
  if (!Graphics::isDrawing()) return;
  CanvasOrder widgets;
  widgets.refresh(panel);
  for (bool isPlate : {false, true}) leave(panel, widgets, isPlate);
}

void FadingPicture::leave(Object& panel, const CanvasOrder& widgets, bool isPlate) {
  Object& object = Object::create("FadingPicture", panel.parent());
  object.setLocalPosition(panel.localPosition());
  object.setLocalScale(panel.localScale());
  if (panel.get<FadesInFront>()) object.add<SortingOrder>().setOrder(1);
  auto& picture = object.add<FadingPicture>();
  picture.isTouchable = false;
  // The picture has the place and scale of the panel, so vertices in the panel's space land where
  // the widgets stood.
  Mat4 toPanel = glm::inverse(panel.matrix());
  for (const CanvasOrder::Place& place : widgets.places()) {
    if (!place.graphic || place.graphic->mesh().parts().empty()) continue;
    Object& widget = place.graphic->object();
    if (isFinger(widget, panel) || bool(widget.getAbove<TweenPop>()) != isPlate) continue;
    if (isWhole(widgets, place))
      picture.m_widgets.emplace_back().setTransformed(place.graphic->mesh(), toPanel * widget.matrix());
  }
  // Relative to the panel's own scale: a plate panel at 2 shrinks to 1.7 in width and height.
  if (isPlate) Motion::scale(object, panel.localScale() * kShrunk, kSeconds);
  // The capture refers to the scene object itself, not to a local of this function, so it still
  // holds when the fade ends.
  picture.fadeTo(0, kSeconds).onDone(picture, [&object] { object.destroy(); });
}

void FadingPicture::draw(FlatMesh& mesh) {
  for (const FlatMesh& widget : m_widgets)
    for (const FlatMesh::Part& part : widget.parts()) {
      mesh.use(part.texture);
      for (std::size_t i = 0; i + 2 < part.triangles.size(); i += 3) {
        FlatVertex corners[3];
        for (int corner = 0; corner < 3; ++corner) {
          corners[corner] = part.vertices[part.triangles[i + corner]];
          // Scales the widget's own alpha instead of replacing it: 200 becomes 100 when the
          // picture is at 0.5.
          corners[corner].colour.a = std::uint8_t(float(corners[corner].colour.a) * alpha());
        }
        mesh.addPolygon(corners);
      }
    }
}
