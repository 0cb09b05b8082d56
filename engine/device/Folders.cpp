/*
 * Finds the game's content by climbing from the program file, and asks SDL for the player's
 * folder. Both throw instead of returning an empty path.
 */
#include "engine/device/Folders.h"

#include <SDL.h>

#include <stdexcept>

namespace fs = std::filesystem;

fs::path Folders::content() {
  fs::path program = fs::read_symlink("/proc/self/exe");
  // A program in /a/b/bin looks in /a/b/bin, /a/b and /a; the root itself is not searched. The
  // working directory plays no part.
  for (fs::path folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path())
    if (fs::exists(folder / "content/project.xml")) return folder / "content";
  throw std::runtime_error("there is no folder \"content\" beside " + program.string() + " or above it");
}

fs::path Folders::player() {
  std::unique_ptr<char, decltype(&SDL_free)> path(SDL_GetPrefPath(nullptr, "lantern-road"), SDL_free);
  if (!path) throw std::runtime_error("there is no place to keep the player's data");
  return path.get();
}
