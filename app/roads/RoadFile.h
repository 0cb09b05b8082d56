// The text of a road in content. Only what has changed is written, in its place; the next build compiles it.
#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <vector>

class Segment;

class RoadFile {
 public:
  static std::vector<std::string> all();  // the names of all roads

  explicit RoadFile(const std::string& name);  // throws when it cannot be read

  const std::string& name() const { return m_name; }
  // A new one for each caller, with its sets of scenery as they are written.
  std::shared_ptr<Segment> read() const;
  // Answers whether there was anything to write. Throws, and the file stays as it was, when the disk is full, when another
  // program has changed the file, or when the build could not read the road.
  bool save(const std::shared_ptr<Segment>& road);

 private:
  std::string m_name, m_text;
  std::filesystem::path m_file;
};
