// Lets the remote control walk through the widgets of a panel: up and down choose, left and right move a slider, and
// confirm clicks. A frame shows where it stands.
#pragma once

#include "engine/scene/Class.h"
#include "engine/ui/Rectangle.h"

class RemoteKeys : public Component {
 public:
  static const Class description;

  std::vector<Ref<Object>> stops;  // from the top down; it begins with the last one
  Ref<Rectangle> frame;

  void onEnabled() override;
  void onFrame() override;
  void onLateFrame() override;
  void onDisabled() override;

 private:
  void stand(int stop);

  int m_stop = 0;
};
