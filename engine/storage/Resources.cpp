/*
 * Finds assets by kind and path in an ordered list of folders, reads them and keeps the shared
 * ones in a map. A shared load asks the map first; on a miss `readAsset` finds the file, calls the
 * reader of the kind and turns an exception into a log line and none. A reader may load other
 * assets, so `readAsset` can run inside itself. All state belongs to the whole program and has no
 * lock, so calls must not overlap between threads.
 */
#include "engine/storage/Resources.h"

#include <fstream>
#include <set>

#include "engine/base/Console.h"

namespace fs = std::filesystem;

namespace {

constexpr const char* kTextExtensions[] = {".xml", ".txt", ".json", ".picture"};
constexpr const char* kByteExtensions[] = {".bytes"};

std::vector<fs::path> searched;
// The kind is part of the key, so one path can stand for assets of two kinds. An entry without an
// asset remembers a failed load.
std::map<std::pair<std::type_index, std::string>, std::shared_ptr<const Resource>> loaded;
std::set<std::string> loading;  // finds two assets that need each other

constexpr std::string_view kPanels = "UI/";
std::optional<std::map<std::string, fs::path>> panelsBelow;  // files in folders below "UI/", by their names

// Some paths come from tables, and a server can replace tables.
bool staysInside(const fs::path& path) {
  // The path is compared part by part: "UI/../a" is refused, but "UI/a..b" is not.
  return !path.empty() && path.is_relative() && std::find(path.begin(), path.end(), "..") == path.end();
}

// Panels may lie in folders of their own, as "UI/hud/PausePanel". They are shown by their names alone.
const std::map<std::string, fs::path>& panels() {
  if (panelsBelow) return *panelsBelow;
  panelsBelow.emplace();
  // Goes from the folder added last to the first. `merge` keeps a name that is already there, so
  // the later folder wins, as in `findFile`. Two files of one name are reported only within the
  // same content folder.
  for (auto folder = searched.rbegin(); folder != searched.rend(); ++folder) {
    std::map<std::string, fs::path> here;
    std::error_code missing;
    for (const auto& entry : fs::recursive_directory_iterator(*folder / kPanels, missing)) {
      if (!entry.is_regular_file() || entry.path().extension() == ".md") continue;
      auto [first, isNew] = here.emplace(entry.path().filename(), entry.path());
      if (!isNew)
        Console::error(
            "two files in \"UI\" have one name: {} and {}", first->second.string(), entry.path().string());
    }
    panelsBelow->merge(here);
  }
  return *panelsBelow;
}

std::optional<fs::path> panelBelow(const std::string& path, std::span<const char* const> extensions) {
  std::string name = path.starts_with(kPanels) ? path.substr(kPanels.size()) : "";
  if (name.empty() || name.find('/') != name.npos) return std::nullopt;
  for (const char* extension : extensions)
    if (auto found = panels().find(name + extension); found != panels().end()) return found->second;
  return std::nullopt;
}

}  // namespace

std::optional<AssetFile> Resources::findFile(
    const std::string& path, std::span<const char* const> extensions) {
  if (!staysInside(path)) return std::nullopt;
  std::error_code noFile;  // such as a name that is too long
  // The folder counts more than the extension: with ".wav" before ".ogg", an .ogg file in a later
  // folder still beats a .wav file in an earlier one.
  for (auto folder = searched.rbegin(); folder != searched.rend(); ++folder)
    for (const char* extension : extensions)
      if (fs::path file = *folder / (path + extension); fs::is_regular_file(file, noFile))
        return AssetFile{path, file};
  auto panel = panelBelow(path, extensions);
  return panel ? std::optional(AssetFile{path, *panel}) : std::nullopt;
}

std::string AssetFile::text() const {
  std::ifstream stream(file, std::ios::binary);
  if (!stream) throw std::runtime_error("cannot read " + file.string());
  return {std::istreambuf_iterator<char>(stream), {}};
}

