#include "game/skills/PoorManage.h"

#include "engine/base/Singleton.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/skills/PoorHelper.h"

const Class PoorManage::description = Class::of<PoorManage>("PoorManage");

PoorManage& PoorManage::instance() {
  static Singleton<PoorManage> pool;
  if (!pool) pool = &Object::create("PoorManage").add<PoorManage>();
  return *pool;
}

Ref<Object> PoorManage::InstanceObject(const std::string& path) {
  Stock& stock = m_dictPoor[path];
  if (!stock.source && Resources::find<Template>(path)) stock.source = Resources::load<Template>(path);
  if (!stock.source) return nullptr;

  std::erase_if(stock.made, [](const Ref<Object>& object) { return !object; });
  for (const Ref<Object>& object : stock.made)
    if (!object->isActive()) {
      object->setActive(true);
      return object;
    }
  Object& object = stock.source->copy();
  object.add<PoorHelper>().m_stringSource = path;
  return stock.made.emplace_back(object);
}
