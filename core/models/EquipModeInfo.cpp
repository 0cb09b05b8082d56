// The objects that stand for pieces of equipment in menus and in the game, for whoever lays out a scene. The game does not read
// them.
#include "engine/scene/Class.h"

struct EquipInfo {
  static const Record description;
  Ref<Object> equip;
  int equipId = 0;
};
const Record EquipInfo::description = Record::of<EquipInfo>("EquipInfo").FIELDS(EquipInfo, equip, equipId);

class EquipModeInfo final : public Component {
 public:
  static const Class description;
  std::vector<EquipInfo> equip_UI, equip_Game;
};
const Class EquipModeInfo::description =
    Class::of<EquipModeInfo>("EquipModeInfo").FIELDS(EquipModeInfo, equip_UI, equip_Game);
