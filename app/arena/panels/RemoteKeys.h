// Lets a remote control work the panels of the arena: up and down choose a widget, left and right move a slider, confirm
// clicks. A frame shows the chosen widget. Panels of the game use `IptvPanel` instead.
#pragma once

#include "engine/scene/Class.h"
#include "engine/ui/Rectangle.h"

class RemoteKeys : public Component {
 public:
  static const Class description;

  std::vector<Ref<Object>> stops;  // the widgets from top to bottom; the last one is chosen first
  Ref<Rectangle> frame;

  void onEnabled() override;
  void onFrame() override;
  void onLateFrame() override;
  void onDisabled() override;

 private:
  void stand(int stop);

  int m_stop = 0;
};
