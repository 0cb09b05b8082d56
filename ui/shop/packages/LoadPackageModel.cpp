/*
 * Puts the figures of roles on their places and wakes them. Show finds the place from the item id,
 * calls LoadModel when m_figures has no entry yet, and then sets the trigger on the animators kept
 * there.
 */
#include "ui/shop/packages/LoadPackageModel.h"

#include "core/items/ItemID.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "engine/scene/Class.h"

const Class LoadPackageModel::description =
    Class::of<LoadPackageModel>("LoadPackageModel")
        .FIELDS(LoadPackageModel, m_Mode1Parent, m_Mode2Parent, m_Mode3Parent, m_Mode4Parent, m_Mode5Parent)
        .OPERATIONS(LoadPackageModel, LoadModel_1, LoadModel_2, LoadModel_3, LoadModel_4, LoadModel_5);

bool LoadPackageModel::Show(int itemID) {
  const Ref<Object> places[] = {m_Mode1Parent, m_Mode2Parent, m_Mode3Parent, m_Mode4Parent, m_Mode5Parent};
  // Role1 gets the first place and Role1 + 4 the fifth; an id below or above has none.
  int place = itemID - ItemID::Role1;
  if (place < 0 || place >= int(std::size(places)) || !places[place]) return false;
  if (!m_figures.contains(itemID)) LoadModel(itemID, *places[place]);
  wake(m_figures[itemID]);
  return true;
}

void LoadPackageModel::LoadModel(int itemID, Object& parent) {
  auto roles = GameModelHelper::getGameModelHelperByItemIDStart(ItemID::Role1);
  if (!roles || !roles->HasModel(itemID)) return;
  Object& model = *roles->loadModle(itemID).modelObj;
  model.setParent(parent, Pose::KeepLocal);
  // The local pose is cleared after the move, so that the model stands exactly on its place
  // whatever pose it was loaded with.
  model.setLocalPosition(Vec3(0));
  model.setLocalEuler(Vec3(0));
  model.setLocalScale(Vec3(1));
  model.send("init");
  model.setLayerOfAll(object().layer());
  Ref<Object> wings = model.findTagged("Wing");
  // Wings are optional: without them the second animator stays null and wake passes over it.
  m_figures[itemID] = {model.getBelow<Animator>(), wings ? wings->getBelow<Animator>() : nullptr};
}

// Roles without wings, or without a movement for it, just stand there.
void LoadPackageModel::wake(const Figure& figure) const {
  if (figure.role) OstrunLog::Log("player", figure.role->object().name());
  for (const Ref<Animator>& animator : {figure.role, figure.wings})
    if (animator) animator->setTrigger("IsWakeUp");
}
