#pragma once
#include "runtime/base/Error.h"
#include "runtime/socket/Socket.h"

namespace Service {
// Two services must not share one folder.
class FolderLock {
public:
    struct InUse : Error {
        using Error::Error;
    };

    explicit FolderLock(const std::string& folder);  // the service before may still be ending: waits for it a while

private:
    Descriptor file;
};
}  // namespace Service
