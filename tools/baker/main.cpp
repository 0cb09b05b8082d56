// Makes what the game would otherwise make in the frame that first needs it:
//
//   asset-baker sprites FOLDER    paints all sprites
//   asset-baker textures FOLDER   paints all textures
//   asset-baker sounds FOLDER     renders all sounds
//
// The files go to FOLDER under the paths of their descriptions.
#include <cstdio>
#include <map>

#include "engine/base/Console.h"
#include "engine/storage/Resources.h"
#include "tools/baker/Baker.h"

namespace {

const std::map<std::string_view, void (*)(const std::filesystem::path&)> kinds{
    {"sprites", Baker::paintSprites}, {"textures", Baker::paintTextures}, {"sounds", Baker::renderSounds}};

}  // namespace

int main(int count, char** words) {
  auto kind = kinds.find(count == 3 ? words[1] : "");
  if (kind == kinds.end()) return std::fputs("asset-baker sprites|textures|sounds FOLDER\n", stderr), 2;
  int errors = 0;
  Console::subscribe([&](const Console::Message& message) {
    if (message.kind <= Console::Kind::Warning) return;
    std::fprintf(stderr, "%s\n", message.text.c_str());
    ++errors;
  });
  try {
    kind->second(std::filesystem::absolute(words[2]));
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    errors = 1;
  }
  return errors ? 1 : 0;
}
