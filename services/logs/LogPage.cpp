/*
 * Creates the page manager on first use: Instance() makes an object with the component, and
 * onCreated() must store the pointer before Instance() dereferences it.
 */
#include "services/logs/LogPage.h"

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class LogPage::description = Class::of<LogPage>("LogPage").FIELDS(LogPage, pageId, CN_Name);

const Class LogPageManager::description = Class::of<LogPageManager>("LogPageManager");

LogPageManager& LogPageManager::Instance() {
  if (!instance) Object::create("LogPageManager").add<LogPageManager>();
  return *instance;
}

void LogPageManager::onCreated() {
  object().keepAcrossScenes();
  instance = this;
}
