// All that a designer can change on an object: its pose, the fields of its components, and those of the record that it shows.
// The list comes from the descriptions of the classes.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/scene/Object.h"

struct EditedField {
  std::string name;
  std::function<std::string()> read;
  std::function<void(const std::string&)> write;  // throws for a text that it cannot read
};

struct EditedOperation {
  std::string name;
  std::function<void()> run;
};

namespace ObjectFields {

std::vector<EditedField> fieldsOf(Object& object);
std::vector<EditedOperation> operationsOf(Object& object);

}  // namespace ObjectFields
