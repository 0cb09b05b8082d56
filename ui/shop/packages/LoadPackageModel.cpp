#include "ui/shop/packages/LoadPackageModel.h"

#include "core/items/ItemID.h"
#include "core/models/GameModelHelper.h"
#include "engine/scene/Class.h"

const Class LoadPackageModel::description =
    Class::of<LoadPackageModel>("LoadPackageModel")
        .field("m_Mode1Parent", &LoadPackageModel::m_Mode1Parent)
        .field("m_Mode2Parent", &LoadPackageModel::m_Mode2Parent)
        .field("m_Mode3Parent", &LoadPackageModel::m_Mode3Parent)
        .field("m_Mode4Parent", &LoadPackageModel::m_Mode4Parent)
        .field("m_Mode5Parent", &LoadPackageModel::m_Mode5Parent)
        .operation("LoadModel_1", &LoadPackageModel::LoadModel_1)
        .operation("LoadModel_2", &LoadPackageModel::LoadModel_2)
        .operation("LoadModel_3", &LoadPackageModel::LoadModel_3)
        .operation("LoadModel_4", &LoadPackageModel::LoadModel_4)
        .operation("LoadModel_5", &LoadPackageModel::LoadModel_5);

bool LoadPackageModel::Show(int itemID) {
  const Ref<Object> places[] = {m_Mode1Parent, m_Mode2Parent, m_Mode3Parent, m_Mode4Parent, m_Mode5Parent};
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
  model.setLocalPosition(Vec3(0));
  model.setLocalEuler(Vec3(0));
  model.setLocalScale(Vec3(1));
  model.send("init");
  model.setLayerOfAll(object().layer());
  Ref<Object> wings = model.findTagged("Wing");
  m_figures[itemID] = {model.getBelow<Animator>(), wings ? wings->getBelow<Animator>() : nullptr};
}

// Roles without wings, or without a movement for it, just stand there.
void LoadPackageModel::wake(const Figure& figure) const {
  for (const Ref<Animator>& animator : {figure.role, figure.wings})
    if (animator) animator->setTrigger("IsWakeUp");
}
