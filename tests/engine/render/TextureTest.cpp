/*
 * Checks that pixels come back unchanged from an encoded picture, that unusable data is refused,
 * and that two pictures can be joined into one.
 */
#include "engine/render/PictureFiles.h"
#include "engine/render/Texture.h"

#include <gtest/gtest.h>

namespace {

TEST(TextureTest, PicturesSurviveTheirFiles) {
  // Nearly transparent pixels are among them, as their colours have to survive exactly too.
  auto texture =
      Texture::make(3, 2, {{1, 2, 3, 4}, {5, 6, 7, 8}, {}, {255, 0, 0, 255}, {9, 9, 9, 9}, {0, 0, 0, 1}});
  std::string file = texture->encodePng();
  auto again = Texture::decode(file);
  EXPECT_EQ(again->width(), 3);
  EXPECT_EQ(again->pixels(), texture->pixels());
  EXPECT_THROW(Texture::decode(file.substr(0, file.size() / 2)), std::runtime_error);
  EXPECT_THROW(Texture::decode("\xff\xd8\xff"), std::runtime_error);
  EXPECT_THROW(Texture::decode("GIF89a"), std::runtime_error);
  // Two pixels from column 2 would need a column 3, but the width is 3.
  EXPECT_THROW(texture->write(2, 0, 2, 1, std::vector<Rgba8>(2)), std::out_of_range);
}

TEST(TextureTest, TwoPicturesStandSideBySideInOneFile) {
  constexpr Rgba8 kRed{255, 0, 0, 255}, kBlue{0, 0, 255, 255}, kNothing{0, 0, 0, 0};
  std::string high = Texture::make(1, 2, {kRed, kBlue})->encodePng(),
              low = Texture::make(1, 1, {kBlue})->encodePng();
  auto joined = Texture::decode(PictureFiles::join(high, low));
  EXPECT_EQ(joined->height(), 2);
  // The right picture is one pixel wide, so it fills the last column. Being lower, it leaves the
  // pixel below it empty.
  int right = joined->width() - 1;
  EXPECT_EQ(joined->pixel(0, 0), kRed);
  EXPECT_EQ(joined->pixel(0, 1), kBlue);
  EXPECT_EQ(joined->pixel(right, 0), kBlue);
  EXPECT_EQ(joined->pixel(right, 1), kNothing);
}

}  // namespace
