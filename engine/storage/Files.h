// Files of the player: what the game keeps on the device. A relative path is below the persistent folder.
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Files {

using Path = std::filesystem::path;

const Path& folder();                // where the system keeps such things, unless told otherwise
void useFolder(const Path& folder);  // made when missing
bool areKept();                      // false when the folder cannot be had: then they end with the game

// What comes from a table, a server or a message becomes part of a path only if it names a file and nothing
// else: not empty, no separator, no "..".
bool isPlainName(std::string_view name);

bool exists(const Path& file);
std::optional<std::string> read(const Path& file);  // none when it is missing or cannot be read
std::vector<std::string> list(const Path& folder);  // names of the files in it, sorted

// These throw when the device refuses, a full disk included. Missing folders are made. Whenever the process
// ends or the power fails, the file holds either all of the old or all of the new.
void write(const Path& file, std::string_view bytes);
void move(const Path& from, const Path& to);  // replaces what is there

void append(const Path& file, std::string_view bytes);  // for logs: may be cut off
bool remove(const Path& file);                          // false when there was none

}  // namespace Files
