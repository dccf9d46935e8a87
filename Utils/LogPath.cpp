#include "Utils/LogPath.h"

#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <climits>
#include <sstream>

namespace KTTools {
namespace {

void ToForwardSlashes(std::string& text)
{
    std::replace(text.begin(), text.end(), '\\', '/');
}

LogPath SplitLogPath(std::string path, const std::string& moduleDirectory)
{
    ToForwardSlashes(path);
    size_t slash = path.rfind('/');
    if (slash == std::string::npos) return {moduleDirectory + "/", path};
    return {path.substr(0, slash), path.substr(slash + 1)};
}

LogPath UseFallbackLogDirectory(const std::string& moduleDirectory)
{
    LogPath place{moduleDirectory + "/Log/", "MyLog.log"};
    mkdir(place.directory.c_str(), 0755);
    return place;
}

}  // namespace

LogPath SetupLogPath(std::string path, const std::string& moduleDirectory)
{
    LogPath place = SplitLogPath(path, moduleDirectory);
    if (!path.starts_with('/') && !moduleDirectory.empty())
        place.directory = ResolveRelativeDirectory(place.directory, moduleDirectory);
    if (!MakeDirectories(place.directory)) return UseFallbackLogDirectory(moduleDirectory);
    if (!place.directory.ends_with('/')) place.directory += '/';
    return place;
}

std::string GetModuleDirectory()
{
    char path[PATH_MAX];
    ssize_t length = readlink("/proc/self/exe", path, sizeof(path));
    std::string text(path, std::max<ssize_t>(length, 0));
    return text.substr(0, std::min(text.rfind('/'), text.size()));
}

std::string ResolveRelativeDirectory(const std::string& relative, const std::string& base)
{
    if (relative.starts_with('/')) return base + "/";
    std::string result = base;
    std::istringstream components(relative);
    for (std::string component; std::getline(components, component, '/');) {
        if (component.empty() || component == ".") continue;
        if (component != "..") {
            result += "/" + component;
        } else if (result.empty() || result.size() == 2) {
            return base + "/Log/";  // above the root
        } else {
            result.resize(std::min(result.rfind('/'), result.size()));
        }
    }
    return result + "/";
}

bool MakeDirectories(std::string path)
{
    ToForwardSlashes(path);
    if (access(path.c_str(), F_OK) == 0) return true;
    if (!path.ends_with('/')) path += '/';
    for (size_t slash = path.find('/', 1); slash != std::string::npos; slash = path.find('/', slash + 1)) {
        std::string directory = path.substr(0, slash);
        if (access(directory.c_str(), F_OK) == 0 || errno != ENOENT) continue;
        if (mkdir(directory.c_str(), 0755) != 0 && errno != EEXIST) return false;
    }
    return true;
}

}  // namespace KTTools
