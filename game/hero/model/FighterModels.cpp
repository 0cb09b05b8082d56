/*
 * Makes role and pet models and puts them under a parent. Both go through makeModel, which takes
 * the figure from the GameModelHelper for that kind, or builds it from templates when there is no
 * helper. Only roles have a substitute and are prepared further here.
 */
#include "game/hero/model/FighterModels.h"

#include "core/items/ItemID.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "game/hero/control/WordConfig.h"
#include "game/hero/model/PlayerModelController.h"
#include "ui/shell/panels/ScreenHelper.h"
#include "ui/shell/panels/UIManager.h"

namespace {

// What tells roles from pets: the item id of number 0, the holder template, and the path to which
// the model's number is added.
struct Makers {
  int firstItem;
  const char *holder, *model;
};
constexpr Makers kRoles{ItemID::Role1, "Players/Prefab/PlayerPrefab", WordConfig::PLAYER_MODEL_RESOURCE_PATH};
constexpr Makers kPets{ItemID::Pet1, "Pets/Prefab/PetPrefab", WordConfig::PET_MODEL_RESOURCE_PATH};

void placeUnder(const Ref<Object>& parent, Object& object) {
  object.setParent(parent);
  object.setLocalPosition(Vec3(0));
  object.setLocalRotation(Quat::none());
  object.setLocalScale(Vec3(1));
}

// In a scene that was opened without the menu, nobody has loaded the models yet.
Ref<Object> makeAlone(const Makers& kind, int number) {
  auto holder = Resources::load<Template>(kind.holder);
  // Files count from 1, so role 0 loads Players/Model/Player_1. Both templates are checked before
  // anything is copied, so a failure leaves no half-built figure behind.
  auto model = Resources::load<Template>(kind.model + std::to_string(number + 1));
  if (!holder || !model) return {};
  Object& made = holder->copy();
  placeUnder(made, model->copy());
  return made;
}

Ref<Object> makeModel(const Makers& kind, int number, const Ref<Object>& parent) {
  Ref<GameModelHelper> models =
      GameHelper::isGame() ? GameModelHelper::getGameModelHelperByItemIDStart(kind.firstItem) : nullptr;
  // A helper that yields no model is not followed by makeAlone; the result is then empty.
  Ref<Object> made = models ? models->loadModle(kind.firstItem + number).modelObj : makeAlone(kind, number);
  if (made) placeUnder(parent, *made);
  return made;
}

}  // namespace

Ref<Object> FighterModels::makeRole(int& role, const Ref<Object>& parent) {
  Ref<Object> made = makeModel(kRoles, role, parent);
  if (!made) {
    OstrunLog::Error("人物模型加载失败！！！");
    if (UIManager::instance) UIManager::instance->showAlertTip(WordConfig::MODEL_LOAD_FAIL);
    // Written back to the caller, so that it and the set-up below use the role that was really
    // made.
    role = 0;
    made = makeModel(kRoles, role, parent);
  }
  if (!made) return {};

  PlayerModelController& model = *made->get<PlayerModelController>();
  model.init();
  model.LoadAndShowEffect(role);
  model.ChangeAnimatorController(role);
  model.SetPlayerId(role);
  return made;
}

Ref<Object> FighterModels::makePet(int pet, const Ref<Object>& parent) {
  return makeModel(kPets, pet, parent);
}
