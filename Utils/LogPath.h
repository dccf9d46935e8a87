// Where the log file goes.
#pragma once

#include <string>

namespace KTTools {

struct LogPath
{
    std::string directory;  // ends in '/'
    std::string name;
};

// Relative paths start at the module directory, not at the working directory. Makes missing directories; when that
// fails, the place is Log/MyLog.log there.
LogPath SetupLogPath(std::string path, const std::string& moduleDirectory);

std::string GetModuleDirectory();  // of the running executable; empty when unknown
std::string ResolveRelativeDirectory(const std::string& relative, const std::string& base);
bool MakeDirectories(std::string path);

}  // namespace KTTools
