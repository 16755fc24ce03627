/*
 * Helpers that sum the sizes of packages and turn such a sum into short text.
 */
#pragma once
#include <span>

#include "startup/patch/PatchList.h"

namespace CachingUtility {
uint64_t GetDownLoadDataSize(std::span<const AssetBundlePatchData> list);  // in bytes
std::string GetDataSize(uint64_t bytes);                                   // "976.56 KB"
}  // namespace CachingUtility
