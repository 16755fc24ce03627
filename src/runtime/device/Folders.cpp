/*
 * Works out where this player's files go and makes each folder as it is asked for. A folder given
 * to Use comes before the XDG variables, and those before the usual place under the home folder.
 * Nothing is remembered between calls but that choice, so Use affects only later ones.
 */
#include "runtime/device/Folders.h"

#include <pwd.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>

#include "runtime/base/Error.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"

namespace {
std::string chosenFolder;

std::string Home() {
    if (const char* home = std::getenv("HOME"); home && *home == '/') return home;
    const passwd* user = getpwuid(getuid());
    return user && user->pw_dir ? user->pw_dir : "/tmp";
}

// With nothing chosen or set and HOME at /home/me, Config gives /home/me/.config/rexball. After
// Use("/tmp/x"), Data and Config share /tmp/x, and Cache is /tmp/x/cache. A variable without an
// absolute path is ignored.
std::string Folder(const char* variable, const char* usual, const char* withinChosen) {
    const char* set = std::getenv(variable);
    std::string path = !chosenFolder.empty() ? chosenFolder + withinChosen
                       : set && *set == '/'  ? std::string(set) + "/rexball"
                                             : Home() + usual + "/rexball";
    try {
        Files::MakeFolder(path);
    } catch (const Error& error) {
        Log::Error(error.what());  // whoever writes there will say what is lost by it
    }
    return path;
}
}  // namespace

void Folders::Use(std::string folder) {
    // Made absolute at once, so a later change of the working directory doesn't move it.
    chosenFolder = folder.empty() ? folder : std::filesystem::absolute(folder).lexically_normal().string();
}

std::string Folders::Data() { return Folder("XDG_DATA_HOME", "/.local/share", ""); }
std::string Folders::Config() { return Folder("XDG_CONFIG_HOME", "/.config", ""); }
std::string Folders::Cache() { return Folder("XDG_CACHE_HOME", "/.cache", "/cache"); }
