// Makes what the game would otherwise make in the frame that first needs it:
//
//   asset-baker sprites FOLDER    paints all sprites
//   asset-baker sounds FOLDER     renders all sounds
//
// The files go to FOLDER under the paths of their descriptions.
#include <cstdio>

#include "engine/base/Console.h"
#include "engine/storage/Resources.h"
#include "tools/baker/Baker.h"

int main(int count, char** words) {
  std::string_view kind = count == 3 ? words[1] : "";
  if (kind != "sprites" && kind != "sounds")
    return std::fputs("asset-baker sprites|sounds FOLDER\n", stderr), 2;
  int errors = 0;
  Console::subscribe([&](const Console::Message& message) {
    if (message.kind <= Console::Kind::Warning) return;
    std::fprintf(stderr, "%s\n", message.text.c_str());
    ++errors;
  });
  try {
    std::filesystem::path folder = std::filesystem::absolute(words[2]);
    kind == "sprites" ? Baker::paintSprites(folder) : Baker::renderSounds(folder);
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    errors = 1;
  }
  return errors ? 1 : 0;
}
