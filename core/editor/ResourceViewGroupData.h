// Files that a tool shows as one, known by the name of the default one.
#pragma once

#include <string>
#include <vector>

class ResourceViewGroupData {
 public:
  int selectIndexInEditor = 0;

  void AddPath(std::string path);  // one that is part of another is there already
  bool HasPath(const std::string& path) const;
  void Clear() { paths.clear(); }
  std::string GetPath(std::size_t index) const;  // empty beyond the last
  void RemoveAt(std::size_t index);
  std::size_t Count() const { return paths.size(); }

  std::string DefaultPath() const;
  void setDefaultPath(std::string path) { defaultPath = std::move(path); }
  std::string PathWithoutExtend() const;
  std::string FileNameWithoutExtend() const;
  std::string ProjectPath() const;  // from "Assets" on
  std::string FileName() const;

  int CompareTo(const ResourceViewGroupData& other) const;  // by file name

 private:
  std::vector<std::string> paths;
  std::string defaultPath;
};
