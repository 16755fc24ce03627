#pragma once
#include "runtime/base/Error.h"
#include "startup/patch/PatchList.h"

class Transfer;

// A sound package couldn't be written: as a rule, the disk is full.
class DiskError : public Error {
public:
    using Error::Error;
};

// The downloaded packages on this machine, each under its name and version.
namespace PackageCache {
std::string PathOf(const AssetBundlePatchData& entry);
bool Has(const AssetBundlePatchData& entry);

// Both block, beside the game. What isn't exactly the listed package throws.
void Download(const AssetBundlePatchData& entry, Transfer& transfer);
void Check(const AssetBundlePatchData& entry);

void Remove(const AssetBundlePatchData& entry);
void RemoveOthers(const AssetBundlePatchList& listed);  // old versions
}  // namespace PackageCache
