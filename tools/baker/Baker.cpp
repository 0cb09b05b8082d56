/*
 * Turns the descriptions of sprites, textures and sounds into PNG, XML and WAV files below a given
 * folder. Each entry point first deletes its old output, then adds the content folders, loads
 * everything of its kind and writes it. Sprites take one forked process for each atlas, where
 * paint() writes the pictures and then their description, and the parent judges success by the
 * exit statuses.
 */
#include "tools/baker/Baker.h"

#include <sys/wait.h>
#include <unistd.h>

#include <sstream>

#include "engine/audio/Sound.h"
#include "engine/audio/WaveFile.h"
#include "engine/paint/Sprite.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "engine/storage/Xml.h"

namespace fs = std::filesystem;

namespace {

constexpr const char* kPictures = "Sprites";

std::shared_ptr<Texture> cutOut(const Picture& picture) {
  Vec2 whole(picture.texture->width(), picture.texture->height());
  // The area is given in shares of the texture: 0.25 of a width of 256 starts at pixel 64.
  // Rounding matters because a product such as 63.99999 would otherwise be cut to 63.
  Vec2 first = glm::round(Vec2(picture.area.x, picture.area.y) * whole);
  Vec2 size = glm::round(Vec2(picture.area.width, picture.area.height) * whole);
  std::vector<Rgba8> pixels;
  for (int y = 0; y < int(size.y); ++y)
    for (int x = 0; x < int(size.x); ++x)
      pixels.push_back(picture.texture->pixel(int(first.x) + x, int(first.y) + y));
  return Texture::make(int(size.x), int(size.y), std::move(pixels));
}

// Separates the values by single spaces, so 0.5 and 2.25 become "0.5 2.25". The format is the
// shortest that reads back as the same float.
std::string numbers(std::initializer_list<float> values) {
  std::string text;
  for (float value : values) text += (text.empty() ? "" : " ") + fmt::format("{}", value);
  return text;
}

void describe(const Sprite& sprite, const std::string& painted, pugi::xml_node element) {
  auto set = [&](const char* name, const std::string& value) {
    element.append_attribute(name) = value.c_str();
  };
  set("name", sprite.name);
  set("size", numbers({sprite.size.x, sprite.size.y}));
  set("pivot", numbers({sprite.pivot.x, sprite.pivot.y}));
  set("border", numbers({sprite.border.x, sprite.border.y, sprite.border.z, sprite.border.w}));
  set("painted", painted);
}

void paint(const SpriteAtlas& atlas, const fs::path& folder) {
  pugi::xml_document file;
  pugi::xml_node root = file.append_child("atlas");
  root.append_attribute("name") = atlas.name.c_str();
  for (const Asset<Sprite>& sprite : atlas.sprites) {
    // For a sprite "coin" in an atlas "shop" this is "Sprites/shop/coin". The description keeps it
    // without the extension, which only the file gets. Names must be unique within an atlas, or
    // one picture replaces another.
    std::string painted = fmt::format("{}/{}/{}", kPictures, atlas.name, sprite->name);
    Files::write(folder / (painted + ".png"), cutOut(sprite->picture())->encodePng());
    describe(*sprite, painted, root.append_child("sprite"));
  }
  std::ostringstream text;
  file.save(text, "  ");
  Files::write(folder / (atlas.path + ".sprites"), text.str());
}

// The descriptions, and the portraits that sprites show.
void useContent() {
  Resources::addOwnFolders();
}

}  // namespace

void Baker::paintSprites(const fs::path& folder) {
  fs::remove_all(folder / SpriteAtlas::folder);
  fs::remove_all(folder / kPictures);
  useContent();
  // Each atlas has a process of its own, because a build waits for them.
  std::vector<pid_t> painters;
  // The atlases are loaded once, before the first fork, so each child inherits them.
  for (const Asset<SpriteAtlas>& atlas : Resources::loadAll<SpriteAtlas>(SpriteAtlas::folder)) {
    pid_t painter = fork();
    if (painter < 0) throw std::system_error(errno, std::generic_category(), "cannot paint side by side");
    // The child leaves through the caller like a normal run, so an exception in paint() ends in
    // the caller's error handling. It must not go on with the loop, or it would fork painters of
    // its own.
    if (painter == 0) return paint(*atlas, folder);
    painters.push_back(painter);
  }
  bool isDone = true;
  for (pid_t painter : painters) {
    int status = 0;
    // `&=` evaluates its right side even after a failure, so every child is waited for. A status
    // of 0 means a normal exit with code 0, not a signal.
    isDone &= waitpid(painter, &status, 0) == painter && status == 0;
  }
  if (!isDone) throw std::runtime_error("not all sprites are painted");
}

void Baker::paintTextures(const fs::path& folder) {
  fs::remove_all(folder / "Textures");
  useContent();
  for (const Asset<Texture>& texture : Resources::loadAll<Texture>("Textures"))
    Files::write(folder / (texture->path + ".png"), texture->encodePng());
}

void Baker::renderSounds(const fs::path& folder) {
  fs::remove_all(folder / "Audios");
  useContent();
  for (const Asset<Sound>& sound : Resources::loadAll<Sound>("Audios"))
    Files::write(folder / (sound->path + ".wav"), WaveFile::encode(sound->samples(), Sound::kRate));
}
