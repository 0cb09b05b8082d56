#include "engine/render/Texture.h"

#include <gtest/gtest.h>

namespace {

TEST(TextureTest, PicturesSurviveTheirFiles) {
  auto texture =
      Texture::make(3, 2, {{1, 2, 3, 4}, {5, 6, 7, 8}, {}, {255, 0, 0, 255}, {9, 9, 9, 9}, {0, 0, 0, 1}});
  std::string file = texture->encodePng();
  auto again = Texture::decode(file);
  EXPECT_EQ(again->width(), 3);
  EXPECT_EQ(again->pixels(), texture->pixels());
  EXPECT_THROW(Texture::decode(file.substr(0, file.size() / 2)), std::runtime_error);
  EXPECT_THROW(Texture::decode("\xff\xd8\xff"), std::runtime_error);
  EXPECT_THROW(Texture::decode("GIF89a"), std::runtime_error);
  EXPECT_THROW(texture->write(2, 0, 2, 1, std::vector<Rgba8>(2)), std::out_of_range);
}

}  // namespace
