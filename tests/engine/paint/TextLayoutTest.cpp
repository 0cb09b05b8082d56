/*
 * Lays out short texts and checks where lines break, which characters remain, how colour tags act,
 * and how size and alignment are worked out. Widths are taken from the font itself, so the tests
 * do not depend on its exact measures. TextLayout::make() returns the placed characters together
 * with the size and top of the whole, and linesOf() puts lines together again from their heights.
 */
#include "engine/paint/TextLayout.h"

#include <gmock/gmock.h>

#include "engine/base/Utf8.h"
#include "engine/paint/Font.h"

namespace {

using testing::ElementsAre;

constexpr int kFontSize = 20;

// The lines of a text when a line has room for so many Chinese characters.
std::vector<std::string> linesOf(std::string_view text, float characters) {
  Font& font = Font::ofSize(kFontSize);
  // Chinese characters share one width here, so the limit can be given as their number. The height
  // of 0 sets no limit.
  float width = characters * font.advance(U'中');
  std::vector<std::string> lines;
  float height = 0;
  for (const auto& one : TextLayout::make(text, font, {width, 0}, {}).characters) {
    // A new height means a new line. Lines without characters, and spaces, which are not among the
    // placed characters, therefore do not show in the result.
    if (lines.empty() || one.position.y != height) lines.emplace_back();
    height = one.position.y;
    lines.back() += toUtf8(std::u16string(1, static_cast<char16_t>(one.character)));
  }
  return lines;
}

TEST(TextLayoutTest, BreaksLinesAsTheyAreRead) {
  EXPECT_THAT(linesOf("击退所有来犯的敌人", 5), ElementsAre("击退所有来", "犯的敌人"));
  // The comma would be the sixth character. It may not start a line, so the character before it
  // moves down with it.
  EXPECT_THAT(linesOf("击退所有人，前进", 5), ElementsAre("击退所有", "人，前进"))
      << "no line starts with a comma";
  // The opening mark would still fit as the fifth character, but goes down to the word it opens.
  EXPECT_THAT(linesOf("他说的是《勇者》", 5), ElementsAre("他说的是", "《勇者》"))
      << "or ends with an opening mark";
  EXPECT_THAT(linesOf("one two three", 4), ElementsAre("onetwo", "three")) << "words stay whole";
  EXPECT_THAT(linesOf("abcdefghijklmnop", 4).size(), testing::Ge(2u)) << "but for one that is too long";
  EXPECT_THAT(linesOf("第一行\n\n第三行", 9), ElementsAre("第一行", "第三行"));
}

TEST(TextLayoutTest, ColourTagsColourAndTakeNoRoom) {
  Font& font = Font::ofSize(kFontSize);
  // Colours are nested: [-] returns to the colour before, so d is red again and e has none. [x] is
  // no tag and stays as three characters.
  TextLayout tagged = TextLayout::make("a[ff0000]b[00ff00]c[-]d[-]e[x]", font, Vec2(0), {});
  std::vector<std::optional<Rgba>> colours;
  for (const auto& one : tagged.characters) colours.push_back(one.colour);
  Rgba red{1, 0, 0, 1}, green{0, 1, 0, 1};
  EXPECT_THAT(
      colours,
      ElementsAre(std::nullopt, red, green, red, std::nullopt, std::nullopt, std::nullopt, std::nullopt))
      << "what is no tag is text";
  EXPECT_EQ(TextLayout::make("[ff0000]战斗[-]", font, Vec2(0), {}).size,
            TextLayout::make("战斗", font, Vec2(0), {}).size);
}

// Names of players contain such characters.
TEST(TextLayoutTest, ALiteralTextShowsItsTags) {
  Font& font = Font::ofSize(kFontSize);
  EXPECT_EQ(TextLayout::make("[ff0000]", font, Vec2(0), {}).characters.size(), 0u);
  // The eight characters of the tag itself are now placed as text.
  EXPECT_EQ(TextLayout::make("[ff0000]", font, Vec2(0), {.isLiteral = true}).characters.size(), 8u);
}

TEST(TextLayoutTest, WhatTheFontDoesNotHaveTakesNoRoom) {
  auto widthOf = [](const char* text) {
    return TextLayout::make(text, Font::ofSize(kFontSize), Vec2(0), {}).size.x;
  };
  // The line feed still breaks the line, so the width is that of the wider letter; the other
  // control characters add nothing.
  EXPECT_EQ(widthOf("a\x01\x1b\x7f\u0085\ufe0f\r\nb"), std::max(widthOf("a"), widthOf("b")));
  EXPECT_EQ(widthOf("勇😀者❤️"), widthOf("勇者"));
  // A tab is the exception among control characters and does take room.
  EXPECT_GT(widthOf("a\tb"), widthOf("ab"));
}

TEST(TextLayoutTest, TheBestSizeIsTheLargestThatFits) {
  Vec2 box(200, 40);
  int size = TextLayout::bestSize("开始战斗吧勇者", box, {}, 10, 60);
  auto fits = [&](int one) {
    Vec2 needed = TextLayout::make("开始战斗吧勇者", Font::ofSize(one), box, {}).size;
    return needed.x <= box.x && needed.y <= box.y;
  };
  EXPECT_TRUE(fits(size));
  // The next size must fail, otherwise a size that is merely small enough would pass.
  EXPECT_FALSE(fits(size + 1));
  // Where not even the smallest size fits, that size is returned all the same.
  EXPECT_EQ(TextLayout::bestSize("好", {1, 1}, {}, 10, 60), 10);
}

TEST(TextLayoutTest, StandsWhereItIsAligned) {
  Font& font = Font::ofSize(kFontSize);
  Vec2 box(300, 100);
  struct {
    Anchor align;
    // Counted from the middle of the box with y upwards: a box of 300 × 100 has its upper left
    // corner at (-150, 50). The top at the bottom edge is one line height above -50.
    float left, top;
  } cases[] = {{Anchor::TopLeft, -150, 50},
               {Anchor::Center, -font.advance(U'中') / 2, font.lineHeight() / 2},
               {Anchor::BottomRight, 150 - font.advance(U'中'), -50 + font.lineHeight()}};
  for (auto& one : cases) {
    TextLayout layout = TextLayout::make("中", font, box, {.align = one.align});
    // The tolerance allows for a position rounded to a whole pixel.
    EXPECT_NEAR(layout.characters[0].position.x, one.left, 0.51f) << nameOf(one.align);
    EXPECT_NEAR(layout.top, one.top, 0.51f) << nameOf(one.align);
  }
}

}  // namespace
