#include "app/arena/panels/RemoteKeys.h"

#include "engine/input/Input.h"
#include "engine/ui/Pointers.h"
#include "engine/ui/Slider.h"

const Class RemoteKeys::description =
    Class::of<RemoteKeys>("RemoteKeys").field("stops", &RemoteKeys::stops).field("frame", &RemoteKeys::frame);

namespace {

constexpr float kSliderStep = 0.1f;  // a key moves the slider by this share of its range
constexpr Vec2 kFrameMargin{18, 18};

}  // namespace

void RemoteKeys::onEnabled() {
  stand(int(stops.size()) - 1);
}

void RemoteKeys::onDisabled() {
  Pointers::select(nullptr);
}

void RemoteKeys::onFrame() {
  if (stops.empty()) return;
  if (!Input::isPointerDown()) Pointers::select(stops[m_stop].get());  // a touch takes the selection away
  if (Input::wasPressed(kKeyUp)) stand(m_stop - 1);
  if (Input::wasPressed(kKeyDown)) stand(m_stop + 1);
  int way = Input::wasPressed(kKeyRight) - Input::wasPressed(kKeyLeft);
  Ref<Slider> slider = stops[m_stop]->get<Slider>();
  if (way && slider)
    slider->setValue(slider->value() + float(way) * kSliderStep * (slider->maximum() - slider->minimum()));
}

// The frame follows in every frame, because the widget may lie in a list that moves.
void RemoteKeys::onLateFrame() {
  if (!stops.empty()) frame->object().setPosition(stops[m_stop]->position());
}

void RemoteKeys::stand(int stop) {
  if (stops.empty()) return;
  m_stop = std::clamp(stop, 0, int(stops.size()) - 1);
  Object& widget = *stops[m_stop];
  Pointers::select(&widget);
  frame->setSize(widget.get<Rectangle>()->size() + kFrameMargin);
}
