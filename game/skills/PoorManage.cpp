/*
 * Hands out copies of templates by path and prefers one that is switched off to a new copy. Being
 * inactive is the only mark of a free object, so whoever gives one back has to switch it off.
 */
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

Ref<Object> PoorManage::InstanceObject(std::string_view path) {
  auto known = m_dictPoor.find(path);
  if (known == m_dictPoor.end()) {
    // A path without a template is stored too, with an empty source, so the lookup of the file
    // happens only once.
    const std::string name(path);
    bool exists = Resources::exists<Template>(name);
    known =
        m_dictPoor.emplace(name, Stock{.source = exists ? Resources::load<Template>(name) : nullptr}).first;
  }
  Stock& stock = known->second;
  if (!stock.source) return nullptr;
  std::erase_if(stock.made, [](const Ref<Object>& object) { return !object; });
  for (const Ref<Object>& object : stock.made)
    if (!object->isActive()) {
      object->setActive(true);
      return object;
    }
  Object& object = stock.source->copy();
  object.add<PoorHelper>().m_stringSource = known->first;
  return stock.made.emplace_back(object);
}
