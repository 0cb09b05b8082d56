// The present scene, and the change to another one.
#pragma once

#include <memory>

#include "engine/base/Task.h"
#include "engine/scene/Object.h"

class Scene {
 public:
  // Loads a scene by its index or name in content/project.xml. At the start of a later frame the old scene ends, the
  // new one is created and switched on, and the task is done. Routines that wait for the task go on after the
  // first-frame hooks. Several calls load one scene after the other.
  static std::shared_ptr<const Task> load(int index);
  static std::shared_ptr<const Task> load(const std::string& name);
  static const std::string& name();  // of the present scene

  // The first active object with this name or path, in the scene or among the objects that are kept across scenes.
  static Ref<Object> find(std::string_view path);
  template <class T>
  static Ref<T> get() {
    for (Object* top : tops())
      if (Ref<T> found = top->getBelow<T>(Inactive::LeaveOut)) return found;
    return {};
  }
  template <class T>
  static Refs<T> getAll(Inactive inactive = Inactive::LeaveOut) {
    Refs<T> all;
    for (Object* top : tops())
      for (Ref<T>& found : top->getAllBelow<T>(inactive)) all.push_back(found);
    return all;
  }

  static void step();  // for the frame loop

 private:
  static std::array<Object*, 2> tops();
};
