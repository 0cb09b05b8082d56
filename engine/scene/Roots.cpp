/*
 * Makes the roots of the tree on first request and swaps the one of the scene. A reference reads
 * as none once its root is destroyed, so the next request makes a new one.
 */
#include "engine/scene/Roots.h"

#include "engine/scene/Standstill.h"

namespace {

Ref<Object> presentRoot, keptRoot, templateRoot;

}  // namespace

Object& Roots::makeRoot(const char* name, bool active) {
  Object& root = *new Object;
  root.m_name = name;
  root.m_isRoot = true;
  root.m_isActiveSelf = root.m_isActive = active;
  return root;
}

Object& Roots::scene() {
  if (!presentRoot) presentRoot = makeRoot("scene", true);
  return *presentRoot;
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
  Standstill::end();
  if (presentRoot) presentRoot->destroyNow();
  // Set before the scene is switched on, so that code run by the switch already finds it through
  // `scene`.
  presentRoot = scene;
  scene.setActive(true);
}

void Roots::endAll() {
  constexpr int kMostRounds = 10;  // the last hooks may make new objects
  for (int round = 0; round < kMostRounds && (presentRoot || keptRoot); ++round) {
    if (presentRoot) presentRoot->destroyNow();
    if (keptRoot) keptRoot->destroyNow();
  }
}
