/*
 * Lays out copies of one cell, each with another sprite. show() only adds to what is there, so the
 * word `sprites` can call it for several atlases and take a single picture of them all.
 */
#include "app/figures/SpriteShelf.h"

#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"

const Class SpriteShelf::description =
    Class::of<SpriteShelf>("SpriteShelf").field("cell", &SpriteShelf::cell);

namespace {

const PlayCommand sprites("sprites", [](PlayLine& line) {
  // Only peeks, so that the loop below still reads this first name as an atlas.
  std::string picture = line.peek();
  Ref<SpriteShelf> shelf = Scene::get<SpriteShelf>();
  for (const Ref<Object>& old : shelf->object().children()) old->destroyNow();
  while (!line.isAtEnd()) shelf->show(line.word());
  ScriptHand::passFrame();
  ScriptHand::takePicture(picture);
});

}  // namespace

void SpriteShelf::show(const std::string& name) {
  auto atlas = Resources::load<SpriteAtlas>(fmt::format("{}/{}", SpriteAtlas::folder, name));
  // Ends the whole word, so no picture is taken when one of the atlases is missing.
  if (!atlas) throw std::runtime_error("there is no atlas \"" + name + "\"");
  for (const auto& sprite : atlas->sprites) {
    Object& shown = cell->object().copy(&object());
    shown.get<Image>()->setSprite(sprite);
    shown.setActive(true);
  }
}
