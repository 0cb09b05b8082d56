// Paints the pictures of figures that content/Portraits lists, for icons and panels:
//
//   portrait-painter FOLDER
#include <cstdio>

#include "engine/Engine.h"
#include "engine/base/Console.h"
#include "engine/render/Graphics.h"
#include "engine/storage/Files.h"
#include "engine/storage/FreshFolder.h"
#include "engine/storage/Resources.h"
#include "engine/storage/Xml.h"
#include "tools/portraits/Portrait.h"

namespace fs = std::filesystem;

namespace {

void paint(const Portrait& portrait, const fs::path& folder) {
  Files::write(fs::absolute(folder / (portrait.name + ".png")), portrait.paint()->encodePng());
}

void paintAll(const fs::path& folder) {
  constexpr const char* kLists[] = {".xml"};
  for (const std::string& list : Resources::list("Portraits", kLists)) {
    XmlFile file(list, Resources::text(list).value());
    for (pugi::xml_node element : file.root().children()) {
      // Comments and text between the elements are nodes too.
      if (element.type() != pugi::node_element) continue;
      // A new one for each element, so that a field left out has its default and not the value of
      // the portrait before.
      Portrait portrait;
      XmlReader(file).readFields(Portrait::description, element, &portrait);
      file.attempt(element, [&] { paint(portrait, folder); });
    }
  }
}

}  // namespace

int main(int count, char** words) {
  if (count != 2) return std::fputs("portrait-painter FOLDER\n", stderr), 2;
  int errors = 0;
  // Subscribed before the engine starts, so that errors during the start count too. A message
  // above a warning makes the program return 1 even when nothing is thrown as far as here.
  int listener = Console::subscribe([&](const Console::Message& message) {
    errors += message.kind > Console::Kind::Warning;
  });
  try {
    // Declared before the engine starts, so that the folder still exists when `Engine::stop` runs.
    FreshFolder nobodysData;
    Graphics::samples = 4;  // nobody waits for these pictures
    // With a seed, every build paints the same smoke.
    Engine::start({.display = Display::Hidden, .data = nobodysData.path(), .seed = 1});
    paintAll(words[1]);
    Engine::stop();
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    errors = 1;
  }
  // The listener writes to the local `errors`, so it must be gone before `main` returns.
  Console::unsubscribe(listener);
  return errors ? 1 : 0;
}
