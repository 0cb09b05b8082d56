// A group of files that a tool shows as a single entry, under the name of the default file.
#pragma once

#include <string>
#include <vector>

class ResourceViewGroupData {
 public:
  int selectIndexInEditor = 0;

  void AddPath(std::string path);  // a path that is part of another path counts as known
  bool HasPath(const std::string& path) const;
  void Clear() { paths.clear(); }
  std::string GetPath(std::size_t index) const;  // empty when there is no such index
  void RemoveAt(std::size_t index);
  std::size_t Count() const { return paths.size(); }

  std::string DefaultPath() const;
  void setDefaultPath(std::string path) { defaultPath = std::move(path); }
  std::string PathWithoutExtend() const;
  std::string FileNameWithoutExtend() const;
  std::string ProjectPath() const;  // the part of the path that begins with "Assets"
  std::string FileName() const;

  int CompareTo(const ResourceViewGroupData& other) const;  // compares the file names

 private:
  std::vector<std::string> paths;
  std::string defaultPath;
};
