// On every hand that points to a button: the server decides whether players see these hands.
#include "engine/scene/Class.h"
#include "services/server/ServerData.h"

class UIFinger final : public Component {
 public:
  static const Class description;
  void onCreated() override { object().setActive(ServerData::GetIntParam("showFinger", 0) > 0); }
};
const Class UIFinger::description = Class::of<UIFinger>("UIFinger");