void Resources::addFolder(fs::path folder) {
  searched.push_back(std::move(folder));
  panelsBelow.reset();
  // The new folder may have a file that was missing.
  std::erase_if(loaded, [](const auto& entry) { return !entry.second; });
}

void Resources::addOwnFolders() {
  // The built folder is added last, so a built file hides the source file of the same path.
  addFolder(ownFolder());
  addFolder(builtFolder());
}

void Resources::forgetFolders() {
  searched.clear();
  panelsBelow.reset();
  loaded.clear();
}

const std::vector<fs::path>& Resources::folders() {
  return searched;
}

fs::path Resources::builtFolder() {
  return fs::read_symlink("/proc/self/exe").parent_path() / "content";
}

fs::path Resources::ownFolder() {
  fs::path program = fs::read_symlink("/proc/self/exe");
  // For /games/one/bin/play, this tries /games/one/bin, /games/one and /games, and takes the first
  // that has content/project.xml. The root itself is not tried.
  for (fs::path folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path())
    if (fs::exists(folder / "content/project.xml")) return folder / "content";
  throw std::runtime_error("there is no folder \"content\" beside " + program.string() + " or above it");
}

std::shared_ptr<Resource> Resources::readAsset(
    std::span<const char* const> extensions, const std::string& path, Read read) {
  try {
    auto file = findFile(path, extensions);
    if (!file) throw std::runtime_error("there is no such file");
    // If A needs B and B needs A, the inner read of A fails here and gives none, instead of going
    // on without end.
    if (!loading.insert(file->file).second) throw std::runtime_error("it needs itself");
    // A shared_ptr calls its deleter even for null, so the file leaves `loading` also when `read`
    // throws. It is made after the insert, so a refused inner read does not erase the entry of the
    // outer one.
    std::shared_ptr<void> end(nullptr, [&](void*) { loading.erase(file->file); });
    std::shared_ptr<Resource> asset = read(*file);
    asset->path = path;
    return asset;
  } catch (const std::exception& error) {
    Console::error("cannot load \"{}\": {}", path, error.what());
    return nullptr;
  }
}

bool Resources::isLoaded(const std::type_info& type, const std::string& path) {
  auto found = loaded.find({std::type_index(type), path});
  // A remembered failure answers false, so `exists` then looks for the file itself and finds a
  // broken one too.
  return found != loaded.end() && found->second;
}

std::shared_ptr<const Resource> Resources::loadShared(
    const std::type_info& type, std::span<const char* const> extensions, const std::string& path, Read read) {
  auto key = std::pair(std::type_index(type), path);
  if (auto found = loaded.find(key); found != loaded.end()) return found->second;
  auto asset = readAsset(extensions, path, read);
  loaded[key] = asset;  // none too, so that a missing file is searched and logged only once
  return asset;
}

std::optional<std::string> Resources::text(const std::string& path) {
  auto file = findFile(path, kTextExtensions);
  return file ? std::optional(file->text()) : std::nullopt;
}

std::optional<std::string> Resources::bytes(const std::string& path) {
  auto file = findFile(path, kByteExtensions);
  return file ? std::optional(file->text()) : std::nullopt;
}

std::vector<std::string> Resources::list(const std::string& folder, std::span<const char* const> extensions) {
  std::set<std::string> found;
  for (const fs::path& top : searched) {
    std::error_code missing;
    for (const auto& entry : fs::recursive_directory_iterator(top / folder, missing)) {
      std::string extension = entry.path().extension();
      bool fits =
          std::any_of(extensions.begin(), extensions.end(), [&](auto one) { return extension == one; });
      if (entry.is_regular_file() && fits)
        found.insert(fs::relative(entry.path(), top).replace_extension().generic_string());
    }
  }
  return {found.begin(), found.end()};
}

void Resources::releaseUnused() {
  // A count of 1 means that only the map holds the asset. Failures have a count of 0 and go too,
  // so their files are searched and logged again at the next load.
  std::erase_if(loaded, [](const auto& entry) { return entry.second.use_count() <= 1; });
}
