/*
 * Keeps a list of paths and one default path, from which all the names are derived. Apart from
 * AddPath and setDefaultPath, nothing here changes the default.
 */
#include "core/editor/ResourceViewGroupData.h"

#include <filesystem>

#include "engine/base/Console.h"

using Path = std::filesystem::path;

void ResourceViewGroupData::AddPath(std::string path) {
  // Comes before the search, so that "Art\Tree.png" and "Art/Tree.png" count as the same path.
  std::replace(path.begin(), path.end(), '\\', '/');
  if (HasPath(path)) return Console::error("已存在：{}", path);
  // The first path added becomes the default unless one is set.
  if (defaultPath.empty()) defaultPath = path;
  paths.push_back(std::move(path));
}

bool ResourceViewGroupData::HasPath(const std::string& path) const {
  // Looks for a part, not an equal text: "Art/Tree" is found in "Art/Tree.png".
  return std::any_of(paths.begin(), paths.end(), [&](auto& one) { return one.find(path) != one.npos; });
}

std::string ResourceViewGroupData::GetPath(std::size_t index) const {
  return index < paths.size() ? paths[index] : "";
}

void ResourceViewGroupData::RemoveAt(std::size_t index) {
  if (index < paths.size()) paths.erase(paths.begin() + std::ptrdiff_t(index));
}

std::string ResourceViewGroupData::DefaultPath() const {
  if (!defaultPath.empty()) return defaultPath;
  // Without a default, the first path that is not empty stands in.
  auto filled = std::find_if(paths.begin(), paths.end(), [](auto& path) { return !path.empty(); });
  return filled == paths.end() ? "" : *filled;
}

std::string ResourceViewGroupData::PathWithoutExtend() const {
  return Path(DefaultPath()).parent_path().string() + "/" + FileNameWithoutExtend();
}

std::string ResourceViewGroupData::FileNameWithoutExtend() const {
  // Only the last extension goes: "Tree.a.png" gives "Tree.a".
  return Path(DefaultPath()).stem();
}

std::string ResourceViewGroupData::ProjectPath() const {
  std::string path = DefaultPath();
  std::size_t assets = path.find("Assets");
  // "C:/Game/Assets/Tree.png" gives "Assets/Tree.png".
  return assets == path.npos ? path : path.substr(assets);
}

std::string ResourceViewGroupData::FileName() const {
  return Path(DefaultPath()).filename();
}

int ResourceViewGroupData::CompareTo(const ResourceViewGroupData& other) const {
  // Folders and extensions do not count, but upper and lower case do.
  return FileNameWithoutExtend().compare(other.FileNameWithoutExtend());
}
