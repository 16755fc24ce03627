#include "startup/patch/PatchList.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "runtime/base/Error.h"

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(AssetBundlePatchData, url, name, bytes, crc, fileHash, phase)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(PatchBandWidthConfig, cachingBandWidth, patchBandWidth)

namespace {
bool isMadeOf(std::string_view text, std::string_view letters) {
    return !text.empty() && text.find_first_not_of(letters) == text.npos;
}

// Names and hashes become names of files.
void Check(const AssetBundlePatchData& entry) {
    bool isSound = isMadeOf(entry.name, "abcdefghijklmnopqrstuvwxyz0123456789_") && entry.fileHash.size() == 32 &&
                   isMadeOf(entry.fileHash, "0123456789abcdef") && entry.bytes > 0;
    if (!isSound) throw Error("the patch list has a package that can't be: " + entry.name.substr(0, 100));
}
}  // namespace

AssetBundlePatchList AssetBundlePatchList::Read(std::string_view json) {
    AssetBundlePatchList list{nlohmann::json::parse(json).get<std::vector<AssetBundlePatchData>>()};
    for (auto& entry : list.patchList) {
        for (char& digit : entry.fileHash) digit = char(std::tolower(static_cast<unsigned char>(digit)));
        Check(entry);
    }
    return list;
}

PatchBandWidthConfig PatchBandWidthConfig::Read(std::string_view json) {
    auto config = nlohmann::json::parse(json).get<PatchBandWidthConfig>();
    config.cachingBandWidth = std::max(1, config.cachingBandWidth);
    config.patchBandWidth = std::max(1, config.patchBandWidth);
    return config;
}
