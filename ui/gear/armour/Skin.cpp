/*
 * Lists the fields of a skin for its record and gives the player a default skin that he lacks.
 */
#include "ui/gear/armour/Skin.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "engine/base/Numbers.h"

const Record Skin::description = Record::of<Skin>("Skin").FIELDS(
    Skin, id, skinIndexForRole, unlockPayItemId, gradeSpriteName, smallLogo, skillId, isDefault, additionId);

void Skin::Init() const {
  if (isDefault < 1) return;
  OstrunLog::Error("is Default : " + toText(id));
  // Skin 3 is item `Skin_Start` + 3. The count is checked first, so a repeated call adds no second
  // one.
  int item = int(ItemIDCustom::Skin_Start) + id;
  if (ItemManager::instance->GetItem(item)->Count() < 1) ItemManager::instance->AddItem(item, 1);
}
