/*
 * Nests 30000 elements, which the parser must refuse with an exception instead of crashing.
 */
#include "engine/storage/Xml.h"

#include <gtest/gtest.h>

namespace {

TEST(XmlTest, RefusesWhatWouldFillTheStack) {
  std::string deep, end;
  for (int i = 0; i < 30000; ++i) deep += "<a>", end += "</a>";
  EXPECT_THROW(XmlFile("deep", deep + end), std::runtime_error);
}

}  // namespace
