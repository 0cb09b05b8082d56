// The player's files on this device. Relative paths start at the player's folder.
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Files {

using Path = std::filesystem::path;

const Path& folder();  // the player's folder: the usual one of the system, or that of `useFolder`
void useFolder(const Path& folder);  // creates it if necessary
bool areKept();                      // false when this game works on a copy that is deleted at its end

// True for the name of a file without a folder: not empty, no separator, no "..". Names from tables, servers and
// messages must pass this test before they become part of a path.
bool isPlainName(std::string_view name);

bool exists(const Path& file);
std::optional<std::string> read(const Path& file);  // none for a file that is missing or unreadable
std::vector<std::string> list(const Path& folder);  // the names of its files, sorted

// These two throw when the disk is full or the device refuses for another reason. They create missing folders. Even
// if the power fails in between, the file has either its whole old content or its whole new one.
void write(const Path& file, std::string_view bytes);
void move(const Path& from, const Path& to);  // replaces a file of that name

void append(const Path& file, std::string_view bytes);  // for logs: a power failure may cut off the end
bool remove(const Path& file);                          // false when there was no such file

}  // namespace Files
