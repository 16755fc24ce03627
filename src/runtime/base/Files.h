#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// Whole files. What can't be done throws an Error that names the file and the reason.
namespace Files {
bool Exists(const std::string& path);
// None where there is no such file. One that is larger than most bytes is refused.
std::optional<std::string> Read(const std::string& path, size_t most = SIZE_MAX);
// Whoever reads it, even after a power cut, finds the old content or the new, never a part. Only the owner may read it.
void Write(const std::string& path, std::string_view content);
// The same for what comes piece by piece. Until Finish it lies in a file of its own, which goes when it isn't finished.
class Writer {
public:
    explicit Writer(const std::string& path);
    Writer(const Writer&) = delete;
    ~Writer();
    void Append(std::string_view content);
    const std::string& unfinished() const { return fresh; }  // where it lies so far
    void Finish();

private:
    std::string path, fresh;
    int file;
};
// Writes at the end of a file, which stays open meanwhile.
class Appender {
public:
    explicit Appender(const std::string& path);
    Appender(const Appender&) = delete;
    ~Appender();
    void Append(std::string_view content);  // all of it or nothing. It may be lost in a power cut

private:
    std::string path;
    int file;
};
// Makes the folder and those above it, for its owner only.
void MakeFolder(const std::string& path);
// Moves a damaged file out of the way, to "NAME.damaged" or "NAME.damaged-2", and answers where to.
std::string KeepAside(const std::string& path);

// The place of a name that came from outside (a table, a server, an archive): always inside the folder. None for names
// that lead out of it or are no names at all.
std::optional<std::string> Inside(const std::string& folder, std::string_view name);
}  // namespace Files
