// Brings components to life, calls their hooks and ends them.
#pragma once

#include <vector>

#include "engine/scene/Object.h"

// The components that get a certain hook every frame, in the order in which they began to run.
class HookList {
 public:
  HookList(int place, Hook hook, void (Component::*call)(), const char* name)
      : m_place(place), m_hook(hook), m_call(call), m_name(name) {}
  void add(Component& component);
  void remove(Component& component);
  void run();  // components that are added meanwhile wait for the next time

 private:
  void closeGaps();

  int m_place;  // which of `Component::m_places` belongs to this list
  Hook m_hook;
  void (Component::*m_call)();
  const char* m_name;
  std::vector<Component*> m_components;  // with gaps where a component was removed
  bool m_hasGaps = false;
};

class Life {
 public:
  // To be called when an object was switched on or off or got another parent.
  static void follow(Object& object);
  static void placeAll(Object& object);  // all components of its subtree
  static void componentAdded(Component& component);
  static void componentSwitched(Component& component);

  static void destroyAtFrameEnd(Object& object);
  static void destroyAtFrameEnd(Component& component);
  static void destroyNow(Object& object);
  static void destroyNow(Component& component);

  // The steps of a frame.
  static void firstFrames();
  static void fixedStep();
  static void frame();
  static void lateFrame();
  static void overlay();
  static void deleteEnded();
  // Tells all running components that the application pauses, goes on or quits.
  static void announce(Hook hook, void (Component::*call)());

 private:
  static void place(Component& component);
  static void create(Component& component);
  static void settle(Component& component);
  static void end(Component& component);
  static void endAll(Object& object);
  static void retire(Component& component);
  static void retire(Object& object);
  static void collect(Object& object, std::vector<Component*>& components);
  static void spreadActivity(Object& object);
};
