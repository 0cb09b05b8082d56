#include "app/players/WhatIf.h"

#include <fcntl.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <system_error>

#include "engine/storage/Files.h"
#include "engine/storage/FreshFolder.h"
#include "engine/storage/Preferences.h"

extern "C" void __gcov_dump() __attribute__((weak));  // only there when calls are counted

namespace {

[[noreturn]] void refuse(const char* what) {
  throw std::system_error(errno, std::generic_category(), what);
}

// A copy of the game, as this one sees it.
struct Copy {
  pid_t process = 0;
  int told = -1;  // where its text can be read
};

// All copies share the place at which an open file is read next: letters came out wrong when two of them read the font.
void openFilesAgain() {
  std::vector<int> open;
  for (const auto& entry : std::filesystem::directory_iterator("/proc/self/fd"))
    if (entry.is_regular_file()) open.push_back(std::stoi(entry.path().filename()));
  for (int file : open) {
    if ((fcntl(file, F_GETFL) & O_ACCMODE) != O_RDONLY) continue;
    int own = ::open(fmt::format("/proc/self/fd/{}", file).c_str(), O_RDONLY);
    if (own < 0) continue;
    lseek(own, lseek(file, 0, SEEK_CUR), SEEK_SET);
    dup2(own, file);
    close(own);
  }
}

// When the game is killed, nobody is left who listens to its copies.
void endWithTheGame(pid_t game) {
  prctl(PR_SET_PDEATHSIG, SIGKILL);
  if (getppid() != game) _exit(1);
}

bool playWay(const WhatIf::Way& way, std::string& told) {
  openFilesAgain();
  FreshFolder folder;
  std::filesystem::copy(Files::folder(), folder.path(), std::filesystem::copy_options::recursive);
  Preferences::leaveFile();
  Files::useFolder(folder.path());
  try {
    told = way();
    return true;
  } catch (const std::exception& error) {
    told = error.what();
    return false;
  }
}

// The copy ends here, without closing what belongs to the game.
[[noreturn]] void playToEnd(const WhatIf::Way& way, int teller) {
  std::string told;
  bool isDone = playWay(way, told);
  for (std::string_view rest = told; !rest.empty();) {
    ssize_t written = TEMP_FAILURE_RETRY(write(teller, rest.data(), rest.size()));
    if (written < 0) _exit(1);
    rest.remove_prefix(written);
  }
  if (__gcov_dump) __gcov_dump();
  _exit(isDone ? 0 : 1);
}

Copy begin(const WhatIf::Way& way) {
  int pipe[2];
  if (::pipe(pipe) != 0) refuse("no copy can tell what it sees");
  pid_t game = getpid(), process = fork();
  if (process < 0) refuse("the game cannot be copied");
  if (process == 0) {
    endWithTheGame(game);
    playToEnd(way, pipe[1]);
  }
  close(pipe[1]);
  return {process, pipe[0]};
}

// Answers whether all went well; else the text says what did not. A signal that asks the game to end has to wait for it.
bool end(const Copy& copy, std::string& told) {
  char part[4096];
  for (ssize_t size; (size = TEMP_FAILURE_RETRY(read(copy.told, part, sizeof part))) > 0;)
    told.append(part, size);
  close(copy.told);
  int status = 0;
  TEMP_FAILURE_RETRY(waitpid(copy.process, &status, 0));
  if (WIFSIGNALED(status)) told = fmt::format("the game crashes: {}", strsignal(WTERMSIG(status)));
  if (status != 0 && told.empty()) told = fmt::format("the game crashes with status {}", WEXITSTATUS(status));
  return status == 0;
}

}  // namespace

std::vector<std::string> WhatIf::play(const std::vector<Way>& ways) {
  std::vector<Copy> copies;
  for (const Way& way : ways) copies.push_back(begin(way));
  std::vector<std::string> told(ways.size());
  std::string failure;
  for (std::size_t i = 0; i < copies.size(); ++i)
    if (!end(copies[i], told[i])) failure = told[i];
  if (!failure.empty()) throw std::runtime_error(failure);
  return told;
}
