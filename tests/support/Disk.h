// What is left of the player's files when the game ends in the middle of something.
//
//   Disk disk(player.path());                          // what is there has reached the disk
//   auto files = disk.left(Disk::After::PowerCut);
//   Engine::clear();
//   disk.put(files);                                   // and the game starts again
#pragma once

#include <filesystem>
#include <map>
#include <string>

class Disk {
 public:
  enum class After { Kill, PowerCut };

  explicit Disk(std::filesystem::path folder);
  ~Disk();

  using Files = std::map<std::filesystem::path, std::string>;
  // Now: after a power cut, each file has only what the game has forced onto the disk.
  Files left(After end) const;
  void put(const Files& files) const;  // in place of all that is there

  void forced(int file);  // the system calls this

 private:
  std::filesystem::path m_folder;
  // By the number of the file, which it keeps when it gets another name.
  std::map<unsigned long, std::string> m_forced;
};
