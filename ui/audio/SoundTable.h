// The sounds of the game by their keys. content/Audios/MusicData.txt lists the clips of each key.
#pragma once

#include <map>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/audio/Sound.h"

class SoundTable {
 public:
  void load();

  // An index beyond the last clip means the last one. None when there is no such key or clip.
  Asset<Sound> clip(std::string_view key, int index) const;

  std::vector<std::string> unusedClips() const;  // the clips below Audios/ that no key names

 private:
  void readLine(const std::string& line);

  std::map<std::string, std::vector<std::string>, std::less<>> m_dictText;  // the names of the clips, by key
  std::unordered_map<std::string, Asset<Sound>> m_dictAudioClip;
};
