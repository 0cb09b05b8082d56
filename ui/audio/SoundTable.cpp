/*
 * Builds two maps, clips by name and clip names by key, and joins them when a sound is asked for.
 * `load` must fill the clips before it reads the text, because each line is checked against them.
 * Faulty content is reported on the console, and a lookup that fails returns null.
 */
#include "ui/audio/SoundTable.h"

#include <algorithm>

#include "engine/base/Console.h"
#include "engine/base/Utf8.h"

namespace {

constexpr const char* kFolder = "Audios";
constexpr const char* kTable = "Audios/MusicData";

}  // namespace

void SoundTable::load() {
  m_dictText.clear();
  m_dictAudioClip.clear();
  for (const Asset<Sound>& clip : Resources::loadAll<Sound>(kFolder))
    if (!m_dictAudioClip.emplace(clip->name(), clip).second)
      Console::warning("{} has two sounds with the name \"{}\"; the first one counts", kFolder, clip->name());
  std::string text = Resources::text(kTable).value_or("");
  // With Windows line ends the last clip name of a line would otherwise keep a '\r' and never
  // match.
  std::erase(text, '\r');
  for (const std::string& line : split(text, '\n')) readLine(line);
}

// "key:clip|clip"
void SoundTable::readLine(const std::string& line) {
  if (line.empty()) return;
  std::vector<std::string> parts = split(line, ':');
  if (parts.size() < 2) return Console::warning("{} has a line without a colon: \"{}\"", kTable, line);
  std::vector<std::string> clips = split(parts[1], '|');
  for (const std::string& clip : clips)
    if (!clip.empty() && !m_dictAudioClip.contains(clip))
      Console::warning("{} names the clip \"{}\", which is missing", kTable, clip);
  if (!m_dictText.emplace(parts[0], std::move(clips)).second)
    Console::warning("{} has the key \"{}\" twice; the first one counts", kTable, parts[0]);
}

Asset<Sound> SoundTable::clip(std::string_view key, int index) const {
  auto names = m_dictText.find(key);
  if (names == m_dictText.end()) {
    Console::error("{} has no line for the key \"{}\"", kTable, key);
    return nullptr;
  }
  if (index < 0 || names->second.empty()) return nullptr;
  // With two clips, index 5 becomes min(5, 1) = 1, the last one. The check above is needed first:
  // a negative index would turn into a huge unsigned number, and `size() - 1` would wrap around
  // for an empty list.
  auto clip = m_dictAudioClip.find(names->second[std::min<std::size_t>(index, names->second.size() - 1)]);
  return clip == m_dictAudioClip.end() ? nullptr : clip->second;
}

std::vector<std::string> SoundTable::unusedClips() const {
  std::vector<std::string> unused;
  for (const auto& [name, clip] : m_dictAudioClip) {
    bool isUsed = std::ranges::any_of(m_dictText, [&, &name = name](const auto& key) {
      return std::ranges::find(key.second, name) != key.second.end();
    });
    if (!isUsed) unused.push_back(name);
  }
  return unused;
}
