/*
 * Checks how values are filled into numbered places of a text. Halves are rounded away from zero,
 * a result of zero has no minus sign, and a pattern that cannot be filled comes back unchanged
 * with one message.
 */
#include "engine/base/Format.h"

#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct FormatTest : EngineTest {};

TEST_F(FormatTest, FillsEachForm) {
  struct Case {
    const char* pattern;
    Filling value;
    const char* expected;
  };
  const Case cases[] = {
      {"{0}", 6.0f, "6"},
      {"{0}元", 0.1f, "0.1元"},
      {"{0}", true, "true"},
      {"{0}{0}", "灯", "灯灯"},
      {"{0:D2}", 5, "05"},
      {"{0:d2}", 125, "125"},
      {"{0:D3}", -7, "-007"},
      {"{0:00}", 4.5f, "05"},
      {"{0:00}", -4.5f, "-05"},
      {"{0:000}", 7, "007"},
      {"{0:00}", -0.4f, "00"},
      {"{0:N0}", 1234567, "1,234,567"},
      {"{0:N0}", 999.5f, "1,000"},
      {"{0:N0}", 123, "123"},
      {"{0:N1}", 0.25, "0.3"},
      {"{0:N2}", 1.005, "1.01"},
      {"{0:N2}", -1234.5f, "-1,234.50"},
      {"{0:N2}", 1e-7, "0.00"},
      {"{0:N1}", 1e15, "1,000,000,000,000,000.0"},
      {"{0:N0}", std::int64_t(9'007'199'254'740'993), "9,007,199,254,740,993"},
      {"{0:N0}", "text", "text"},
      {"100% %s } done", 1, "100% %s } done"},
  };
  // 1.005 is stored as slightly less, yet must give 1.01, so rounding goes by the decimal digits.
  // The 64-bit case is 2^53 + 1, which a detour through double would change.
  for (const Case& one : cases) EXPECT_EQ(fillIn(one.pattern, {one.value}), one.expected) << one.pattern;
  EXPECT_EQ(fillIn("花费{1}元购买{0}", "a {1}", 6), "花费6元购买a {1}") << "values are not filled in turn";
  EXPECT_THAT(logged(), ElementsAre());
}

TEST_F(FormatTest, LeavesWhatItCannotFill) {
  for (const char* pattern : {"{1}", "{", "{0", "{}", "{a}", "{0:}", "{0:X2}", "{0:D}", "{0:N999999999}",
                              "{-1}", "{0} of {1}", "{{0}}", "{0:D2} "})
    EXPECT_EQ(fillIn(pattern, 1.5f), pattern);
  // One message for each of the 13 patterns. Reading them also clears the log, so the repeated
  // "{1}" below is judged alone.
  EXPECT_EQ(logged().size(), 13u);
  EXPECT_EQ(fillIn("{1}", 1), "{1}");
  EXPECT_THAT(logged(), ElementsAre()) << "once for each text";
}

}  // namespace
