#include "engine/base/Console.h"
#include "engine/scene/Class.h"

// Writes a line to the log whenever its object is switched on, for tests of layouts.
struct TestOnEnabel : Component {
  static const Class description;
  void onEnabled() override { Console::information("TestOnEnabel"); }
};
const Class TestOnEnabel::description = Class::of<TestOnEnabel>("TestOnEnabel");
