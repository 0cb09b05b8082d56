/*
 * Checks how painted characters share texture pages: a character keeps its place between scenes
 * and is painted anew for a larger screen, old pages are given back, and a word stays on one page.
 * fillPage() uses up room on the pages, so that a test decides where the next character can go.
 */
#include "engine/paint/Font.h"

#include "engine/paint/Pages.h"
#include "engine/render/DrawList.h"
#include "engine/render/Mesh.h"
#include "engine/render/Screen.h"
#include "engine/ui/MeshText.h"
#include "tests/support/CanvasTest.h"

namespace {

constexpr int kPage = 2048;

void fillPage(int width, int height) {
  Pages::add(width, height, std::vector<Rgba8>(std::size_t(width) * height));
}

TEST_F(CanvasTest, CharactersArePaintedOnceForEachScreen) {
  Screen::pixels = {1920, 1080};
  step();
  auto place = [] { return Font::ofSize(20).glyph(U'中').picture.area; };
  Rect first = place();
  Object::create("Canvas of the next scene").add<Canvas>();
  step();
  EXPECT_EQ(place(), first);
  Screen::pixels = {2560, 1440};
  step();
  EXPECT_GT(place().width, first.width) << "as sharp as that one is";
}

TEST_F(CanvasTest, CharactersInManySizesDoNotFillTheMemory) {
  // Weak pointers do not keep the pages alive, and ordering by owner still tells them apart once
  // they have expired.
  std::set<std::weak_ptr<const Texture>, std::owner_less<>> pages;
  for (int size = 150; size < 300; ++size) {
    for (char32_t character = U'一'; character < U'一' + 10; ++character)
      pages.insert(Font::ofSize(size).glyph(character).picture.texture);
    step();
  }
  EXPECT_GT(pages.size(), 8u);
  EXPECT_LT(std::ranges::count_if(pages, [](auto& page) { return !page.expired(); }), 6);
}

// "甲" is already on another page. This page has room for two characters, and "乙" takes one of the places.
TEST_F(CanvasTest, AWordInTheWorldIsWholeWhereverItsCharactersArePainted) {
  MeshText& text = Object::create("text").add<MeshText>();
  auto corners = [&](const char* word) {
    text.setText(word);
    DrawList list;
    list.begin({}, 720);
    text.draw(list);
    list.sort();
    // Counts the first batch only. A word spread over two pages would need two batches, and
    // corners would be missing here.
    return list.batches().at(0).mesh->positions().size();
  };
  Font::forgetPictures();
  fillPage(kPage, kPage);
  std::size_t one = corners("甲");
  fillPage(kPage, kPage);
  // This leaves 64 rows of the page, and the next call takes 2048 - 230 = 1818 pixels of their
  // width.
  fillPage(kPage, kPage - 64);
  fillPage(kPage - 230, 20);
  EXPECT_EQ(corners("甲乙"), 2 * one);
}

}  // namespace
