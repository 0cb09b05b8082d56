// What the game is given, by path below the content folders and without extension: "UI/PausePanel".
//
// A kind of asset derives from `Resource` and says where its files end and how one is read:
//
//   struct Sound : Resource {
//     static constexpr const char* extensions[] = {".wav", ".ogg"};
//     static std::shared_ptr<Sound> read(const AssetFile& file);   // throws what is wrong with it
//   };
//
// Assets are shared and never change. A field `Asset<Sound>` is filled from a path in content.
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
  std::string path;            // as asked for
  std::filesystem::path file;  // on the disk

  std::string text() const;  // throws when it cannot be read
};

struct Resource {
  virtual ~Resource() = default;
  std::string path;  // empty for one made at run time
};

class Resources {
 public:
  // Folders are searched from the last one added to the first.
  static void addFolder(std::filesystem::path folder);
  static void forgetFolders();
  static std::filesystem::path
  ownFolder();  // "content", beside the program or above it; throws when there is none
  static std::filesystem::path builtFolder();  // what the build made of texts in content: beside the program
  static const std::vector<std::filesystem::path>& folders();

  // None, and one log line by path, when it is missing or broken.
  template <class T>
  static Asset<T> load(const std::string& path) {
    auto read = [](const AssetFile& file) -> std::shared_ptr<Resource> { return T::read(file); };
    return std::static_pointer_cast<const T>(loadShared(typeid(T), T::extensions, path, read));
  }
  // Not shared and not remembered: for what is used up by its user.
  template <class T>
  static Asset<T> loadFresh(const std::string& path) {
    auto read = [](const AssetFile& file) -> std::shared_ptr<Resource> { return T::read(file); };
    return std::static_pointer_cast<const T>(readAsset(T::extensions, path, read));
  }
  // Where one lies; none when it is missing.
  template <class T>
  static std::optional<AssetFile> find(const std::string& path) {
    return findFile(path, T::extensions);
  }
  // Every one below a folder, in the order of their names.
  template <class T>
  static std::vector<Asset<T>> loadAll(const std::string& folder) {
    std::vector<Asset<T>> found;
    for (const std::string& path : list(folder, T::extensions))
      if (Asset<T> asset = load<T>(path)) found.push_back(asset);
    return found;
  }

  // Text files (.xml, .txt, .json, .picture) and plain bytes (.bytes); none when missing, without a log line.
  static std::optional<std::string> text(const std::string& path);
  static std::optional<std::string> bytes(const std::string& path);
  static std::vector<std::string> list(const std::string& folder, std::span<const char* const> extensions);

  static void releaseUnused();

 private:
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
    Held& held = *static_cast<Held*>(asset);
    held = path.empty() ? nullptr : Resources::load<T>(path);
    return held || path.empty();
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
      .load = load,
      .path = path};
};
