#include "runtime/asset/MappedFile.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>

#include "runtime/base/Error.h"

MappedFile::MappedFile(const std::string& path) {
    auto fail = [&] { throw Error(path + " can't be read: " + std::strerror(errno)); };
    int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0) fail();
    struct stat status {};
    if (fstat(file, &status) != 0) {
        close(file);
        fail();
    }
    if (status.st_size == 0) {
        close(file);
        return;
    }
    void* start = mmap(nullptr, size_t(status.st_size), PROT_READ, MAP_PRIVATE, file, 0);
    close(file);
    if (start == MAP_FAILED) fail();
    bytes_ = {static_cast<const char*>(start), size_t(status.st_size)};
}

MappedFile::~MappedFile() {
    if (!bytes_.empty()) munmap(const_cast<char*>(bytes_.data()), bytes_.size());
}
