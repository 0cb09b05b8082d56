#include "engine/base/Console.h"
#include "engine/scene/Class.h"

// For seeing in the log when a layout switches its objects on.
struct TestOnEnabel : Component {
  static const Class description;
  void onEnabled() override { Console::information("TestOnEnabel"); }
};
const Class TestOnEnabel::description = Class::of<TestOnEnabel>("TestOnEnabel");
