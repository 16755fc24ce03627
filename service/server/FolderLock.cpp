#include "service/server/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>

#include <cstring>

namespace Service {
FolderLock::FolderLock(const std::string& folder)
    : file(open((folder + "/service.lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0600)) {
    constexpr int patience = 50, tenthOfASecond = 100'000;
    if (!file) throw Error("can't write into " + folder + ": " + std::strerror(errno));
    for (int tries = patience; tries; --tries, usleep(tenthOfASecond))
        if (flock(file.get(), LOCK_EX | LOCK_NB) == 0) return;
    throw InUse("another service uses " + folder);
}
}  // namespace Service
