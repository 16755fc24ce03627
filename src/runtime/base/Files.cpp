#include "runtime/base/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <cstring>
#include <filesystem>

#include "runtime/base/Error.h"

namespace {
[[noreturn]] void Fail(const char* deed, const std::string& path) {
    throw Error("can't " + std::string(deed) + " " + path + ": " + std::strerror(errno));
}

class OpenFile {
public:
    explicit OpenFile(int number) : number(number) {}
    OpenFile(const OpenFile&) = delete;
    ~OpenFile() {
        if (number >= 0) close(number);
    }
    operator int() const { return number; }

private:
    int number;
};

std::string FolderOf(const std::string& path) {
    size_t slash = path.rfind('/');
    return slash == path.npos ? "." : slash ? path.substr(0, slash) : "/";
}

bool WriteAll(int file, std::string_view content) {
    while (!content.empty()) {
        ssize_t count = write(file, content.data(), content.size());
        if (count < 0 && errno != EINTR) return false;
        if (count > 0) content.remove_prefix(size_t(count));
    }
    return true;
}
}  // namespace

bool Files::Exists(const std::string& path) { return access(path.c_str(), F_OK) == 0; }

std::optional<std::string> Files::Read(const std::string& path, size_t most) {
    OpenFile file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
    if (file < 0 && (errno == ENOENT || errno == ENOTDIR)) return {};
    struct stat about {};
    if (file < 0 || fstat(file, &about) != 0) Fail("read", path);
    if (size_t(about.st_size) > most) throw Error("can't read " + path + ": it is too large");
    std::string content(size_t(about.st_size) + 1, '\0');  // one more byte than expected tells the end in one go
    size_t size = 0;
    while (ssize_t count = read(file, content.data() + size, content.size() - size)) {
        if (count < 0 && errno == EINTR) continue;
        if (count < 0) Fail("read", path);
        size += size_t(count);
        if (size == content.size()) content.resize(size * 2);
    }
    content.resize(size);
    return content;
}

void Files::Write(const std::string& path, std::string_view content) {
    Writer writer(path);
    writer.Append(content);
    writer.Finish();
}

Files::Writer::Writer(const std::string& path)
    : path(path), fresh(path + ".XXXXXX"), file(mkostemp(fresh.data(), O_CLOEXEC)) {
    if (file < 0) Fail("write", path);
}

Files::Writer::~Writer() {
    close(file);
    if (!fresh.empty()) unlink(fresh.c_str());
}

void Files::Writer::Append(std::string_view content) {
    if (!WriteAll(file, content)) Fail("write", path);
}

void Files::Writer::Finish() {
    if (fsync(file) != 0 || rename(fresh.c_str(), path.c_str()) != 0) Fail("write", path);
    fresh.clear();
    OpenFile folder(open(FolderOf(path).c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
    if (folder >= 0) fsync(folder);
}

Files::Appender::Appender(const std::string& path)
    : path(path), file(open(path.c_str(), O_WRONLY | O_CREAT | O_APPEND | O_CLOEXEC, 0600)) {
    if (file < 0) Fail("write", path);
}

Files::Appender::~Appender() { close(file); }

void Files::Appender::Append(std::string_view content) {
    const off_t size = lseek(file, 0, SEEK_END);
    if (WriteAll(file, content)) return;
    const int reason = errno;
    [[maybe_unused]] const int cut = ftruncate(file, size);  // what can't be is no worse than before
    errno = reason;
    Fail("write", path);
}

void Files::MakeFolder(const std::string& path) {
    if (mkdir(path.c_str(), 0700) == 0 || errno == EEXIST) return;
    if (errno != ENOENT || FolderOf(path) == path) Fail("make the folder", path);
    MakeFolder(FolderOf(path));
    if (mkdir(path.c_str(), 0700) != 0 && errno != EEXIST) Fail("make the folder", path);
}

std::string Files::KeepAside(const std::string& path) {
    for (int count = 1;; ++count) {
        std::string aside = path + ".damaged" + (count > 1 ? "-" + std::to_string(count) : "");
        if (renameat2(AT_FDCWD, path.c_str(), AT_FDCWD, aside.c_str(), RENAME_NOREPLACE) == 0) return aside;
        if (errno != EEXIST) Fail("move", path);
    }
}

std::optional<std::string> Files::Inside(const std::string& folder, std::string_view name) {
    if (name.empty() || name.front() == '/' || name.find('\0') != name.npos) return {};
    for (const auto& part : std::filesystem::path(name))
        if (part == "..") return {};
    return folder + "/" + std::string(name);
}
