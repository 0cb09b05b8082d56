/*
 * Compares the registered class descriptions with the runtime type information of the C++ ABI, so
 * a wrong or forgotten base is found without a list kept by hand. baseOf steps from a C++ type to
 * its base, and describing leads from a type back to its description. Purse supplies operations
 * with different results for calls by name.
 */
#include "engine/scene/Class.h"

#include <cxxabi.h>
#include <gtest/gtest.h>

#include <set>

namespace {

const std::type_info* baseOf(const std::type_info& type) {
  if (auto single = dynamic_cast<const abi::__si_class_type_info*>(&type)) return single->__base_type;
  // With several bases just the first one is followed, so a described base has to stand first in
  // the class.
  if (auto several = dynamic_cast<const abi::__vmi_class_type_info*>(&type))
    return several->__base_info[0].__base_type;
  return nullptr;
}

const Class* describing(const std::type_info& type) {
  for (const Class* description : Class::all())
    if (description->cppType() == type) return description;
  return nullptr;
}

struct Purse : Component {
  static const Class description;
  int count() { return 3; }
  const std::string& owner() { return object().name(); }
  void close() {}
  double weight(int coins) { return coins * 0.1; }
};
const Class Purse::description =
    Class::of<Purse>("Purse")
        .operation("count", &Purse::count)
        .operation("owner", &Purse::owner)
        .operation("close", &Purse::close)
        .operation("weight", &Purse::weight);

// Content, messages from the device and templates find classes by these names.
TEST(ClassTest, EveryNameStandsForOneClass) {
  std::set<std::string> names;
  for (const Class* description : Class::all())
    EXPECT_TRUE(names.insert(description->name()).second) << description->name();
}

// Class::of<PausePanel>("PausePanel") compiles without its base Panel, but would lose Panel's fields and operations.
TEST(ClassTest, EveryDescriptionNamesItsBase) {
  for (const Class* description : Class::all()) {
    // Bases without a description are stepped over until a described one is found or no base is
    // left; then null is expected.
    const std::type_info* base = baseOf(description->cppType());
    while (base && !describing(*base)) base = baseOf(*base);
    EXPECT_EQ(description->base(), base ? describing(*base) : nullptr) << description->name();
  }
}

TEST(ClassTest, OperationsAnswerWhatAnArgumentCanHold) {
  Component& purse = Object::create("hero").add<Purse>();
  auto ask = [&](const char* operation, Argument argument = {}) {
    return purse.type().findOperation(operation)->call(purse, argument);
  };
  EXPECT_EQ(ask("count"), Argument(3));
  EXPECT_EQ(ask("owner"), Argument("hero"));
  EXPECT_EQ(ask("close"), Argument());
  // The operation yields 7 * 0.1 as a double, which an Argument does not hold, so the answer is
  // empty, as for void.
  EXPECT_EQ(ask("weight", 7), Argument());
  purse.object().destroyNow();
}

}  // namespace
