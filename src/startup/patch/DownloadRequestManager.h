#pragma once
#include <list>
#include <optional>

#include "runtime/object/Action.h"
#include "startup/patch/PatchList.h"
#include "startup/patch/Transfer.h"

// Works through a list of packages beside the game, a few at a time, and opens each that is sound. Whichever is done
// leaves the list. What is on its way ends with this object.
class DownloadRequestManager {
public:
    using Work = void (*)(const AssetBundlePatchData&, Transfer&);  // leaves the package in the cache, or throws
    DownloadRequestManager(std::vector<AssetBundlePatchData>& list, int bandWidth, Work work)
        : list(list), length(size_t(bandWidth)), work(work) {}

    // Both once a frame.
    uint64_t Update();                         // asks for more; the bytes that came since the last time
    std::optional<PatchFailure> PostUpdate();  // hands on what is done; after a failure there is no use in going on

    Action<> onComplete;
    Action<const AssetBundlePatchData&> onError;  // that package is of no use, and not in the cache

private:
    struct RequestObject {
        AssetBundlePatchData patchData;
        std::unique_ptr<Transfer> transfer;
        uint64_t prevDownLoadSize = 0;
        bool isDone = false;
    };

    bool isFull() const { return requests.size() >= length; }
    void Request(const AssetBundlePatchData& entry);  // unless one of that name is on its way
    std::optional<PatchFailure> Finish(const RequestObject& request);

    std::vector<AssetBundlePatchData>& list;
    size_t length;
    Work work;
    std::list<RequestObject> requests;
};
