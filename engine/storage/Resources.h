// Loads the files of the content folders. A path begins at such a folder and has no extension: "UI/PausePanel".
//
// Each kind of asset derives from `Resource`. It names the extensions of its files and reads one of them:
//
//   struct Sound : Resource {
//     static constexpr const char* extensions[] = {".wav", ".ogg"};
//     static std::shared_ptr<Sound> read(const AssetFile& file);   // throws when the file is broken
//   };
//
// All users of a file share one asset, which never changes. In content, a path fills a field of type `Asset<Sound>`.
#pragma once

#include <filesystem>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <typeindex>
#include <vector>

#include "engine/base/Asset.h"
#include "engine/base/Type.h"

struct AssetFile {
  std::string path;            // in content, without extension
  std::filesystem::path file;  // on the disk

  std::string text() const;  // throws when the file cannot be read
};

struct Resource {
  virtual ~Resource() = default;
  std::string path;  // empty when code has made the asset
};

class Resources {
 public:
  // A file is searched in the folder that was added last, then in the one before it, and so on.
  static void addFolder(std::filesystem::path folder);
  static void addOwnFolders();  // of the game, and of what the build has made from it
  static void forgetFolders();
  static std::filesystem::path ownFolder();    // "content", near the program; throws when there is none
  static std::filesystem::path builtFolder();  // files that the build has made from content
  static const std::vector<std::filesystem::path>& folders();

  // Answers none when the file is missing or broken, and logs it once.
  template <class T>
  static Asset<T> load(const std::string& path) {
    auto read = [](const AssetFile& file) -> std::shared_ptr<Resource> { return T::read(file); };
    return std::static_pointer_cast<const T>(loadShared(typeid(T), T::extensions, path, read));
  }
  // Reads the file again for each caller, who may then change the asset.
  template <class T>
  static Asset<T> loadFresh(const std::string& path) {
    auto read = [](const AssetFile& file) -> std::shared_ptr<Resource> { return T::read(file); };
    return std::static_pointer_cast<const T>(readAsset(T::extensions, path, read));
  }
  // Logs nothing, so that the caller can say where the missing file is needed.
  template <class T>
  static bool exists(const std::string& path) {
    return isLoaded(typeid(T), path) || find<T>(path);
  }
  // The file of an asset; none when it is missing.
  template <class T>
  static std::optional<AssetFile> find(const std::string& path) {
    return findFile(path, T::extensions);
  }
  // All assets of this kind in a folder and its subfolders, sorted by name.
  template <class T>
  static std::vector<Asset<T>> loadAll(const std::string& folder) {
    std::vector<Asset<T>> found;
    for (const std::string& path : list(folder, T::extensions))
      if (Asset<T> asset = load<T>(path)) found.push_back(asset);
    return found;
  }

  // The content of a text file (.xml, .txt, .json, .picture) or of a .bytes file. A missing file is not logged.
  static std::optional<std::string> text(const std::string& path);
  static std::optional<std::string> bytes(const std::string& path);
  static std::vector<std::string> list(const std::string& folder, std::span<const char* const> extensions);

  static void releaseUnused();

 private:
  static bool isLoaded(const std::type_info& type, const std::string& path);
  static std::optional<AssetFile> findFile(const std::string& path, std::span<const char* const> extensions);
  using Read = std::shared_ptr<Resource> (*)(const AssetFile&);
  static std::shared_ptr<Resource> readAsset(
      std::span<const char* const> extensions, const std::string& path, Read read);
  static std::shared_ptr<const Resource> loadShared(
      const std::type_info& type, std::span<const char* const> extensions, const std::string& path,
      Read read);
};

template <class T>
struct TypeOf<Asset<T>> {
  using Held = Asset<T>;
  static bool load(void* asset, const std::string& path) {
    bool exists = !path.empty() && Resources::exists<T>(path);
    *static_cast<Held*>(asset) = exists ? Resources::load<T>(path) : nullptr;
    return exists || path.empty();
  }
  static std::string path(const void* asset) {
    const Held& held = *static_cast<const Held*>(asset);
    return held ? held->path : std::string();
  }

  static constexpr Type type{
      .kind = Type::Kind::Asset,
      .name = "asset",
      .make = types::make<Held>,
      .assign = types::assign<Held>,
      .equal = types::equal<Held>,
      .targetClass = &typeid(T),
      .load = load,
      .path = path};
};
