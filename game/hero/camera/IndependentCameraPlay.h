// A camera of its own that plays one clip. Until the clip is over, the hero stands and the main camera is off.
#pragma once

#include "engine/graph/GraphValue.h"
#include "engine/scene/Component.h"

class ClipPlayer;

class IndependentCameraPlay final : public Component {
 public:
  static const Class description;

  Ref<ClipPlayer> anim;

  void Init(const std::string& clip, const GraphVariable<bool>& flag);  // the flag is up while the shot lasts

  void onLateFrame() override;

 private:
  void end();

  std::string boneName;  // the clip
  GraphVariable<bool> isCameraAnimPlaying;
};
