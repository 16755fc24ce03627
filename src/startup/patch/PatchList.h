#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "runtime/base/Enum.h"

// When a package is downloaded: Essential and Base before the game, Optional after them; Damaged ones once more.
ENUM(PatchPhase, None, Essential, Base, Optional, Damaged, Max)

// What the downloader does.
ENUM(PatchState, None, AnalysisPatchList, AnalysisCacheList, DownloadPatch, CachingPatch, FileCheck, Max)

// What ends a patch before it is done.
enum class PatchFailure { Offline, NoRoom };

// One package of content, as the download host lists it.
struct AssetBundlePatchData {
    std::string url, name;
    int bytes = 0;
    uint32_t crc = 0;      // CRC-32; 0 when the list doesn't tell
    std::string fileHash;  // the first 128 bits of its SHA-256, in hexadecimal digits: its version
    int phase = 0;

    PatchPhase downLoadPhase() const { return PatchPhase(phase); }
};

// PatchList.json
struct AssetBundlePatchList {
    std::vector<AssetBundlePatchData> patchList;

    static AssetBundlePatchList Read(std::string_view json);  // throws when it is none
};

// PatchBandWidth.json: how much happens at once.
struct PatchBandWidthConfig {
    int cachingBandWidth = 5, patchBandWidth = 5;

    static PatchBandWidthConfig Read(std::string_view json);
};
