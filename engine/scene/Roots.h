// The hidden objects at the top of the tree. Every other object stands below one of them.
#pragma once

#include "engine/scene/Object.h"

class Roots {
 public:
  static Object& scene();            // replaced when another scene is loaded
  static Object& kept();             // holds what outlives scenes
  static Object& templates();        // holds what copies are made from; never active
  static Object& makeScene();        // inactive until `enter`
  static void enter(Object& scene);  // ends the present scene with its hooks and switches this one on
  static void endAll();              // at quit, all but the templates

 private:
  static Object& makeRoot(const char* name, bool active);
};
