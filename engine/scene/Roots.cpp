#include "engine/scene/Roots.h"

namespace {

Ref<Object> present, keptRoot, templateRoot;

}  // namespace

Object& Roots::makeRoot(const char* name, bool active) {
  Object& root = *new Object;
  root.m_name = name;
  root.m_isRoot = true;
  root.m_isActiveSelf = root.m_isActive = active;
  return root;
}

Object& Roots::scene() {
  if (!present) present = makeRoot("scene", true);
  return *present;
}

Object& Roots::kept() {
  if (!keptRoot) keptRoot = makeRoot("kept", true);
  return *keptRoot;
}

Object& Roots::templates() {
  if (!templateRoot) templateRoot = makeRoot("templates", false);
  return *templateRoot;
}

Object& Roots::makeScene() {
  return makeRoot("scene", false);
}

void Roots::enter(Object& scene) {
  if (present) present->destroyNow();
  present = scene;
  scene.setActive(true);
}

void Roots::endAll() {
  constexpr int kMostRounds = 10;  // the last hooks may make new objects
  for (int round = 0; round < kMostRounds && (present || keptRoot); ++round) {
    if (present) present->destroyNow();
    if (keptRoot) keptRoot->destroyNow();
  }
}
