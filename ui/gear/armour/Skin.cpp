#include "ui/gear/armour/Skin.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "engine/base/Numbers.h"

const Record Skin::description =
    Record::of<Skin>("Skin")
        .field("id", &Skin::id)
        .field("skinIndexForRole", &Skin::skinIndexForRole)
        .field("unlockPayItemId", &Skin::unlockPayItemId)
        .field("gradeSpriteName", &Skin::gradeSpriteName)
        .field("smallLogo", &Skin::smallLogo)
        .field("skillId", &Skin::skillId)
        .field("isDefault", &Skin::isDefault)
        .field("additionId", &Skin::additionId);

void Skin::Init() const {
  if (isDefault < 1) return;
  OstrunLog::Error("is Default : " + toText(id));
  int item = int(ItemIDCustom::Skin_Start) + id;
  if (ItemManager::instance->GetItem(item)->Count() < 1) ItemManager::instance->AddItem(item, 1);
}
