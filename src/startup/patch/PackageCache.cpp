#include "startup/patch/PackageCache.h"

#include <openssl/sha.h>
#include <zlib.h>

#include <filesystem>
#include <set>

#include "runtime/asset/MappedFile.h"
#include "runtime/base/Files.h"
#include "runtime/base/Hex.h"
#include "runtime/device/Folders.h"
#include "startup/patch/Transfer.h"

namespace {
std::string Folder() { return Folders::Cache() + "/packages"; }

std::string HashOf(std::string_view bytes) {
    unsigned char hash[SHA256_DIGEST_LENGTH];
    SHA256(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), hash);
    return ToHex({hash, 16});
}

bool isSound(const AssetBundlePatchData& entry, std::string_view bytes) {
    return bytes.size() == size_t(entry.bytes) && HashOf(bytes) == entry.fileHash;
}

bool hasItsCrc(const AssetBundlePatchData& entry, std::string_view bytes) {
    return !entry.crc || entry.crc == crc32_z(0, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
}

void OnDisk(const std::function<void()>& write) {
    try {
        write();
    } catch (const Error& error) {
        throw DiskError(error.what());
    }
}
}  // namespace

std::string PackageCache::PathOf(const AssetBundlePatchData& entry) {
    return Folder() + "/" + entry.name + "-" + entry.fileHash + ".pack";
}

bool PackageCache::Has(const AssetBundlePatchData& entry) { return Files::Exists(PathOf(entry)); }

void PackageCache::Download(const AssetBundlePatchData& entry, Transfer& transfer) {
    std::optional<Files::Writer> package;
    OnDisk([&] { Files::MakeFolder(Folder()), package.emplace(PathOf(entry)); });
    transfer.Get(entry.url, uint64_t(entry.bytes),
                 [&](std::string_view piece) { OnDisk([&] { package->Append(piece); }); });
    const MappedFile arrived(package->unfinished());
    if (!isSound(entry, arrived.bytes()) || !hasItsCrc(entry, arrived.bytes()))
        throw Error("the package " + entry.name + " arrived damaged");
    OnDisk([&] { package->Finish(); });
}

void PackageCache::Check(const AssetBundlePatchData& entry) {
    if (!isSound(entry, MappedFile(PathOf(entry)).bytes())) throw Error("the package " + entry.name + " was damaged");
}

void PackageCache::Remove(const AssetBundlePatchData& entry) {
    std::error_code stays;  // then the next download is written over it
    std::filesystem::remove(PathOf(entry), stays);
}

void PackageCache::RemoveOthers(const AssetBundlePatchList& listed) {
    std::set<std::string> wanted;
    for (auto& entry : listed.patchList) wanted.insert(PathOf(entry));
    std::error_code error;
    for (auto& file : std::filesystem::directory_iterator(Folder(), error))
        if (!wanted.contains(file.path())) std::filesystem::remove(file.path(), error);
}
