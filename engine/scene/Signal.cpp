/*
 * Sends a signal on to the object that content has named, either with the signal's own value or
 * with the constant from content.
 */
#include "engine/scene/Signal.h"

#include "engine/base/Console.h"
#include "engine/scene/Class.h"

const Record Call::description = Record::of<Call>("Call").FIELDS(Call, target, operation, argument);

void Call::run(const Argument& value) const {
  if (!target) return;
  if (argument.empty()) return target->send(operation, value);
  target->eachComponent([&](Component& component) {
    const Operation* found = component.type().findOperation(operation);
    if (!found) return;
    // Parsed anew for each component, since an operation of this name may take another kind there.
    Argument constant;
    if (parseArgument(found->kind, argument, constant))
      found->call(component, constant);
    else
      Console::error("{} of {} cannot take \"{}\"", operation, component.path(), argument);
  });
}
