// Draws a widget, or the 3D things below an object, in front of others or behind them, whatever their order in the tree.
//
//   <group><UIDepath order="5"/> ... </group>
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"
#include "engine/ui/SortingOrder.h"

class UIDepath final : public Component {
 public:
  static const Class description;

  int order = 0;
  bool isUI = true;  // false: bodies and effects that can be seen now; others keep their own order

  void onFirstFrame() override {
    if (isUI) return object().getOrAdd<SortingOrder>().setOrder(order);
    for (const auto& renderer : object().getAllBelow<Renderer>(Inactive::LeaveOut))
      renderer->sortingOrder = order;
  }
};
const Class UIDepath::description = Class::of<UIDepath>("UIDepath").FIELDS(UIDepath, order, isUI);
