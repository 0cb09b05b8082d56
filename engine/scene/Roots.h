// The hidden tops of the tree: everything stands below one of them.
#pragma once

#include "engine/scene/Object.h"

class Roots {
 public:
  static Object& scene();            // replaced when another scene is loaded
  static Object& kept();             // what outlives scenes
  static Object& templates();        // never active: what copies are made from
  static Object& makeScene();        // inactive, until `enter`
  static void enter(Object& scene);  // ends the present scene, hooks included, and switches this one on
  static void endAll();              // at quit: everything but templates

 private:
  static Object& makeRoot(const char* name, bool active);
};
